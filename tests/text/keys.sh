#!/bin/sh
# keys.sh SOURCES TERMS
#
# Finds keys that the code asks for and the texts lack. The code also completes some keys itself:
# "UI_Arena_" is good as long as any key begins like this.
grep -rnE '"(UI|HUD|D|MSG|ERR|NEWS|EMAIL)_' "$1" --include='*.cpp' --include='*.h' |
    awk -F '\t' '
        FNR == NR { for (i = 1; i <= length($1); ++i) known[substr($1, 1, i)]; next }
        /^[^:]*:[0-9]*: *\/\// { next }
        {
            count = split($0, parts, "\"")
            for (i = 2; i <= count; i += 2) {
                if (parts[i] !~ /^(UI|HUD|D|MSG|ERR|NEWS|EMAIL)_[A-Za-z0-9_]*$/) continue
                if (parts[i] in known) continue
                split($0, place, ":")
                print place[1] ":" place[2] ": no text for " parts[i]
                missing = 1
            }
        }
        END { exit missing }' "$2" -

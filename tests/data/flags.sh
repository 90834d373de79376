#!/bin/sh
# flags.sh SOURCES
#
# Finds flags of a career that its record doesn't list, and that so would never be saved. A
# forgotten number stops the game at its start; a bool can hide in the gap before a wider member.
cd "$1/data/career" || exit 2
! grep -ohP '^ +bool \K[^;(){]+(?=;)' ./*.h | tr ',' '\n' | sed 's/=.*//; s/ //g' | sort -u |
    while read -r flag; do
        grep -qF "f(\"$flag\"" career.cpp || echo "$flag is in no list"
    done | grep .

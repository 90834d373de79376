#!/bin/sh
# installed.sh CMAKE BUILD DRIVE
# The installed game finds its data and has its notices. Without its data it says so, and ends.
set -e
place=$(mktemp -d)
trap 'rm -rf "$place"' EXIT
"$1" --install "$2" --prefix "$place" >/dev/null
for notice in fonts music voices; do test -s "$place/share/doc/thudders/$notice.txt"; done

cp "$3" "$place/bin/drive"
echo 'until room == rm_menu within 6000' | "$place/bin/drive" 2>"$place/log"
if grep -E '^(ERROR|NO SOUNDS)' "$place/log"; then exit 1; fi

rm -r "$place/share/thudders"
if timeout 20 "$place/bin/thudders" 2>"$place/log"; then exit 1; fi
grep "data is missing" "$place/log"

#!/bin/sh
# installed.sh CMAKE BUILD DRIVE
# The installed game finds its data and has its notices, and the desktop finds the game. Without its
# data it says so, and ends.
set -e
place=$(mktemp -d)
trap 'rm -rf "$place"' EXIT
"$1" --install "$2" --prefix "$place" >/dev/null
for notice in fonts music voices; do test -s "$place/share/doc/thudders/$notice.txt"; done

entry=$place/share/applications/thudders.desktop
test -x "$place/bin/$(sed -n 's/^Exec=//p' "$entry")"
icon=$(sed -n 's/^Icon=//p' "$entry").png
for folder in "$place"/share/icons/hicolor/*; do  # named after the size of what lies there: 48x48
    size=$(od -An -tu4 --endian=big -j16 -N8 "$folder/apps/$icon" | tr -s ' ' x)
    test "x${folder##*/}" = "$size"
done

cp "$3" "$place/bin/drive"
echo 'until room == rm_menu within 6000' | "$place/bin/drive" 2>"$place/log"
if grep -E '^(ERROR|NO SOUNDS)' "$place/log"; then exit 1; fi

rm -r "$place/share/thudders"
if timeout 20 "$place/bin/thudders" 2>"$place/log"; then exit 1; fi
grep "data is missing" "$place/log"

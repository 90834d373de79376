#!/bin/sh
# after_the_funeral.sh DRIVE
# The game is started again after a funeral: the career is gone, and the hall of fame has the man.
set -e
saves=$(mktemp -d)
trap 'rm -r "$saves"' EXIT
scripts=$(dirname "$0")/../drive

"$1" --no-drawing --saves "$saves" "$scripts/story_funeral.txt"
test -f "$saves/savedata/slot_0.backup"
test ! -e "$saves/savedata/slot_0.json"
test ! -e "$saves/savedata/slot_md_0.json"

"$1" --no-drawing --saves "$saves" <<END
until room == rm_menu within 6000
expect length(hallOfFameFighters) == 1
expect hallOfFameFighters[0].wins == 3
END

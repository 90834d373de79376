#!/bin/sh
# closed.sh DRIVE GAME
#
# In the players' game the tools' keys and the probe's variables do nothing, and the program doesn't
# hold the tools at all.
set -e
saves=$(mktemp -d)
trap 'rm -r "$saves"' EXIT
mkdir "$saves/savedata"
echo '{}' >"$saves/savedata/slot_0.json"

THUDDERS_PROBE_DEVICE_INFO=pad THUDDERS_PROBE_BUILD_REVISION=1 "$1" --saves "$saves" <<END
include $(dirname "$0")/../drive/steps/menu.txt
key F1
type add cash 500
keydown Z
key Q
key R
key P
key 2
keyup Z
key C
key Escape
frames 20
expect cash == 100
expect totalHOF == 10
press 0 down
expect oMenu.mainIndex == 1
END
test -f "$saves/savedata/slot_0.json"
test "$(ls "$saves")" = savedata
! grep -qaE 'Console Opened|stick_probe|How many MINUTES' "$2"

#!/bin/sh
# closed_after_bout.sh DRIVE
# Wherever the game is closed between a career bout's verdict and the hub, the career has the bout,
# and once. Whoever closes it at home keeps what he has done there, and pays for the hand of
# blackjack that he leaves.
set -e
saves=$(mktemp -d)
trap 'rm -r "$saves"' EXIT
steps=$(dirname "$0")/../drive/steps

# Opens the career again, where this must hold.
expect_at_home() {
    "$1" --no-drawing --saves "$saves" <<END
include $steps/menu.txt
press 0 south
press 0 south
until count(oCareer) == 1 within 200
$2
END
}

close_after() {
    rm -rf "$saves/savedata"
    "$1" --no-drawing --saves "$saves" <<END
include $steps/career.txt
set didIWin 1
set winsAmateur 1
set points 130
$2
END
    expect_at_home "$1" "expect length(fightLog) == 1
expect activeWeek == 10
expect activeDay == 0
expect level == 2
expect skillPointsNew == 1
expect oCareer.eventsDue == true"
}

at_the_verdict="room rm_match
include $steps/to_the_bell.txt
set points 130
set oControl.state stoppedTwo
until oControl.exitTimer <= 0 within 1000"
out_of_the_ring="$at_the_verdict
press 0 start
until count(oSequence) == 1 within 10
frames 8
press 0 start
until count(oCompuBruise) == 1 within 5
press 0 start
expect room == rm_match"
with_the_belt="room rm_champion
frames 2"
to_the_paper="$with_the_belt
press 0 south
until count(oLevelUp) == 1 within 120"
close_after "$1" "$at_the_verdict"
close_after "$1" "$out_of_the_ring"
close_after "$1" "$with_the_belt"
close_after "$1" "$to_the_paper"
close_after "$1" "$to_the_paper
until oLevelUp.finished == true within 400
press 0 south
expect count(oTransition) == 1"

# From a new career on: plays the second text, closes the game, loads, and the third must hold.
close_and_expect() {
    rm -rf "$saves/savedata"
    "$1" --no-drawing --saves "$saves" <<END
include $steps/career.txt
$2
END
    expect_at_home "$1" "$3"
}

# Nor is the boxer lost who comes from his lesson.
close_and_expect "$1" "set tutorial.showChar true
set tutorial.showSchedule false
set cash 4321
room rm_gymTutorial
frames 60
press 0 start
frames 10
press 0 down
press 0 south
frames 60
press 0 south
frames 60
press 0 south
frames 60
press 0 south
until count(oTransition) == 1 within 120
expect room == rm_gymTutorial" "expect cash == 4321"

close_and_expect "$1" "set cash 4321
set oCareer.state gambling
press 0 south
frames 100
press 0 down
press 0 down
press 0 south
frames 100
expect length(oBlackjack.playerCards) > 0" "expect cash == 4311"

# Whoever closes it at work or in the ring keeps what he had done at home before.
for leaving in "set oCareer.state gym
press 0 south
press 0 south" "set oCareer.state jobs
press 0 south
press 0 south" "set oCareer.state gym
press 0 up
press 0 south
press 0 right
press 0 right
press 0 down
press 0 down
press 0 down
press 0 south
expect cash < 4321" "set activeDay 6
press 0 south
press 0 south
press 0 south"; do
    close_and_expect "$1" "set cash 4321
$leaving
until count(oCareer) == 0 within 200" "expect cash == 4321
expect trainedToday == false"
done

# A shift, a spar and a boat full of fish count from their end on, not only once he is home.
close_and_expect "$1" "set oCareer.jobIndex 1
include $steps/clock_in.txt
until pDrill.state == training within 3000
set pDrill.currentScore 40
set pDrill.timeLeft 5
until pDrill.state == result within 3000" "expect bestScores.scoreBottler == 40
expect energyBetweenMatch == 3"
close_and_expect "$1" "set oCareer.jobIndex 2
include $steps/clock_in.txt
set fishCaught [{\"weight\":12,\"calorie\":900,\"names\":[\"Pike\"],\"mealID\":[1]}]" "expect mealInventory[0].calorie == 900
expect energyBetweenMatch == 0"
close_and_expect "$1" "set oCareer.state gym
press 0 up
press 0 south
press 0 down
press 0 down
press 0 down
press 0 south
until room == rm_gymArena within 300
until count(oTransition) == 0 within 200
include $steps/to_the_bell.txt
set oControl.currentRound 1
set oControl.state stoppedTwo" "expect trainedToday == true
expect energyBetweenMatch < 5"

# Once its life event is over, a Sunday has been: it doesn't come again, the cards after it still do.
for reading in "" "press 0 south
expect count(oNewspaper) == 1"; do
    close_and_expect "$1" "set cash 500
set activeDay 0
set sundayEventDue true
set finishedMatch true
room rm_career
set oCareer.eventType 1
set oCareer.fighter [12, 5]
set oCareer.winner 0
set oCareer.simPending false
frames 40
press 0 south
until oCareer.eventStatus == 2 within 180
$reading" "expect cash == 300
expect oCareer.eventsDue == false
expect finishedMatch == true"
done

# Nor does he get off the scales.
close_and_expect "$1" "set activeDay 5
set purseThisFight 500
set weightToMake 200
set fighterPlayer.weight 206
press 0 south
press 0 south
press 0 south
expect oCareer.state == weighIn" "expect activeDay == 6
expect cash == -150"

# But not on the tour's first day: the trainer, cut off in his welcome, begins it again.
rm -rf "$saves/savedata"
"$1" --no-drawing --saves "$saves" <<END
include $steps/menu.txt
press 0 south
press 0 south
press 0 south
press 0 start
press 0 south
press 0 south
press 0 south
until count(oDialogBox) == 1 within 300
until count(oTransition) == 0 within 100
END
expect_at_home "$1" "until count(oDialogBox) == 1 within 100"

#pragma once
// What a boxer is doing. No rule puts him into `hold` or `stomp`.

enum class BoxerState {
    free = 0,  // walks, guards, chooses the next move
    punch = 1,
    backDash = 2,
    hurt = 3,
    falling = 4,
    down = 5,     // on the canvas, counted
    stunned = 6,  // his punch was parried
    hold = 7,
    inactive = 8,  // presentation, breaks, corners: no control
    gassed = 9,    // out of breath
    clinchHolder = 10,
    clinchHeld = 11,
    push = 12,
    stumble = 13,  // shoved, or knocked back hard
    clinchAttempt = 14,
    dashIn = 15,
    overhand = 16,
    stomp = 18,
    slip = 19,
    sideStep = 20,
    wipeBlood = 21,
    headbutt = 22,
};

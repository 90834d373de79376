#pragma once
// What stands round the ring in the ten arenas, the drills and the lake: flat pictures one behind
// the other, far to near, that slide with the camera. A layer shows the picture that is called
// after it and its room, so layer "People" of rm_match is rm_match_People. Its left edge stands at
//
//     x = base + follows * left edge of the camera's view
//
// The program that draws the arenas cuts them to what the camera can see of them this way.
//
// What has four frames shows 0 and 1 in turn for a calm crowd that never sits quite still, 2 and 3
// for one on its feet. What `turns`, such as a wheel, shows all of them in turn, always.

#include <string_view>

struct Scenery {
    std::string_view room;  // empty: every room
    std::string_view layer;
    double depth;        // boxers stand at 700
    double base = 0;     // room units
    double follows = 0;  // 0 stands beside the ring, near 1 far away, below 0 nearer than the ring
    bool turns = false;
};

constexpr Scenery scenery[] = {
    {"", "Lighting", 2000, -48, 0.95},
    {"", "Crowd", 1900, -164, 0.95},
    {"", "People", 1800, -164, 0.5},
    {"", "CrowdClose", 1700, -48, 0.2},
    {"", "Floor", 1100},  // canvas, far ropes, what stands beside the ring
    {"", "FrontCrowdMain", 200, 200, -0.75},

    {"rm_streetArena", "Haze", 1850, -92, 0.4},
    {"rm_streetArena", "Cityscape", 1750, -92, 0.2},
    {"rm_streetArena", "FrontDumpsters", 400, 0, -0.095},
    {"rm_streetArena", "FrontStuff", 300, 92, -0.5},

    {"rm_backyard", "Extra", 1600, -2, 0.05},
    {"rm_backyard", "FrontStuff", 300, 92, -0.5},

    {"rm_gymArena", "BackWall", 1750, 0, 0.25},
    {"rm_gymArena", "PeopleCheering", 400, 0, -0.25},  // hidden while sparring
    {"rm_gymArena", "BackLights", 300, 0, -0.65},

    {"rm_underground", "BG", 2000, -170, 0.95, true},
    {"rm_underground", "Crowd", 1900, -64, 0.75},
    {"rm_underground", "MidPillars", 1750, 0, 0.35},
    {"rm_underground", "TopCrowd", 400, 48, -0.25},
    {"rm_underground", "Girder", 300, 48, -0.25},

    {"rm_matchCeasars", "Sky", 2000, 0, 0.95},
    {"rm_matchCeasars", "SkylineFar", 1900, -40, -0.025},
    {"rm_matchCeasars", "Skyline", 1800, -24, -0.1, true},
    {"rm_matchCeasars", "CrowdFar", 1700, 48, -0.15},
    {"rm_matchCeasars", "PolesLight", 1600, 0, -0.15},
    {"rm_matchCeasars", "FrontCrowd", 200, 200, -0.75},

    {"rm_fishing", "Sky", 3000, -164, 0.75},
    {"rm_fishing", "Stars", 2900, -164, 0.75},
    {"rm_fishing", "FarMountain", 2500, -164, 0.65},
    {"rm_fishing", "Haze", 2400, -164, 0.55},
    {"rm_fishing", "NearMountain", 2300, -164, 0.55},
    {"rm_fishing", "Water", 2200, -164, 0.85},
    {"rm_fishing", "Reflection2", 1850, -164, 0.55},
    {"rm_fishing", "Reflection1", 1800, -164, 0.65},
    {"rm_fishing", "WaterLinesFar", 1700, -164, 0.65},
    {"rm_fishing", "WaterLines", 1600, -164, 0.55},
    {"rm_fishing", "WaterLinesClose", 1500, -164, 0.1},
    {"rm_fishing", "Foreground", 300, -164, 0.1},

    {"rm_speedbagTraining", "Background", 2000, 0, 0, true},
    {"rm_speedbagMash", "Background", 2000, 0, 0, true},
    {"rm_heavybagCombo", "Background", 2000, 0, 0, true},
    {"rm_skipropeTraining", "Background", 2000, 0, 0, true},
    {"rm_treadmillTraining", "Background", 2000, 0, 0, true},
    {"rm_woodcutJob", "Background", 2000, 0, 0, true},
    {"rm_assemblylineJob", "Background", 2000, 0, 0, true},

    {"rm_matchMSG", "FrontThing", 400, 32, -0.15},
    {"rm_matchMSG", "Girder", 300, 200, -0.55},
    {"rm_matchAztec", "FrontThing", 400, 32, -0.15},
    {"rm_matchAztec", "Girder", 300, 200, -0.55},
};

// How a room's layer slides; null: the layer shows no scenery.
constexpr const Scenery* findScenery(std::string_view room, std::string_view layer) {
    const Scenery* found = nullptr;
    for (const Scenery& one : scenery) {
        if (one.layer != layer || (one.room != room && !one.room.empty())) continue;
        if (!found || !one.room.empty()) found = &one;
    }
    return found;
}

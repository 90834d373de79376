/*
 * Draws the title's boxers in full colour, one Still for each skeleton. The layers are tinted and
 * laid over each other in a fixed order, so the waistband must follow the trunks and each light
 * the thing it lies on. The finished frames are then enlarged into a single strip.
 */
#include "still.h"
#include "workers.h"

static constexpr Colour fair{240, 192, 150, 255}, brown{166, 104, 72, 255}, soot{70, 52, 48, 255},
    red{221, 59, 58, 255}, blue{52, 139, 216, 255}, plain{255, 255, 255, 255};
// The light on them.
static constexpr Colour chestnut{102, 74, 64, 255}, salmon{250, 140, 110, 255},
    sky{130, 200, 240, 255};

static Mood moodIn(const std::string& pose, size_t frame) {
    // Must come before the next test, which this name would pass as well.
    if (pose == "sOverIdle") return {0.85f, 0.5f, 0, 0};
    if (pose.starts_with("sOver")) return {0, 0.9f, 0.9f, 0};
    return {0.9f, 1, pose == "sUnderPunch" && frame > 2 ? 0.5f : 0, 0};
}

// In his own colours, and twice as large as drawn: he fills half of the screen.
void drawTitle(const std::string& name, const std::vector<Skeleton>& poses, Album album) {
    const bool over = name.starts_with("sOver");
    const Camera camera{128, 120, 2.7f, over ? 58.0f : 40.0f, 146, window};
    // Made in full beforehand, so that each call writes only to its own frame and the callbacks
    // below can refer to them.
    std::vector<Image> frames(poses.size(), Image(camera.width, camera.height));
    inParallel(poses.size(), [&](size_t i) {
        const Still man(Still(poses[i], camera), over ? 0 : 1, moodIn(name, i));
        draw(frames[i], man.skin(isSkin), 0, 0, over ? fair : brown);
        draw(frames[i], man.trunks(), 0, 0, over ? red : blue);
        draw(frames[i], man.waistband(), 0, 0, plain);
        draw(frames[i], man.hair(over ? 1 : 2), 0, 0, soot);
        draw(frames[i], man.hairLight(over ? 1 : 2), 0, 0, chestnut);
        draw(frames[i], man.gloves(), 0, 0, over ? red : blue);
        draw(frames[i], man.glovesLight(), 0, 0, over ? salmon : sky);
        draw(frames[i], man.wraps(), 0, 0, plain);
    });
    for (const Image& frame : frames) album.add(name, [&frame] { return enlarge(frame, 2); });
    album.draw();
}

#pragma once
// A boxer who sits for his picture, in any size.

#include "large_gloves.h"
#include "portrait.h"

// Light from above and from the left, as on all still art.
constexpr Vec window{-0.45f, 0.72f, 0.55f};
constexpr Mood calm{1, 0.1f, 0, 0}, triumphant{0.9f, 0.3f, 0.55f, 0.8f};
const Camera winnersCamera{110, 110, 2.75f, 55, 110 + 24 * 2.75f, window};

inline bool isArm(Part part) { return part == Part::LeftArm || part == Part::RightArm; }
inline bool isHead(Part part) { return part == Part::Head; }

// One man in one pose, of whom any part can be had as a picture.
class Still {
public:
    using Wanted = std::function<bool(Part)>;
    using PartPaint = std::function<const Ramp*(Part, Vec)>;  // colours at a place; null: none
    using Paint = std::function<const Ramp*(Vec)>;

    Still(const Skeleton&,
          const Camera&);  // without a head yet: who shares the pose shares the body
    Still(const Skeleton&, const Camera&, const Figure& body);  // of another build
    Still(const Still& body, int face, const Mood&, const Figure& more = {});

    Image skin(const Wanted&) const;
    Image light(const Wanted&) const;  // lies on the skin, untinted
    Image trunks() const;
    Image waistband() const;
    Image gloves() const;
    Image glovesLight() const;  // tinted with a lighter tone of them
    Image wraps() const;
    Image hair(int cut) const;
    Image hairLight(int cut) const;                 // tinted with a lighter tone of it
    Image painted(const PartPaint&) const;          // on the man
    Image worn(const Figure&, const Paint&) const;  // something over him

private:
    Skeleton skeleton;
    Camera camera;
    Figure figure;
    Surface surface;
    Style style;
    Pixels pixels;

    Image hair(int cut, const Ramp&) const;
    Image draw(const std::function<const Ramp*(const Pixel&)>&) const;
    Image draw(const Surface&, const Style&,
               const std::function<const Ramp*(const Sample&)>&) const;
};

// Five men with one body. Faces are layers of their own: whichever is laid on the body, it must
// cover the head below.
struct Quintet {
    std::vector<Still> men;

    Quintet(const Still& body, const Mood&);
    Image body(const Still::Wanted&) const;
};

// Strips of frames, each layer in a file of its own. They are drawn together, at the end.
class Album {
public:
    explicit Album(const std::string& folder) : folder(folder) {}
    void add(const std::string& name, std::function<Image()> frame);
    void draw();

private:
    struct Strip {
        std::string name;
        std::vector<std::function<Image()>> frames;
    };
    std::string folder;
    std::vector<Strip> strips;
};

// ---- What is drawn with it, beside stills.cpp ----

void drawPortraits(const Skeleton&, Album);  // wounds.cpp
void drawCorner(const Skeleton&, Album);
void drawWeighIn(const std::vector<Skeleton>&, Album);                         // weigh_in.cpp
void drawTitle(const std::string& name, const std::vector<Skeleton>&, Album);  // title.cpp

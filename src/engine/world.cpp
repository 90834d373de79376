/*
 * Keeps the instances of the game: it makes them by type name, lists them by type, finds them by
 * place and deletes them. Types and makers link themselves into two chains as they are
 * constructed. An instance goes through enter, then leave, then freeEnded. In between the last two
 * it is no longer alive but still stands in the lists, so indexes into them stay good and every
 * search has to skip it.
 */
#include "engine/world.h"

#include <cxxabi.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <functional>
#include <map>

#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/life.h"
#include "engine/log.h"
#include "engine/pictures.h"
#include "engine/rooms.h"

namespace engine {

// ---- Types ----

static constinit TypeList* allTypes = nullptr;

// "pBoxer", also of a type that one source file keeps to itself.
static const char* nameOf(const std::type_info& type) {
    // This memory is kept for good, because the returned name points into it.
    const char* name = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
    // Cuts off the scope: "(anonymous namespace)::pBoxer" becomes "pBoxer".
    const char* scope = std::strrchr(name, ':');
    return scope ? scope + 1 : name;
}

TypeList::TypeList(const std::type_info& type, bool (*holds)(Instance&))
    : name(nameOf(type)), holds(holds), next(allTypes) {
    allTypes = this;
}

TypeList* findType(std::string_view name) {
    for (TypeList* type = allTypes; type; type = type->next) {
        if (type->name == name) return type;
    }
    return nullptr;
}

// Null before any constructor runs, so makers in other source files may register in any order.
static constinit Maker* allMakers = nullptr;

Maker::Maker(TypeList& type, Instance& (*make)()) : type(type), make(make), next(allMakers) {
    allMakers = this;
}

const Maker* findMaker(std::string_view type) {
    for (Maker* maker = allMakers; maker; maker = maker->next) {
        if (maker->type.name == type) return maker;
    }
    return nullptr;
}

const char* typeName(const Instance& instance) { return instance.membership.type->name; }

// ---- Slots ----

static std::vector<Slot> slotStore(1);  // slot 0 stays empty
static std::vector<unsigned> freeSlots;
Slot* slots = slotStore.data();

// The compiler's words for the type, "... [with T = pBoxer]", are enough to find it.
static Instance& makeBlank(const std::string& user) {
    fault("an instance was used that is none: " + user);
    // In "[with T = pBoxer]" the last space stands before the p, so start is the p, and the length
    // leaves out the closing bracket.
    const auto start = user.find_last_of(" :") + 1;
    const std::string name = user.substr(start, user.size() - 1 - start);
    if (const Maker* maker = findMaker(name)) return maker->make();
    const TypeList* type = findType(name);
    for (Maker* maker = allMakers; type && maker; maker = maker->next) {  // only children are made
        Instance& one = maker->make();
        if (type->holds(one)) return one;
        // It was never entered, so no slot or list knows of it and a plain delete is enough.
        delete &one;
    }
    stop("there is no such instance at all");
}

// One blank is made for each user text and then kept, so the same place in the code logs its fault
// only once. Blanks are not entered, so no search finds them.
Instance& blank(const char* user) {
    static std::map<std::string, Instance*> blanks;
    Instance*& blank = blanks[user];
    if (!blank) blank = &makeBlank(user);
    return *blank;
}

// ---- Beginning and end ----

std::vector<Instance*> everyone;
long everMade = 0;
static std::vector<TypeList*> listsWithEnded;

static void takeSlot(Instance& newcomer) {
    if (freeSlots.empty()) {
        freeSlots.push_back(unsigned(slotStore.size()));
        slotStore.emplace_back();
        // Growing may move the store, so the pointer has to be taken anew.
        slots = slotStore.data();
    }
    const unsigned slot = freeSlots.back();
    freeSlots.pop_back();
    slots[slot].instance = &newcomer;
    newcomer.membership.slot = slot;
    // leave raises the life of the slot, so the number that an earlier holder of this slot was
    // given no longer matches.
    newcomer.membership.life = slots[slot].life;
}

// onCreate comes last: by then the newcomer has its place, its slot and its entries in the lists,
// and can be found by its own code.
void enter(Instance& newcomer, TypeList& type, double x, double y, double depth) {
    newcomer.x = newcomer.xprevious = x;
    newcomer.y = newcomer.yprevious = y;
    newcomer.depth = depth;
    newcomer.membership.type = &type;
    newcomer.membership.alive = true;
    newcomer.membership.age = ++everMade;
    takeSlot(newcomer);
    everyone.push_back(&newcomer);

    // Worked out at the first instance of a type, by asking each list whether it holds it, and
    // used for all later ones.
    if (type.families.empty()) {
        for (TypeList* list = allTypes; list; list = list->next) {
            if (list->holds(newcomer)) type.families.push_back(list);
        }
    }
    for (TypeList* list : type.families) {
        // count is the number of the living, and first the index of the earliest of them. If none
        // live, the list may still hold ended ones, so first skips to the newcomer.
        if (list->count++ == 0) list->first = int(list->instances.size());
        list->instances.push_back(&newcomer);
    }
    newcomer.onCreate();
}

// From now on nothing finds it.
static void leave(Instance& instance) {
    // An instance may already have left during its own clean-up; a second pass would free its slot
    // twice.
    if (!instance.membership.alive) return;
    instance.membership.alive = false;
    instance.membership.ending = true;

    Slot& slot = slots[instance.membership.slot];
    slot.instance = nullptr;
    ++slot.life;
    freeSlots.push_back(instance.membership.slot);

    for (TypeList* list : instance.membership.type->families) {
        // Counted down before the search, so that the loop stops when nobody is left and doesn't
        // run off the list.
        --list->count;
        while (list->count && !list->instances[list->first]->membership.alive) ++list->first;
        // hasEnded keeps a list from being noted twice before freeEnded has gone over it.
        if (!list->hasEnded) listsWithEnded.push_back(list);
        list->hasEnded = true;
    }
}

// Those that a clean-up makes go too.
void cleanUpAll(bool persistentToo) {
    // By index, since a clean-up may add to the vector and move its memory.
    for (std::size_t i = 0; i < everyone.size(); ++i) {
        Instance& one = *everyone[i];
        if (one.membership.ending || (one.persistent && !persistentToo)) continue;
        // Set before the clean-up, so that a destroy called from there returns at once.
        one.membership.ending = true;
        one.onCleanUp();
        leave(one);
    }
    freeEnded();
}

// Deletes those that have left. Pointers from an earlier walk over the lists are no good after
// this, and neither are indexes, since the lists close up.
void freeEnded() {
    if (listsWithEnded.empty()) return;
    const auto ended = [](const Instance* one) { return !one->membership.alive; };
    for (TypeList* list : listsWithEnded) {
        std::erase_if(list->instances, ended);
        // Only the living remain, so the earliest of them is at the front.
        list->first = 0;
        list->hasEnded = false;
    }
    listsWithEnded.clear();

    // Stable, so the others stay in the order in which they were made.
    const auto kept = std::stable_partition(everyone.begin(), everyone.end(), std::not_fn(ended));
    const std::vector<Instance*> gone(kept, everyone.end());
    everyone.erase(kept, everyone.end());
    // Deleted only when the lists no longer name them, so a destructor meets no dead pointers
    // there.
    for (const Instance* one : gone) delete one;
}

// ---- Searches ----

// What they share must have an extent, so an instance without a mask meets nothing.
static bool meets(const Rect& one, const Rect& other) {
    return std::max(one.left, other.left) < std::min(one.right, other.right) &&
           std::max(one.top, other.top) < std::min(one.bottom, other.bottom);
}

static bool covers(const Rect& box, double x, double y) {
    return box.left <= x && x < box.right && box.top <= y && y < box.bottom;
}

// Measures to the nearest point of the box, which is the centre itself if that lies inside. With a
// box from 0 to 10 and x at 13, aside is 3. A circle that just reaches the edge doesn't meet it.
static bool meetsCircle(const Rect& box, double x, double y, double radius) {
    const double aside = x - std::clamp(x, box.left, box.right);
    const double above = y - std::clamp(y, box.top, box.bottom);
    return box.left < box.right && aside * aside + above * above < radius * radius;
}

int Walk::next(int index, int end) const {
    for (; index < end; ++index) {
        const Instance& one = *list->instances[index];
        if (!one.membership.alive) continue;
        if (shape == everywhere) return index;
        // It never finds itself, and once it has ended it touches nothing more, even in the middle
        // of a walk.
        if (self && (self == &one || !self->membership.alive)) continue;
        const Rect box = one.box();
        if (shape == rectangle && meets(area, box)) return index;
        if (shape == point && covers(box, area.left, area.top)) return index;
        if (shape == circle && meetsCircle(box, area.left, area.top, radius)) return index;
    }
    return end;
}

// Goes by the instances' positions, not their boxes. Of two at the same distance the earlier one
// wins; null if none live.
Instance* nearest(const TypeList& list, double x, double y) {
    Instance* found = nullptr;
    double shortest = 0;
    for (Instance* one : list.instances) {
        if (!one->membership.alive) continue;
        const double distance = std::hypot(one->x - x, one->y - y);
        if (found && distance >= shortest) continue;
        found = one;
        shortest = distance;
    }
    return found;
}

}  // namespace engine

Ref<Instance> createNamed(std::string_view type, double x, double y, Depth depth) {
    const engine::Maker* const maker = engine::findMaker(type);
    if (!maker) return {};
    Instance& newcomer = maker->make();
    engine::enter(newcomer, maker->type, x, y, depth.value);
    return newcomer;
}

// The count is asked first, because first is a good index only while somebody lives.
Ref<Instance> firstNamed(std::string_view type) {
    const engine::TypeList* const list = engine::findType(type);
    return list && list->count ? Ref<Instance>(*list->instances[list->first]) : Ref<Instance>();
}

bool touchesPixels(const Instance& one, double x, double y, double radius) {
    if (!one.sprite) return false;
    for (int row = 0; row < one.sprite->height; ++row) {
        // Measured to the middle of a pixel: row 10 with an origin of 8 and a scale of 2 lies
        // (10.5 - 8) * 2 = 5 below the instance.
        const double down = one.y + (row + 0.5 - one.sprite->yorigin) * one.maskYscale - y;
        if (std::abs(down) >= radius) continue;
        for (int column = 0; column < one.sprite->width; ++column) {
            const double right = one.x + (column + 0.5 - one.sprite->xorigin) * one.maskXscale - x;
            if (right * right + down * down < radius * radius &&
                pictures::isVisible(one.sprite, one.frame, column, row)) {
                return true;
            }
        }
    }
    return false;
}

// ---- Instance ----

void Instance::onDraw() {
    if (sprite) draw::sprite(sprite, frame, x, y);
}

// It stays alive through both events, so others can still find it there. The mark set first keeps
// a destroy inside them from starting over.
void Instance::destroy() {
    if (membership.ending) return;
    membership.ending = true;
    onDestroy();
    onCleanUp();
    engine::leave(*this);
}

// Leaves without onDestroy or onCleanUp.
void Instance::discard() { engine::leave(*this); }

Rect Instance::boxAt(double x, double y) const {
    const Sprite shape = mask ? mask : sprite;
    // A box without extent, which meets and meetsCircle turn down.
    if (!shape) return {x, y, x, y};
    return {x + (shape->solid.left - shape->xorigin) * maskXscale,
            y + (shape->solid.top - shape->yorigin) * maskYscale,
            x + (shape->solid.right - shape->xorigin) * maskXscale,
            y + (shape->solid.bottom - shape->yorigin) * maskYscale};
}

// ---- Timer ----

Timer::Timer(Instance& owner, void (Instance::*handler)()) : handler(handler) {
    // Appends at the end, so an owner's timers are chained in the order of their construction.
    Timer** last = &owner.membership.timers;
    while (*last) last = &(*last)->next;
    *last = this;
}

void Timer::set(double frames) {
    // At least one frame, since 0 means that the timer is off.
    left = frames >= 1 ? int(frames) : 1;
    setInFrame = gameClock.frame;
}

// A timer set earlier in this frame starts to count in the next one.
void Timer::countDown(Instance& owner) {
    if (left == 0 || setInFrame == gameClock.frame) return;
    // It is already off when the handler runs, so the handler may set it again.
    if (--left == 0) (owner.*handler)();
}

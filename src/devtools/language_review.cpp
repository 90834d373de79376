/*
 * Changes the language from the keyboard while Z is held, and can walk through all the languages
 * with a picture of each. The walk is a handshake: drawing saves the picture and sets
 * pictureTaken, and LocReviewStep takes that flag and speaks the next language. After the last one
 * it goes back to the language in force at the start and destroys the walker.
 */
#include "devtools/language_review.h"

#include <filesystem>
#include <utility>

#include "devtools/console.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/log.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/menu.h"
#include "input/rebind.h"
#include "text/labels.h"
#include "text/terms.h"

static std::string pictureFolder() { return files::inSaveArea("loc_review"); }

static void speak(const std::string& language) {
    LocSetLanguage(language);
    const Ref<oMenu> menu = first<oMenu>();
    LocRefreshAfterLanguageChange(menu ? &*menu : nullptr);
}

namespace {

class oLanguageReview : public Instance {
public:
    const std::string before = LocGetLanguage();
    std::size_t language = 0;
    bool pictureTaken = false;

    void onCreate() override {
        persistent = true;
        std::error_code ignored;  // a picture that can't be written is logged
        std::filesystem::create_directories(pictureFolder(), ignored);
        speak(allLanguages()[language]);
    }
    void onDrawScreenLast() override {
        const std::string file = pictureFolder() + "/" + LocGetLanguage() + ".png";
        if (!screen::savePng(file)) logLine("LOC REVIEW: could not write " + file);
        pictureTaken = true;
    }
};

}  // namespace

void LocReviewStep() {
    const Ref<oLanguageReview> review = first<oLanguageReview>();
    // Reading the flag also clears it, so one picture moves the walk on by one language.
    if (!review || !std::exchange(review->pictureTaken, false)) return;
    if (++review->language < allLanguages().size()) return speak(allLanguages()[review->language]);
    speak(review->before);
    logLine("LOC REVIEW: done, " + pictureFolder());
    review->destroy();
}

// Here Z and the digits may be meant as input: for a binding, the console or a name.
static bool somethingIsEntered() {
    for (const Instance& one : all<Instance>()) {
        const auto rebinding = dynamic_cast<const CustomBindState*>(&one);
        if (rebinding && rebinding->customBindScanning) return true;
    }
    return consoleIsOpen() || (exists<oMenu>() && first<oMenu>()->state == "name");
}

void LocDebugHotkeys() {
    using devices::keyPressed;
    if (!devices::keyHeld('z') || exists<oLanguageReview>() || somethingIsEntered()) return;
    const std::vector<std::string>& languages = allLanguages();
    for (std::size_t i = 0; i < std::min<std::size_t>(9, languages.size()); ++i) {
        if (keyPressed('1' + int(i))) speak(languages[i]);
    }
    // The remainder wraps the last language round to the first.
    if (keyPressed('0')) speak(languages[(LocGetLanguageIndex() + 1) % languages.size()]);
    if (keyPressed('p')) create<oLanguageReview>(0, 0, overEverything);
}

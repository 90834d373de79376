/*
 * Carries the settings between memory and a JSON file. Saving turns them into text and compares it
 * with inFile, the remembered content, before it touches the disk; loading replaces them from the
 * file and then runs applySettings. A failed write is remembered in isBehind, which both
 * directions consult.
 */
#include "shell/settings_file.h"

#include "engine/fields.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/screen.h"
#include "input/custom_scheme.h"
#include "input/players.h"
#include "input/schemes.h"
#include "shell/gfx_options.h"
#include "shell/settings.h"

static const std::string path = "savedata/settings.json";

static std::string inFile;     // what it holds, as far as we know
static bool isBehind = false;  // the last write failed: the file lacks what the player chose

static std::string asText() {
    int version_id = 1;
    Fields fields;
    fields("version_id", version_id);
    settings.fields(fields);
    std::vector<const char*> names;
    for (const Field& field : fields) names.push_back(field.name);
    return toJson(fields, names);
}

bool saveSettings() {
    std::string text = asText();
    // If the file held A, writing B failed and the player went back to A, the text equals inFile
    // again; isBehind still forces a write.
    if (text == inFile && !isBehind) return true;
    isBehind = !files::write(path, text);
    if (isBehind) {
        logLine("ERROR: failed to save settings " + path);
        return false;
    }
    inFile = std::move(text);
    logLine("Settings saved");
    return true;
}

void applySettings() {
    GfxClamp();
    CustomControlsInit();
    ControlSchemeApply();
    ControllerIconsApply();
    RumbleApply();
    // Must come before the loop, which dereferences each fighter.
    std::erase(settings.customFighters, nullptr);
    for (const FighterRef& fighter : settings.customFighters) {
        if (!fighter->customID) fighter->customID = "name:" + fighter->nameID;
        fighterEnsureVitals(*fighter);
    }
    for (auto* entries : {&settings.hallOfFameFighters, &settings.hallOfFamePending}) {
        for (RecordFighterHOF& entry : *entries) {
            if (!entry.fighter) entry.fighter = std::make_shared<Fighter>();
            fighterEnsureVitals(*entry.fighter);
        }
    }
}

bool loadSettings() {
    // Choices that never reached the file are written first; otherwise loading would replace them
    // with older ones.
    if (isBehind && !saveSettings()) return false;
    if (!files::exists(path)) return false;
    const std::optional<std::string> text = files::read(path);
    if (!text || !fromJson(settings, *text)) {
        logLine("ERROR: Failed to load settings");
        files::setAside(path);
        inFile.clear();
        return false;
    }
    // Remembers the raw text, before applySettings may change values; such changes then count as a
    // difference at the next save.
    inFile = *text;
    applySettings();
    logLine("Settings loaded successfully");
    return true;
}

void FullscreenApply(bool full) {
    settings.fullscreen = full;
    settings.fullscreenBorderless = false;
    settings.fullscreenChosen = true;
    screen::setFullscreen(full);
    saveSettings();
}

void FullscreenToggle() { FullscreenApply(!settings.fullscreen); }

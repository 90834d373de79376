#include "shell/settings_file.h"

#include "engine/files.h"
#include "engine/json.h"
#include "input/players.h"
#include "input/schemes.h"
#include "shell/settings.h"

static const std::string path = "savedata/settings.json";

bool saveSettings() { return files::write(path, toJson(settings)); }

bool loadSettings() {
    const auto text = files::read(path);
    if (!text || !fromJson(settings, *text)) return false;
    ControlSchemeApply();
    ControllerIconsApply();
    RumbleApply();
    return true;
}

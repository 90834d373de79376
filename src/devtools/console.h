#pragma once
// The developer's console: F1 opens it, a typed line runs a command (devtools/commands.h), and
// "help" lists them. It is in English, and none of it is ever saved.

#include <string>
#include <vector>

#include "devtools/devtools_gate.h"
#include "engine/draw.h"
#include "engine/instance.h"

constexpr int errorRed = rgb(255, 0, 0), markGreen = rgb(0, 128, 0);
constexpr double overEverything = -1e6;  // a depth

struct consoleLine {
    std::string text;
    int colour = white;
};
constexpr int consoleLinesMax = 32;
extern std::vector<consoleLine> consoleLines;  // oldest first; they outlive the open console
extern std::string consoleInputText;

extern bool debug_godMode;
extern bool debug_bboxDrawEnabled;

void consoleOpen();
void consoleClose();
void consoleOutput(const std::string& text, int colour = white);
void consoleInput(const std::string& line);
void consoleDraw(double lineHeight = 16, double margin = 4);

void showBoundingBoxes(bool shown);

// It exists while the console is open.
class oDebugConsole : public Instance {
public:
    void onCreate() override;
    void onUpdate() override;
    void onDrawScreenLast() override { consoleDraw(); }
    void onCleanUp() override;

private:
    bool justOpened = true;  // the keys that opened it write nothing
};

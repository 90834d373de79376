// Lays any of the game's pictures side by side, to judge them.
//
//     contact_sheet SHEET.png SCRIPT...
//
// Lines of a script:
//
//     scale 4                    how much everything is enlarged
//     ground 56608A              a colour, or pictures and the place of the cell in them:
//     ground 280,190 rm_matchMSG_Crowd rm_matchMSG_Floor
//     cell 8,20,80,70            the part of a cell that is shown; without it, all
//     show sHeart AB2231 sGlove:2 sGlove:0-1    frames of pictures, side by side; the first tinted
//     show sTOTBase DDBCA2 + sTOTShorts 0433A1    pictures over each other
//     look red skin DDBCA2 gloves D82E2E hairstyle 2 belly 1
//     boxer red sBoxerJab        a boxer with all that he wears
//     boxer red sBoxerJab vs 46 blue sBoxerIdle:0-1 sBoxerHurtSmall    two, 46 pixels apart
//     from boxers /tmp/try       pictures of a folder of build/art come from another place
//
// Each line that shows something is a row of the sheet.

#include <png.h>

#include <array>
#include <cstdio>
#include <exception>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

#include "boxers/look.h"
#include "boxers/names.h"

// One row of a table. Width and height are those of a single frame, while strip holds all frames
// next to each other; it stays empty, with width 0, until picture() first needs it.
struct Picture {
    std::string file;
    int width = 0, height = 0, frames = 1, xorigin = 0, yorigin = 0;
    Image strip;
};

// Keyed by the first part of a picture's path. After "from boxers /tmp/try" the file
// boxers/jab.png is read from /tmp/try/jab.png. A picture that is already loaded is not read
// again, so the line has to come before the first use.
static std::map<std::string, std::string> folders;  // instead of those in ART
static std::map<std::string, Picture> pictures;
static std::map<std::string, Look> looks;

// A row reads NAME FILE WIDTHxHEIGHT FRAMES X,Y, for example "sHeart ui/heart.png 16x16 2 8,8".
// Rows of another shape are passed over without a message, and a name that comes again replaces
// the earlier row.
static void readTable(const std::string& path) {
    std::ifstream table(path);
    for (std::string line; std::getline(table, line);) {
        std::istringstream words(line);
        std::string name, size, origin;
        Picture p;
        words >> name >> p.file >> size >> p.frames >> origin;
        if (!words || name[0] == '#') continue;
        if (std::sscanf(size.c_str(), "%dx%d", &p.width, &p.height) == 2 &&
            std::sscanf(origin.c_str(), "%d,%d", &p.xorigin, &p.yorigin) == 2)
            pictures[name] = p;
    }
}

// Loads the strip on first use and keeps it. The reference stays valid while other pictures are
// loaded, since elements of a std::map don't move.
static const Picture& picture(const std::string& name) {
    const auto found = pictures.find(name);
    if (found == pictures.end()) throw std::runtime_error("no picture " + name);
    Picture& p = found->second;
    if (p.strip.width) return p;
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    const std::string folder = p.file.substr(0, p.file.find('/'));
    const std::string path = folders.contains(folder)
                                 ? folders[folder] + p.file.substr(folder.size())
                                 : ART "/" + p.file;
    // This step reads just the header. The size it finds is needed to make the Image, whose pixels
    // the finishing call then fills in the format set in between.
    if (!png_image_begin_read_from_file(&png, path.c_str()))
        throw std::runtime_error(name + " isn't drawn yet");
    png.format = PNG_FORMAT_RGBA;
    p.strip = Image(int(png.width), int(png.height));
    png_image_finish_read(&png, nullptr, p.strip.pixels.data(), 0, nullptr);
    return p;
}

static Image frameOf(const Picture& p, int frame) {
    Image image(p.width, p.height);
    // The remainder keeps the minus sign, so the strip is shifted left and the frame's edges cut
    // off the rest. Frames beyond the last wrap round: frame 5 of 4, each 48 wide, gives -5 % 4 *
    // 48 = -48, which shows frame 1.
    draw(image, p.strip, -frame % p.frames * p.width, 0);
    return image;
}

// "sBoxerJab:1-4" is some frames of a picture, "sBoxerJab" all.
struct Still {
    std::string name;
    int number;
};
static void addFrames(std::vector<Still>& frames, const std::string& text) {
    const std::string name = text.substr(0, text.find(':'));
    int first = 0, last = picture(name).frames - 1;
    // "sGlove:2" fills just the first number, hence the count of 1, and stands for that single
    // frame. With "sGlove:0-1" both are filled, and without a colon the range stays 0 to the last
    // frame.
    if (name != text && std::sscanf(text.c_str() + name.size(), ":%d-%d", &first, &last) == 1)
        last = first;
    for (int i = first; i <= last; ++i) frames.push_back({name, i});
}

static Colour colour(const std::string& text) {
    unsigned r = 0, g = 0, b = 0;
    // Two hex digits for each part: DDBCA2 gives 221, 188, 162. The result is fully opaque.
    if (std::sscanf(text.c_str(), "%2x%2x%2x", &r, &g, &b) != 3)
        throw std::runtime_error("no colour " + text);
    return {std::uint8_t(r), std::uint8_t(g), std::uint8_t(b), 255};
}

static void readLook(std::istringstream& words) {
    std::string name, key, value;
    words >> name;
    // Makes the look at its first mention. A later line with the same name changes the keys it
    // lists and leaves the others as they were.
    Look& look = looks[name];
    const std::map<std::string, Colour*> colours = {
        {"skin", &look.skin},   {"hair", &look.hair},     {"gloves", &look.gloves},
        {"wraps", &look.wraps}, {"trunks", &look.trunks}, {"band", &look.band},
        {"boots", &look.boots}, {"laces", &look.laces},   {"stripe", &look.stripe}};
    const std::map<std::string, int*> styles = {
        {"face", &look.face},         {"hairstyle", &look.hairStyle}, {"stripes", &look.stripes},
        {"tattoo", &look.tattoo},     {"belly", &look.belly},         {"bare", &look.bareHands},
        {"headgear", &look.headgear}, {"bruised", &look.bruised}};
    while (words >> key >> value) {
        if (colours.contains(key))
            *colours.at(key) = colour(value);
        else if (styles.contains(key))
            *styles.at(key) = std::stoi(value);
        else
            throw std::runtime_error("a look has no " + key);
    }
}

static Image boxer(const Names& names, const Look& look, const Still& frame) {
    const Picture& body = picture(frame.name);
    Layers layers;
    // Layers without a picture stay blank but have the size of the body, so that dress() gets a
    // full set.
    layers.fill(Image(body.width, body.height));
    layers[Body] = frameOf(body, frame.number);
    // Poses with an entry in names.txt get their other layers from there; an empty name leaves the
    // layer as it is. The same frame number goes to all of them, and frameOf() wraps it for a
    // shorter strip.
    if (const auto found = names.find(frame.name); found != names.end())
        for (int layer = 0; layer < LayerCount; ++layer)
            if (const std::string& name = found->second[std::size_t(layer)]; !name.empty())
                layers[std::size_t(layer)] = frameOf(picture(name), frame.number);
    return dress(layers, look);
}

int main(int count, char** arguments) try {
    if (count < 3) return std::fprintf(stderr, "contact_sheet SHEET.png SCRIPT...\n"), 2;
    for (const auto& table : std::filesystem::directory_iterator(ASSETS "/pictures"))
        readTable(table.path());
    // Read after the other tables, so its rows win where a name occurs in both.
    readTable(ART "/boxers/poses.txt");
    const Names names = loadNames(ASSETS "/boxers/names.txt");

    // These settings last from line to line and from one script to the next. Cells take the
    // ground, backdrop and crop that hold when their row is read, whereas scale and the colour
    // around the cells are used at the very end, so there the last value counts for the whole
    // sheet.
    int scale = 4;
    Colour ground{86, 96, 138, 255};
    std::vector<std::string> backdrop;
    int groundX = 0, groundY = 0;
    std::array<int, 4> cell{};
    std::vector<std::vector<Image>> rows;
    // Paints from back to front: ground, backdrop, then whatever the caller's paint adds. The
    // finished cell goes into the last row, so a row must have been started before.
    const auto addCell = [&](int width, int height, int apart, auto paint) {
        Image image(width, height, ground);
        for (const std::string& name : backdrop) {
            const Picture& p = picture(name);
            draw(image, frameOf(p, 0), -p.xorigin - groundX, -p.yorigin - groundY);
        }
        paint(image);
        // A width of 0 means no crop, so "cell 0,0,0,0" shows whole cells again. Two boxers need
        // their distance on top: with 8,20,80,70 and 46 pixels between them the part is 126 by 70.
        if (cell[2]) {
            Image part(cell[2] + apart, cell[3]);
            draw(part, image, -cell[0], -cell[1]);
            image = part;
        }
        rows.back().push_back(image);
    };

    std::stringstream script;
    for (int i = 2; i < count; ++i) script << std::ifstream(arguments[i]).rdbuf();
    std::string line, word;
    while (std::getline(script, line)) {
        std::istringstream words(line);
        if (!(words >> word) || word[0] == '#') continue;
        if (word == "scale") {
            words >> scale;
        } else if (word == "ground") {
            words >> word;
            backdrop.clear();
            // Two numbers with a comma mean a place and pictures, anything else a colour. 56608A
            // stops at the A after one number and so counts as a colour; what it leaves in groundX
            // has no effect, as the backdrop is empty by then.
            if (std::sscanf(word.c_str(), "%d,%d", &groundX, &groundY) == 2)
                while (words >> word) backdrop.push_back(word);
            else
                ground = colour(word);
        } else if (word == "cell") {
            words >> word;
            std::sscanf(word.c_str(), "%d,%d,%d,%d", &cell[0], &cell[1], &cell[2], &cell[3]);
        } else if (word == "from") {
            words >> word;
            words >> folders[word];
        } else if (word == "look") {
            readLook(words);
        } else if (word == "show") {
            struct Layer {
                std::vector<Still> frames;
                Colour tint;
            };
            // One pile for each picture that stands alone, with everything joined to it by "+" on
            // top. "sTOTBase DDBCA2 + sTOTShorts 0433A1" becomes one pile of two layers, each with
            // its own tint.
            std::vector<std::vector<Layer>> piles;
            for (bool over = false; words >> word;) {
                if (word == "+") {
                    over = true;
                } else if (pictures.contains(word.substr(0, word.find(':')))) {
                    if (!over) piles.emplace_back();
                    over = false;
                    piles.back().push_back({{}, {255, 255, 255, 255}});
                    addFrames(piles.back().back().frames, word);
                } else {
                    // Any word that isn't a known picture lands here, so a misspelt picture is
                    // reported as a missing colour.
                    piles.back().back().tint = colour(word);
                }
            }
            rows.emplace_back();
            for (const std::vector<Layer>& layers : piles)
                for (std::size_t i = 0; i < layers[0].frames.size(); ++i) {
                    const Picture& p = picture(layers[0].frames[i].name);
                    addCell(p.width, p.height, 0, [&](Image& cell) {
                        for (const auto& [frames, tint] : layers) {
                            const Still& frame = frames[i % frames.size()];
                            draw(cell, frameOf(picture(frame.name), frame.number), 0, 0, tint);
                        }
                    });
                }
        } else if (word == "boxer") {
            std::vector<Still> frames[2];
            std::string look[2];
            int who = 0, distance = 0;
            words >> look[0];
            while (words >> word) {
                if (word == "vs")
                    words >> distance >> look[who = 1];
                else
                    addFrames(frames[who], word);
            }
            rows.emplace_back();
            // The longer list sets the number of cells, and the boxer with fewer frames holds his
            // last one. With 4 frames against 3, the fourth cell shows the third frame of the
            // other.
            for (std::size_t i = 0; i < std::max(frames[0].size(), frames[1].size()); ++i) {
                addCell(96 + distance, 96, distance, [&](Image& cell) {
                    // The nearer one to the viewer is the left one.
                    for (int one = who; one >= 0; --one) {
                        const Still& frame = frames[one][std::min(i, frames[one].size() - 1)];
                        draw(cell, boxer(names, looks.at(look[one]), frame), one * (distance + 1),
                             0, {255, 255, 255, 255}, one == 1);
                    }
                });
            }
        } else {
            throw std::runtime_error("unknown word " + word);
        }
    }

    int width = 0, height = 0;
    for (const auto& row : rows) {
        // A row is as high as its highest cell and the sheet as wide as its widest row. The loop
        // that draws must add up in the same way, or rows would overlap or be cut off.
        int across = 0, down = 0;
        for (const Image& image : row) across += image.width, down = std::max(down, image.height);
        width = std::max(width, across), height += down;
    }
    Image sheet(width, height, ground);
    int y = 0;
    for (const auto& row : rows) {
        int x = 0, down = 0;
        for (const Image& image : row) {
            draw(sheet, image, x, y);
            x += image.width, down = std::max(down, image.height);
        }
        y += down;
    }
    writePng(arguments[1], enlarge(sheet, scale));
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}

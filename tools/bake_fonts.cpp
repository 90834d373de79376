// Cuts the system's fonts down to the letters that the game needs.
//
//     bake_fonts OUTPUT TERMS TABLE
//
// assets/fonts/fonts.txt is the table. TERMS are the game's texts, joined.

#include <fontconfig/fontconfig.h>
#include <hb-subset.h>

#include <fstream>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <vector>

using Letters = hb_set_t*;

// Both ends of a range belong to it. The result is a pointer, so copies of it, as in the map and
// in the lists of wanted letters, mean the same set.
static Letters ranges(std::initializer_list<std::pair<unsigned, unsigned>> list) {
    Letters letters = hb_set_create();
    for (const auto& [first, last] : list) hb_set_add_range(letters, first, last);
    return letters;
}

static void addText(Letters letters, const std::string& text) {
    // The buffer serves only to decode UTF-8. As long as nothing has been shaped, `codepoint`
    // holds the Unicode sign and not the number of a glyph.
    hb_buffer_t* signs = hb_buffer_create();
    hb_buffer_add_utf8(signs, text.data(), int(text.size()), 0, int(text.size()));
    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(signs, &count);
    for (unsigned i = 0; i < count; ++i) hb_set_add(letters, infos[i].codepoint);
    hb_buffer_destroy(signs);
}

// Whole alphabets, and for each language the signs of its texts.
static std::map<std::string, Letters> readLetters(const char* terms) {
    const auto marks = std::pair(0x2010u, 0x205eu);
    std::map<std::string, Letters> all = {
        {"Latin", ranges({{0x20, 0x24f},
                          {0x300, 0x36f},
                          {0x1e00, 0x1eff},
                          marks,
                          {0x20a0, 0x20bf},
                          {0x2100, 0x2122}})},
        {"Cyrillic", ranges({{0x400, 0x52f}})},
        {"Kana", ranges({marks, {0x3000, 0x30ff}, {0xff01, 0xffef}})},
    };
    std::ifstream file(terms);
    std::vector<std::string> columns;
    for (std::string line; std::getline(file, line);) {
        std::istringstream cells(line);
        std::string cell;
        for (std::size_t i = 0; std::getline(cells, cell, '\t'); ++i) {
            // In the first line each cell meets this and names a column, under which the cells
            // below it are then collected. A later row that is longer adds columns in the same
            // way.
            if (i == columns.size()) {
                columns.push_back(cell);
                all.emplace(cell, hb_set_create());
            }
            addText(all[columns[i]], cell);
        }
    }
    // What a language calls itself in the options stands in none of its texts.
    for (const auto& [language, itself] :
         {std::pair("ChineseSimplified", "简体中文"), std::pair("ChineseTraditional", "繁體中文"),
          std::pair("Japanese", "日本語"), std::pair("Korean", "한국어")}) {
        addText(all[language], itself);
    }
    return all;
}

// A font file of the system, by its name without folders.
static std::string findFont(const std::string& name) {
    // The list belongs to fontconfig, as do the names in it, so it isn't freed here and a path is
    // copied before it is used.
    FcFontSet* fonts = FcConfigGetFonts(FcConfigGetCurrent(), FcSetSystem);
    for (int i = 0; i < fonts->nfont; ++i) {
        FcChar8* found = nullptr;
        if (FcPatternGetString(fonts->fonts[i], FC_FILE, 0, &found) != FcResultMatch) continue;
        const std::string path = reinterpret_cast<const char*>(found);
        // The slash makes the whole file name count: "Sans.ttf" must not find "NotoSans.ttf".
        if (path.ends_with("/" + name)) return path;
    }
    return "";
}

// Gives a new font with the signs of all the sets together, or null if the cutting fails. The blob
// belongs to the caller.
static hb_blob_t* cutDown(const std::string& source, int face,
                          const std::vector<Letters>& letters) {
    hb_blob_t* blob = hb_blob_create_from_file(source.c_str());
    // A collection holds several fonts in one file, and `face` picks one of them, counted from 0.
    hb_face_t* whole = hb_face_create(blob, unsigned(face));
    hb_subset_input_t* wish = hb_subset_input_create_or_fail();
    for (Letters some : letters) hb_set_union(hb_subset_input_unicode_set(wish), some);
    // The box for letters that a font lacks keeps its shape. Letters are set one by one, so of the
    // rules for whole words only those for accents stay.
    hb_subset_input_set_flags(wish, HB_SUBSET_FLAGS_NOTDEF_OUTLINE);
    hb_set_t* features = hb_subset_input_set(wish, HB_SUBSET_SETS_LAYOUT_FEATURE_TAG);
    // HarfBuzz begins with a list of common features, which would stay beside the three if it
    // weren't emptied.
    hb_set_clear(features);
    for (const char* name : {"ccmp", "mark", "mkmk"})
        hb_set_add(features, hb_tag_from_string(name, 4));
    // These come on top of the tables that HarfBuzz drops by itself. A signature (DSIG) no longer
    // fits a font that was cut, and VORG, vhea and vmtx serve text that runs downwards.
    hb_set_t* tables = hb_subset_input_set(wish, HB_SUBSET_SETS_DROP_TABLE_TAG);
    for (const char* name : {"DSIG", "BASE", "VORG", "vhea", "vmtx"})
        hb_set_add(tables, hb_tag_from_string(name, 4));
    hb_face_t* small = hb_subset_or_fail(whole, wish);
    return small ? hb_face_reference_blob(small) : nullptr;
}

int main(int, char** arguments) {
    const std::string output = arguments[1];
    std::map<std::string, Letters> letters = readLetters(arguments[2]);
    std::ifstream table(arguments[3]);
    for (std::string line; std::getline(table, line);) {
        std::istringstream words(line);
        std::string file, source;
        int face = 0;
        // A line gives the new file, the font to cut, its face and then the names of the letter
        // sets. Comments, empty lines and lines without these first three are passed over.
        if (line.starts_with('#') || !(words >> file >> source >> face)) continue;
        std::vector<Letters> wanted;
        for (std::string word; words >> word;) {
            // Asked before the lookup below, because [] would add an empty pointer under a
            // misspelt name and the letters would be missing without a word.
            if (!letters.contains(word)) {
                std::cerr << arguments[3] << ": no letters are called " << word << "\n";
                return 1;
            }
            wanted.push_back(letters[word]);
        }
        const std::string path = findFont(source);
        hb_blob_t* font = path.empty() ? nullptr : cutDown(path, face, wanted);
        // Reached when no font has that name and also when cutDown() gives null. Files written for
        // earlier lines stay.
        if (!font) {
            std::cerr << source
                      << " is missing: install fonts-noto-core, -extra, -cjk and -cjk-extra\n";
            return 1;
        }
        unsigned size = 0;
        // The bytes belong to the blob, which therefore has to live until they are written.
        const char* bytes = hb_blob_get_data(font, &size);
        std::ofstream(output + "/" + file, std::ios::binary).write(bytes, size);
    }
}

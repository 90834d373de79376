/*
 * Derives a boxer's set-up, signatures and temperament from his name through two separate hashes,
 * so nothing is random. The temperament also takes in `smarts` at the first call and is then kept
 * in `ai.pug.tm`.
 */
#include "ai/plans/identity.h"

#include <cstdint>
#include <string>

#include "ai/knowledge/mode.h"
#include "ai/words.h"
#include "engine/utf8.h"

static std::u32string lettersOf(const std::string& name) {
    std::u32string letters;
    for (std::size_t at = 0; at < name.size();) letters += nextSign(name, at);
    return letters;
}

// The modulus keeps a hash from 0 to 100002, so the next multiplication fits an `int`.
static int stirIn(int hash, int code) { return (hash * 31 + code) % 100003; }

void PugilistPickIdentity(Mind& ai) {
    if (!ai.hasPlan) return;
    int hash = 0;
    for (const char32_t letter : lettersOf(PugilistMindName(*ai.me.fighter)))
        hash = stirIn(hash, int(letter));

    constexpr int setUps = int(seedTable.size()), signatures = int(signatureTable.size());
    ai.pug.seed = hash % setUps;
    ai.pug.signatures.clear();
    // Two or three picks, three rows apart: with eight rows they can't repeat, but with six the
    // third would equal the first.
    for (int i = 0; i < 2 + hash % 2; ++i)
        ai.pug.signatures.push_back((hash / 7 + i * 3) % signatures);
}

// It takes bytes, but only as many as the name has letters.
static int temperamentHash(const std::string& name) {
    int hash = 7;
    for (const unsigned char byte : name.substr(0, lettersOf(name).size()))
        hash = stirIn(hash, byte);
    return hash;
}

// A sharper boxer is more disciplined and more patient.
const PugilistTemperament& PugilistPFTemperament(Mind& ai) {
    if (ai.pug.tm) return *ai.pug.tm;
    // 64 bits, because trait 4 multiplies by 31689, which can pass the range of an `int`.
    const std::int64_t hash = temperamentHash(PugilistMindName(*ai.me.fighter));
    const auto leaning = [hash](int trait) {  // -1 to 1
        return double(hash * (trait * 7919 + 13) % 1000) / 1000 * 2 - 1;
    };
    const double sharper = smarts(ai) - 0.75;
    ai.pug.tm = {.disc = num::clamp(0.75 + 0.2 * leaning(1) + 0.4 * sharper, 0.15, 1),
                 .aggr = num::clamp(0.85 + 0.15 * leaning(2), 0.4, 1),
                 .pat = num::clamp(0.6 + 0.2 * leaning(3) + 0.3 * sharper, 0.15, 1),
                 .stub = num::clamp(0.4 + 0.25 * leaning(4), 0.05, 0.9)};
    return *ai.pug.tm;
}

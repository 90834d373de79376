#include "data/roster.h"

#include "data/cast.h"
#include "engine/random.h"

// Words for the rows of the palettes in data/tables.cpp, and for the styles of hair and face.
// clang-format off
enum Cloth {
    white, sky, blue, navy, red, wine, maroon, orange, leather, brown, yellow, green, olive, grey,
    purple, plum, black, lime, forest, pine, rust
};
enum Gloves {
    redGloves, blueGloves, goldGloves, plumGloves, whiteGloves, oliveGloves, blackGloves,
    greenGloves, navyGloves, maroonGloves, brownGloves, lilacGloves, pinkGloves, magentaGloves,
    orangeGloves
};
enum HairColour { jet, chestnut, ginger, dyed, umber, auburn, silver };
enum HairStyle { bald, crop, flatTop, afro, crest, tail, locks, tousled };
enum Face { plain, brow, moustache, beard, goatee };

using enum BoxingStyle;

struct Boxer {
    const char* name;
    BoxingStyle style;
    struct { int lowest, highest; } iq;  // drawn anew at each start; lower is sharper
    Skills skill;  // speed, power, agility, stamina, heart, grit
    double height;
    int fat;
};

//   name                 style      IQ        sp  po  ag  st  he  gr  height fat
static constexpr Boxer boxers[] = {
    // Thudders: today's ten best
    {"Moses Sunder",      bully,    { 7, 13}, {17, 21, 15, 13, 14, 16},     0, 0},  // ends it before the crowd sits
    {"Lucien Silk",       slick,    { 6, 11}, {23, 11, 21, 16, 13, 10},  0.06, 0},  // never hit twice by the same punch
    {"Abel Quill",        balanced, { 5,  9}, {16, 14, 17, 17, 15, 15},     0, 0},  // keeps notes on everybody
    {"Ox Tarrant",        bully,    {10, 18}, { 9, 23,  7, 14, 19, 21},  0.08, 0},  // walks through doors, shut ones too
    {"Jun Harukaze",      slick,    { 6, 12}, {22,  9, 22, 18, 14, 11}, -0.02, 0},  // the spring wind: felt, not seen
    {"Rey Cordillo",      slick,    { 7, 13}, {19, 15, 18, 17, 18, 13},     0, 0},  // a whole country in his corner
    {"Misha Grom",        bully,    { 9, 16}, {12, 22,  9, 15, 18, 20},  0.05, 0},  // his name means thunder; he agrees
    {"Teddy Larkspur",    balanced, { 8, 14}, {15, 15, 14, 19, 20, 14},     0, 0},  // smiles after the other man's best
    {"Tubs Farthing",     slick,    { 6, 12}, {18, 16, 12,  8, 13, 17},     0, 1},  // fastest hands in the pie shop
    {"Kit Ashdown",       balanced, { 8, 15}, {17, 12, 16, 20, 23, 12},     0, 0},  // the youngest; can't count to ten

    // Legends: from the gaslight days on
    {"Old Tom Brackett",  bully,    {14, 28}, { 6, 22,  7, 21, 24, 25},     0, 0},  // went ninety rounds, asked for more
    {"Gentleman Pryce",   slick,    { 6, 12}, {17, 11, 21, 19, 14, 12},     0, 0},  // invented stepping aside
    {"Sailor Bodkin",     balanced, {12, 22}, {13, 16, 12, 20, 19, 18},     0, 0},  // fights as if the floor rolled
    {"Kid Lantern",       slick,    { 8, 15}, {22,  8, 23, 17, 15,  9}, -0.04, 0},  // now you see him
    {"Battling Moss",     bully,    {15, 30}, {12, 17,  9, 23, 22, 21},     0, 0},  // slow, green, and all over you
    {"Ezra Coalman",      bully,    {14, 26}, { 9, 23,  8, 20, 20, 22},  0.02, 0},  // came up from the pit and kept coming
    {"Young Perkin",      balanced, {10, 18}, {18, 13, 16, 18, 17, 13}, -0.02, 0},  // was still Young Perkin at forty
    {"Fuse Ellery",       bully,    { 8, 20}, {22, 25, 21, 16, 16, 15}, -0.04, 0},  // short
    {"Solomon Rusk",      balanced, {11, 18}, {18, 19, 17, 21, 23, 21},     0, 0},  // forgives nobody, least of all you
    {"Duke Fontaine",     slick,    { 5, 11}, {24, 13, 23, 20, 18, 14},  0.06, 0},  // told them the round, and was right
    {"Sonny Applegate",   balanced, { 9, 16}, {16, 17, 16, 18, 18, 16},     0, 0},  // hit you, then asked after your mother
    {"Big Ned Fallow",    bully,    {18, 34}, { 7, 24,  6, 14, 21, 23},  0.12, 0},  // ploughed fields, then people
    {"Cinder Dowd",       bully,    {13, 24}, {15, 20, 12, 17, 20, 18},     0, 0},  // smoulders until the fourth
    {"Feather Boyle",     slick,    { 8, 16}, {23,  7, 22, 20, 16, 10}, -0.03, 0},  // landed often, nobody knew where
    {"Walter Pemberly",   balanced, { 5, 10}, {14, 13, 15, 18, 14, 15},     0, 0},  // a bookkeeper; the sums came out
    {"Cannonball Higgs",  bully,    {16, 32}, {16, 24,  9, 11, 18, 17}, -0.03, 0},  // one direction, one speed
    {"Rico Santelmo",     slick,    { 7, 14}, {21, 14, 20, 17, 17, 13},     0, 0},  // blue sparks, say those who woke up
    {"Barrel Hanlon",     bully,    {16, 30}, { 8, 21,  7, 12, 22, 24},     0, 1},  // rolls better than he walks
    {"Jack Thursday",     balanced, {11, 20}, {15, 15, 14, 22, 20, 17},     0, 0},  // fought every Thursday for nine years
    {"Nino Calabria",     slick,    { 7, 14}, {20, 12, 21, 18, 15, 12},     0, 0},  // sings in the clinch, off key
    {"Otto Feinmann",     slick,    { 5, 10}, {18, 10, 19, 20, 12, 13},     0, 0},  // a watchmaker: always on time
    {"Lars Tveit",        balanced, {10, 18}, {14, 18, 13, 20, 21, 18},  0.05, 0},  // cold water, twice a day
    {"Papa Soumaro",      bully,    {12, 22}, {14, 22, 13, 19, 22, 20},  0.04, 0},  // never raised his voice, never had to
    {"Red Mulvane",       bully,    {14, 26}, {16, 19, 11, 18, 23, 17},     0, 0},  // the hair, the trunks, the temper
    {"Deacon Tull",       balanced, { 9, 17}, {14, 17, 15, 19, 20, 19},  0.05, 0},  // says grace, then breaks bread
    {"Cat Beaumont",      slick,    { 6, 13}, {23, 12, 24, 16, 13, 11},     0, 0},  // eight lives used, all on points
    {"Stump Kowalik",     bully,    {16, 30}, {13, 21, 10, 20, 21, 22}, -0.04, 0},  // hits you where the belt is
    {"Hatchet Morro",     bully,    {13, 25}, {15, 22, 12, 15, 17, 19},     0, 0},  // swings down, never up
    {"Ike Winterbourne",  balanced, { 8, 15}, {17, 16, 17, 19, 16, 15},  0.03, 0},  // colder each round
    {"Tiny Olufsen",      bully,    {20, 40}, { 6, 25,  6, 13, 20, 24},  0.13, 1},  // nobody has explained the joke to him
    {"Dandy Marchetti",   slick,    { 7, 14}, {20, 11, 19, 16, 14, 10},     0, 0},  // sues whoever touches the hair
    {"Kazuo Ishimori",    balanced, { 7, 13}, {17, 15, 18, 21, 22, 17},     0, 0},  // folds his towel before he fights
    {"Boris Zheltov",     bully,    {14, 27}, {10, 23,  9, 19, 20, 23},  0.06, 0},  // was a wall before he was a boxer
    {"Manolo Tierra",     balanced, {10, 18}, {15, 18, 14, 20, 23, 18},     0, 0},  // mended the ring himself on Mondays
    {"Butcher Slocum",    bully,    {15, 29}, {11, 24,  8, 14, 18, 20},  0.06, 0},  // not a nickname: he had the shop
    {"Eddy Swiftwater",   slick,    { 8, 15}, {24, 10, 22, 15, 13,  9},     0, 0},  // downhill all the way, for you
    {"Pops Abernathy",    balanced, { 6, 13}, { 8, 17, 10, 11, 25, 23},     0, 1},  // made five comebacks, one by mistake
    {"Joe Mudd",          bully,    {18, 36}, {12, 18,  8, 22, 21, 23},  0.03, 0},  // sticks
    {"Laszlo Harmat",     slick,    { 6, 12}, {20, 13, 20, 19, 17, 14},     0, 0},  // the morning dew: gone by ten
    {"Clarence Doyle",    balanced, {10, 19}, {16, 16, 15, 17, 18, 17},     0, 0},  // lost to everybody, but only once
    {"Gus Vandermolen",   bully,    {15, 28}, {10, 21,  9, 21, 20, 20},  0.07, 0},  // arms like the mill he was born in
    {"Minnow Tate",       slick,    { 9, 17}, {22,  9, 23, 16, 14, 10}, -0.04, 0},  // swam with sharks, billed them
    {"Hob Nayle",         bully,    {16, 31}, {13, 20, 10, 19, 19, 22},     0, 0},  // puts his boots on first
    {"Wilf Dunmore",      balanced, { 9, 17}, {15, 17, 14, 18, 19, 18},     0, 0},  // every cut had its own joke
    {"Toro Pachano",      bully,    {14, 27}, {15, 23, 11, 18, 22, 19}, -0.02, 0},  // do not wave anything
    {"Frankie Loam",      balanced, {11, 21}, {14, 14, 13, 19, 20, 16},     0, 0},  // gardener; buried two champions
    {"Angus Strath",      bully,    {13, 25}, {12, 22, 10, 21, 23, 21},     0, 0},  // paid in herring until the title
    {"Mose Whitlow",      slick,    { 7, 14}, {21, 12, 20, 18, 18, 13},     0, 0},  // hums the tune your feet will miss
    {"Kettle Haddon",     bully,    {17, 33}, {10, 22,  8, 10, 17, 18},     0, 1},  // boils over in the third, then whistles
    {"Jimmy Twelvetrees", balanced, { 9, 16}, {15, 14, 15, 25, 24, 17},     0, 0},  // never went home before the last bell

    // Modern: on every poster
    {"Marcus Tolliver",   balanced, { 8, 14}, {19, 17, 18, 19, 17, 16},     0, 0},  // up at four, on camera at five
    {"K. Drummond",       bully,    {12, 20}, {16, 22, 13, 17, 18, 20},  0.05, 0},  // no first name, no second round
    {"Ze Neblina",        slick,    { 7, 12}, {23, 13, 23, 18, 15, 12},     0, 0},  // fog with a left hand
    {"O. Lindqvist",      balanced, { 7, 13}, {17, 16, 17, 20, 17, 17},  0.05, 0},  // measured twice, cuts once
    {"Bashir Kandar",     bully,    {11, 19}, {15, 21, 14, 20, 22, 19},     0, 0},  // thanks the referee for each round
    {"T.J. Rowan",        balanced, {10, 17}, {18, 15, 17, 18, 16, 14},     0, 0},  // both initials stand for trouble
    {"Goran Hrast",       bully,    {13, 22}, {11, 23, 10, 18, 20, 23},  0.07, 0},  // an oak that has learnt to jab
    {"Liam Corriveau",    balanced, { 9, 16}, {17, 17, 15, 19, 19, 16},     0, 0},  // goalkeeper hands, striker feet
    {"Dex Amaro",         slick,    { 8, 14}, {22, 14, 21, 16, 14, 13},     0, 0},  // the hair is a feint
    {"Pavel Sokolik",     balanced, { 8, 14}, {18, 15, 18, 20, 18, 15},     0, 0},  // circles, then stoops
    {"Truck Adeyo",       bully,    {14, 24}, {12, 24, 11, 17, 19, 22},  0.09, 0},  // give way
    {"Hamza Tazi",        balanced, { 9, 15}, {19, 16, 18, 18, 19, 15},     0, 0},  // learnt on rooftops: no step back
    {"Mikhail Dubrov",    bully,    {12, 21}, {13, 22, 12, 19, 20, 21},     0, 0},  // says one word a year; it was no
    {"Santi Olmedo",      balanced, {10, 17}, {17, 16, 16, 19, 22, 17},     0, 0},  // writes to his old teacher after each bout
    {"Rolf Baumgart",     bully,    {16, 28}, {10, 23, 10, 11, 18, 22},     0, 1},  // brewer; tests the product
    {"Bao Chenlong",      balanced, { 7, 13}, {20, 15, 19, 21, 17, 14},     0, 0},  // a drum roll that doesn't end
    {"Diesel Hargrove",   bully,    {14, 25}, {14, 23, 11, 13, 17, 19},     0, 0},  // hard to start on cold mornings
    {"Y. Tsukino",        balanced, { 7, 12}, {19, 14, 20, 19, 18, 13}, -0.02, 0},  // waxes, wanes, and waits
    {"Jalen Frost",       slick,    { 7, 13}, {24, 12, 22, 17, 13, 12},  0.04, 0},  // nothing personal; nothing at all
    {"Bram Oskel",        balanced, { 9, 16}, {17, 17, 21, 20, 25, 21},  0.15, 1},  // a wardrobe that dances
    {"Viktor Zlat",       bully,    {12, 21}, {14, 21, 13, 18, 19, 20},     0, 0},  // owns nothing silver, least of all medals
    {"Nate Obuya",        balanced, { 9, 15}, {18, 17, 17, 22, 18, 16},  0.06, 0},  // runs to the venue, then home
    {"Rory Blaze",        bully,    {13, 23}, {18, 20, 13, 14, 19, 15},     0, 0},  // real name, sadly
    {"Emre Karadag",      balanced, { 8, 15}, {16, 19, 15, 18, 20, 18}, -0.03, 0},  // black mountain, small avalanches
    {"Tavita Lealo",      bully,    {13, 22}, {13, 23, 12, 16, 23, 22},     0, 0},  // hugs everybody, before and after
    {"Luca Brandini",     balanced, { 9, 16}, {18, 16, 18, 17, 15, 14},     0, 0},  // brings his own mirror
    {"Chunk Wendt",       bully,    {17, 28}, {11, 22, 10, 10, 19, 24},     0, 1},  // was bullied once; by a door
    {"Paco Navaja",       balanced, {10, 18}, {19, 18, 17, 16, 18, 14},     0, 0},  // folds, then opens
    {"Jomo Tarnby",       balanced, {17, 25}, {17, 23, 16, 17, 20, 17},  0.14, 0},  // up there, it is always his turn
    {"Ilya Severin",      slick,    { 7, 13}, {21, 14, 22, 19, 16, 14},  0.05, 0},  // comes from the north, leaves you there
    {"Deshawn Cutter",    bully,    {12, 22}, {18, 21, 14, 16, 18, 17},     0, 0},  // a surgeon's son: steady, close work
    {"Arjun Rathi",       balanced, { 8, 14}, {18, 15, 17, 21, 19, 16},     0, 0},  // waits. You will move first
    {"Bjarne Hauk",       bully,    {13, 24}, {12, 22, 11, 20, 21, 22},  0.08, 0},  // rowed to his first fight
    {"Ewan Wraith",       balanced, { 9, 17}, {18, 15, 19, 17, 17, 14},     0, 0},  // doors creak when he clinches
    {"Mato Kamen",        bully,    {14, 26}, {11, 21, 10, 21, 21, 25},     0, 0},  // stone by name, chin and conversation
    {"Kenji Asagiri",     slick,    { 7, 12}, {22, 12, 23, 20, 17, 12},     0, 0},  // morning mist, evening ice packs
    {"R. Esquerra",       balanced, { 8, 15}, {17, 18, 16, 19, 18, 17},     0, 0},  // left-handed in all but boxing
    {"Moose Tremaine",    bully,    {16, 27}, {10, 24, 10, 12, 20, 21},   0.1, 1},  // do not drive at dusk
    {"Danny Vesper",      balanced, { 9, 16}, {19, 16, 18, 18, 17, 15},     0, 0},  // gets better as it gets dark
    {"Noor Farzan",       slick,    { 8, 14}, {20, 13, 21, 20, 18, 13},     0, 0},  // reads your next punch aloud
    {"Jonah Pike",        balanced, {10, 18}, {16, 18, 15, 20, 21, 19},  0.03, 0},  // swallowed whole, came back heavier

    // Mythic: so the story goes
    {"Atlas Crowe",       bully,    {12, 24}, {15, 25, 13, 22, 25, 24},  0.12, 0},  // put the sky down to fight
    {"Captain Varrick",   bully,    {14, 28}, {17, 23, 16, 19, 22, 21},  0.05, 0},  // boards you in the second
    {"Bosun Crake",       bully,    {16, 32}, {14, 24, 13, 21, 24, 25},     0, 0},  // one of them can swim
    {"Saint Osric",       balanced, { 8, 14}, {18, 18, 17, 23, 25, 22},     0, 0},  // turned the other cheek; it was a feint
    {"Grim Hollin",       bully,    {18, 36}, {13, 25, 13, 20, 21, 25},  0.08, 0},  // took the bridge's name, and the toll
    {"Jack Wisp",         slick,    { 8, 13}, {25, 14, 25, 21, 16, 13},  0.04, 0},  // follow him and you're in the swamp
    {"Thunor Vald",       bully,    {13, 27}, {16, 25, 14, 20, 23, 22},   0.1, 0},  // you see it, count, then hear it
    {"Minos Karvas",      bully,    {16, 34}, {17, 24, 14, 19, 24, 23},  0.07, 0},  // knows every corner. You don't
    {"Charon Pell",       balanced, { 9, 17}, {15, 19, 16, 25, 20, 22},     0, 0},  // two coins, and he rows you home
    {"Brick Lehm",        bully,    {20, 36}, {13, 23, 13, 25, 25, 25},  0.06, 0},  // clay, fired twice; feels nothing
    {"Master Kuon",       balanced, { 8, 12}, {21, 16, 24, 22, 20, 18},     0, 0},  // has been eighty for sixty years
    {"Timber Jack Hale",  bully,    {15, 30}, {14, 25, 13, 22, 22, 21},  0.11, 0},  // shouts before you fall
    {"Elias Thudder",     balanced, { 9, 18}, {18, 24, 17, 24, 25, 24},     0, 0},  // the sound was named after him

    // Not offered in the quick fight: three dummies, two who fill in
    {"Sandy Bagg",        bully,    {20, 40}, { 5,  5,  5,  7,  7,  7},     0, 1},  // hangs about
    {"Dusty Bagg",        slick,    {20, 40}, { 5,  5,  5,  7,  7,  7},     0, 1},  // his brother
    {"Duffel Bagg",       balanced, {20, 40}, { 7,  7,  7,  5,  5,  5},     0, 1},  // the clever one
    {"Milo Fennick",      slick,    { 9, 16}, {19, 11, 18, 17, 15, 12},     0, 0},  // stands in when somebody is late
    {"Gorm Stavnes",      bully,    {14, 24}, {12, 19, 11, 18, 18, 19},     0, 0},  // stands in the way
};

struct Looks {
    const char* name;
    int skin;  // 0 light to 5 dark
    HairStyle hair;
    HairColour hairColour;
    Face face;
    Gloves gloves;
    Cloth shorts, waistband;
    int striped;
    Cloth pattern;
    Cloth boots, laces, wraps;
    int flag;
};

//    name                skin hair             face       gloves        shorts   waist    striped     boots    laces    wraps   flag
static constexpr Looks looks[] = {
    // Thudders
    {"Moses Sunder",      4, afro,    jet,      brow,      redGloves,    black,   black,   0, white,   black,   black,   white,   0},
    {"Lucien Silk",       3, crop,    jet,      plain,     whiteGloves,  purple,  white,   1, white,   white,   purple,  white,   0},
    {"Abel Quill",        1, bald,    jet,      goatee,    navyGloves,   navy,    white,   0, white,   navy,    white,   white,   0},
    {"Ox Tarrant",        0, crop,    ginger,   beard,     maroonGloves, wine,    black,   0, black,   black,   wine,    black,   0},
    {"Jun Harukaze",      1, tail,    jet,      plain,     redGloves,    white,   red,     1, red,     white,   red,     red,     0},
    {"Rey Cordillo",      2, tousled, jet,      moustache, greenGloves,  white,   forest,  0, red,     white,   forest,  white,  21},
    {"Misha Grom",        0, flatTop, umber,    brow,      blackGloves,  red,     black,   1, yellow,  black,   red,     black,   0},
    {"Teddy Larkspur",    0, tousled, auburn,   plain,     blueGloves,   sky,     yellow,  1, yellow,  white,   sky,     white,   0},
    {"Tubs Farthing",     1, bald,    chestnut, moustache, goldGloves,   plum,    yellow,  0, yellow,  black,   yellow,  yellow,  0},
    {"Kit Ashdown",       4, crop,    jet,      plain,     orangeGloves, orange,  white,   0, white,   white,   orange,  white,   0},

    // Legends
    {"Old Tom Brackett",  0, crop,    silver,   moustache, brownGloves,  leather, brown,   0, brown,   brown,   white,   white,   0},
    {"Gentleman Pryce",   0, crop,    umber,    moustache, brownGloves,  white,   black,   0, black,   black,   white,   white,   0},
    {"Sailor Bodkin",     1, crop,    auburn,   beard,     brownGloves,  navy,    white,   1, white,   black,   white,   white,   0},
    {"Kid Lantern",       3, crop,    jet,      plain,     redGloves,    yellow,  black,   0, black,   black,   yellow,  white,   0},
    {"Battling Moss",     2, flatTop, ginger,   brow,      maroonGloves, forest,  black,   0, black,   brown,   white,   white,   0},
    {"Ezra Coalman",      4, bald,    jet,      beard,     blackGloves,  black,   grey,    0, grey,    black,   grey,    grey,    0},
    {"Young Perkin",      1, tousled, chestnut, plain,     brownGloves,  white,   blue,    0, blue,    black,   white,   white,   0},
    {"Fuse Ellery",       5, afro,    jet,      beard,     redGloves,    black,   red,     1, red,     black,   red,     red,     0},
    {"Solomon Rusk",      5, bald,    jet,      brow,      redGloves,    plum,    blue,    1, blue,    plum,    white,   white,   0},
    {"Duke Fontaine",     4, afro,    jet,      plain,     whiteGloves,  white,   red,     1, red,     white,   red,     white,   0},
    {"Sonny Applegate",   3, crop,    jet,      moustache, redGloves,    white,   navy,    0, navy,    white,   navy,    white,   0},
    {"Big Ned Fallow",    0, tousled, chestnut, beard,     brownGloves,  brown,   leather, 0, leather, brown,   white,   white,   0},
    {"Cinder Dowd",       1, tousled, ginger,   plain,     redGloves,    forest,  white,   1, white,   black,   white,   white,   0},
    {"Feather Boyle",     1, crop,    auburn,   plain,     whiteGloves,  white,   lime,    0, lime,    white,   lime,    white,   0},
    {"Walter Pemberly",   1, crop,    silver,   moustache, brownGloves,  grey,    black,   0, black,   black,   grey,    white,   0},
    {"Cannonball Higgs",  1, bald,    chestnut, moustache, blackGloves,  black,   red,     0, red,     black,   red,     white,   0},
    {"Rico Santelmo",     2, tail,    jet,      goatee,    goldGloves,   navy,    yellow,  1, yellow,  navy,    yellow,  white,   0},
    {"Barrel Hanlon",     0, crop,    ginger,   moustache, brownGloves,  forest,  leather, 0, leather, brown,   white,   white,   0},
    {"Jack Thursday",     1, crop,    chestnut, brow,      redGloves,    navy,    red,     0, red,     black,   red,     white,   0},
    {"Nino Calabria",     1, tousled, jet,      plain,     redGloves,    forest,  white,   1, white,   white,   forest,  white,   0},
    {"Otto Feinmann",     0, bald,    silver,   goatee,    blackGloves,  white,   black,   0, black,   black,   white,   white,   0},
    {"Lars Tveit",        0, crop,    silver,   beard,     navyGloves,   navy,    red,     0, red,     navy,    white,   white,   0},
    {"Papa Soumaro",      5, bald,    jet,      beard,     greenGloves,  forest,  yellow,  0, yellow,  forest,  yellow,  yellow, 23},
    {"Red Mulvane",       0, tousled, ginger,   brow,      redGloves,    red,     white,   0, white,   red,     white,   red,     0},
    {"Deacon Tull",       4, crop,    silver,   goatee,    blackGloves,  black,   white,   0, white,   black,   white,   white,   0},
    {"Cat Beaumont",      3, crop,    jet,      moustache, plumGloves,   black,   purple,  1, purple,  black,   purple,  black,   0},
    {"Stump Kowalik",     0, flatTop, chestnut, brow,      maroonGloves, wine,    white,   0, white,   black,   white,   white,   0},
    {"Hatchet Morro",     2, tail,    jet,      moustache, maroonGloves, rust,    black,   1, black,   black,   rust,    white,   0},
    {"Ike Winterbourne",  5, crop,    jet,      plain,     blueGloves,   sky,     white,   1, white,   white,   sky,     white,   0},
    {"Tiny Olufsen",      0, tousled, chestnut, beard,     brownGloves,  blue,    white,   0, white,   brown,   white,   white,   0},
    {"Dandy Marchetti",   1, tail,    umber,    moustache, lilacGloves,  purple,  white,   1, white,   white,   purple,  purple,  0},
    {"Kazuo Ishimori",    1, flatTop, jet,      plain,     redGloves,    white,   red,     0, red,     white,   red,     white,   0},
    {"Boris Zheltov",     0, crop,    umber,    brow,      redGloves,    red,     yellow,  1, yellow,  black,   yellow,  white,   0},
    {"Manolo Tierra",     2, tousled, jet,      moustache, brownGloves,  leather, white,   1, white,   brown,   white,   white,   0},
    {"Butcher Slocum",    1, bald,    auburn,   moustache, maroonGloves, white,   wine,    0, wine,    black,   white,   wine,    0},
    {"Eddy Swiftwater",   3, locks,   jet,      plain,     whiteGloves,  sky,     white,   0, white,   white,   sky,     white,   0},
    {"Pops Abernathy",    4, crop,    silver,   beard,     brownGloves,  grey,    white,   0, white,   black,   white,   white,   0},
    {"Joe Mudd",          1, crop,    chestnut, brow,      brownGloves,  brown,   black,   0, black,   brown,   white,   white,   0},
    {"Laszlo Harmat",     0, crop,    umber,    moustache, greenGloves,  white,   forest,  0, red,     white,   forest,  white,  22},
    {"Clarence Doyle",    1, tousled, auburn,   plain,     redGloves,    white,   forest,  1, forest,  white,   forest,  white,   0},
    {"Gus Vandermolen",   0, crop,    chestnut, beard,     orangeGloves, orange,  navy,    0, navy,    navy,    orange,  white,   0},
    {"Minnow Tate",       5, flatTop, jet,      plain,     blueGloves,   sky,     navy,    1, navy,    white,   sky,     white,   0},
    {"Hob Nayle",         1, crest,   ginger,   brow,      blackGloves,  black,   grey,    1, grey,    black,   white,   black,   0},
    {"Wilf Dunmore",      1, crop,    chestnut, moustache, brownGloves,  wine,    white,   0, white,   brown,   white,   white,   0},
    {"Toro Pachano",      2, bald,    jet,      goatee,    redGloves,    red,     black,   1, black,   black,   red,     red,     0},
    {"Frankie Loam",      1, tousled, umber,    plain,     oliveGloves,  olive,   brown,   0, brown,   brown,   olive,   white,   0},
    {"Angus Strath",      0, tousled, ginger,   beard,     navyGloves,   blue,    white,   0, white,   black,   white,   white,  18},
    {"Mose Whitlow",      5, crop,    silver,   goatee,    goldGloves,   wine,    yellow,  1, yellow,  wine,    yellow,  white,   0},
    {"Kettle Haddon",     0, bald,    ginger,   beard,     redGloves,    grey,    red,     0, red,     black,   red,     white,   0},
    {"Jimmy Twelvetrees", 3, crop,    jet,      plain,     greenGloves,  forest,  brown,   1, brown,   brown,   white,   white,   0},

    // Modern
    {"Marcus Tolliver",   4, crop,    jet,      goatee,    blackGloves,  black,   yellow,  1, yellow,  black,   yellow,  black,   0},
    {"K. Drummond",       5, flatTop, jet,      beard,     redGloves,    black,   red,     1, red,     black,   red,     red,     0},
    {"Ze Neblina",        3, locks,   jet,      plain,     goldGloves,   forest,  yellow,  1, yellow,  white,   yellow,  yellow,  0},
    {"O. Lindqvist",      0, tail,    silver,   plain,     blueGloves,   blue,    yellow,  0, yellow,  white,   blue,    white,   0},
    {"Bashir Kandar",     3, crop,    jet,      beard,     whiteGloves,  white,   black,   1, black,   white,   black,   black,   0},
    {"T.J. Rowan",        1, tousled, auburn,   plain,     greenGloves,  lime,    white,   0, white,   white,   lime,    white,   0},
    {"Goran Hrast",       1, bald,    umber,    beard,     brownGloves,  pine,    black,   0, black,   black,   pine,    black,   0},
    {"Liam Corriveau",    1, crop,    chestnut, beard,     navyGloves,   navy,    white,   1, white,   white,   navy,    white,   0},
    {"Dex Amaro",         4, crest,   dyed,     goatee,    pinkGloves,   purple,  lime,    1, lime,    white,   purple,  lime,    0},
    {"Pavel Sokolik",     0, crop,    umber,    plain,     redGloves,    white,   red,     0, red,     white,   red,     white,   0},
    {"Truck Adeyo",       5, bald,    jet,      brow,      greenGloves,  white,   forest,  1, forest,  forest,  white,   white,   0},
    {"Hamza Tazi",        2, afro,    jet,      goatee,    redGloves,    red,     forest,  0, forest,  white,   red,     white,   0},
    {"Mikhail Dubrov",    0, flatTop, umber,    brow,      blackGloves,  grey,    black,   1, black,   black,   grey,    black,   0},
    {"Santi Olmedo",      2, tousled, jet,      moustache, goldGloves,   wine,    yellow,  1, yellow,  wine,    yellow,  white,   0},
    {"Rolf Baumgart",     0, crop,    chestnut, goatee,    blackGloves,  black,   yellow,  0, yellow,  black,   yellow,  white,   0},
    {"Bao Chenlong",      1, crop,    jet,      plain,     redGloves,    red,     yellow,  1, yellow,  red,     yellow,  red,     0},
    {"Diesel Hargrove",   1, crest,   umber,    beard,     orangeGloves, black,   orange,  1, orange,  black,   orange,  black,   0},
    {"Y. Tsukino",        1, locks,   jet,      plain,     whiteGloves,  navy,    white,   0, white,   white,   navy,    white,   0},
    {"Jalen Frost",       5, flatTop, dyed,     plain,     blueGloves,   white,   sky,     1, sky,     white,   sky,     white,   0},
    {"Bram Oskel",        0, bald,    jet,      moustache, greenGloves,  black,   black,   1, yellow,  black,   yellow,  white,   0},
    {"Viktor Zlat",       0, crop,    dyed,     goatee,    goldGloves,   yellow,  black,   1, black,   black,   yellow,  yellow,  0},
    {"Nate Obuya",        5, crop,    jet,      plain,     orangeGloves, red,     white,   1, white,   white,   red,     white,   0},
    {"Rory Blaze",        0, crest,   ginger,   plain,     orangeGloves, orange,  red,     1, red,     black,   orange,  red,     0},
    {"Emre Karadag",      2, crop,    jet,      beard,     blackGloves,  white,   red,     0, red,     white,   red,     white,   0},
    {"Tavita Lealo",      3, afro,    jet,      brow,      maroonGloves, blue,    white,   1, white,   blue,    white,   white,   0},
    {"Luca Brandini",     1, tail,    chestnut, goatee,    whiteGloves,  white,   forest,  1, red,     white,   forest,  white,   0},
    {"Chunk Wendt",       1, tousled, chestnut, beard,     blueGloves,   sky,     grey,    0, grey,    black,   sky,     white,   0},
    {"Paco Navaja",       2, tail,    jet,      moustache, redGloves,    rust,    black,   1, black,   black,   rust,    red,     0},
    {"Jomo Tarnby",       5, locks,   jet,      goatee,    oliveGloves,  olive,   black,   1, black,   black,   olive,   blue,    0},
    {"Ilya Severin",      0, crop,    silver,   plain,     navyGloves,   navy,    sky,     0, sky,     white,   navy,    white,   0},
    {"Deshawn Cutter",    4, crest,   jet,      goatee,    maroonGloves, black,   white,   1, white,   black,   white,   black,   0},
    {"Arjun Rathi",       3, crop,    jet,      moustache, orangeGloves, orange,  forest,  1, white,   white,   orange,  white,   0},
    {"Bjarne Hauk",       0, tail,    ginger,   beard,     brownGloves,  wine,    white,   0, white,   brown,   white,   white,   0},
    {"Ewan Wraith",       0, tousled, jet,      plain,     blackGloves,  grey,    white,   0, white,   black,   grey,    white,   0},
    {"Mato Kamen",        1, bald,    jet,      brow,      oliveGloves,  grey,    black,   1, black,   black,   grey,    grey,    0},
    {"Kenji Asagiri",     1, tousled, jet,      goatee,    lilacGloves,  plum,    white,   0, white,   white,   plum,    white,   0},
    {"R. Esquerra",       2, crop,    umber,    beard,     redGloves,    wine,    navy,    1, navy,    navy,    wine,    white,   0},
    {"Moose Tremaine",    0, tousled, auburn,   beard,     maroonGloves, brown,   red,     1, red,     brown,   red,     white,   0},
    {"Danny Vesper",      3, flatTop, jet,      plain,     plumGloves,   plum,    yellow,  1, yellow,  black,   yellow,  white,   0},
    {"Noor Farzan",       2, locks,   jet,      beard,     goldGloves,   white,   yellow,  0, yellow,  white,   yellow,  white,   0},
    {"Jonah Pike",        1, crop,    chestnut, brow,      blueGloves,   navy,    lime,    1, lime,    navy,    lime,    white,   0},

    // Mythic
    {"Atlas Crowe",       4, bald,    silver,   beard,     goldGloves,   white,   yellow,  0, yellow,  yellow,  white,   white,   0},
    {"Captain Varrick",   1, locks,   jet,      beard,     blackGloves,  black,   red,     0, red,     black,   red,     black,  27},
    {"Bosun Crake",       3, bald,    jet,      moustache, blackGloves,  black,   white,   0, white,   black,   white,   black,  27},
    {"Saint Osric",       0, tousled, silver,   beard,     whiteGloves,  white,   yellow,  0, yellow,  white,   yellow,  white,   0},
    {"Grim Hollin",       0, crest,   jet,      brow,      oliveGloves,  pine,    black,   0, black,   black,   pine,    black,   0},
    {"Jack Wisp",         0, tousled, dyed,     plain,     lilacGloves,  lime,    white,   1, white,   white,   lime,    lime,    0},
    {"Thunor Vald",       0, locks,   ginger,   beard,     redGloves,    sky,     red,     1, red,     brown,   red,     red,     0},
    {"Minos Karvas",      2, afro,    umber,    brow,      brownGloves,  leather, black,   0, black,   brown,   black,   white,   0},
    {"Charon Pell",       0, locks,   silver,   goatee,    blackGloves,  black,   grey,    0, grey,    black,   grey,    grey,    0},
    {"Brick Lehm",        2, bald,    jet,      plain,     brownGloves,  brown,   leather, 0, leather, brown,   leather, brown,   0},
    {"Master Kuon",       1, tail,    silver,   goatee,    orangeGloves, rust,    white,   0, white,   white,   rust,    white,   0},
    {"Timber Jack Hale",  0, tousled, auburn,   beard,     maroonGloves, red,     black,   1, black,   brown,   black,   white,   0},
    {"Elias Thudder",     4, crop,    silver,   moustache, redGloves,    white,   red,     1, red,     black,   red,     white,   0},

    // Others
    {"Sandy Bagg",        0, bald,    jet,      plain,     redGloves,    white,   purple,  0, purple,  purple,  purple,  white,   0},
    {"Dusty Bagg",        1, crop,    chestnut, brow,      blueGloves,   sky,     purple,  0, purple,  purple,  purple,  sky,     0},
    {"Duffel Bagg",       2, flatTop, ginger,   moustache, goldGloves,   blue,    purple,  0, purple,  purple,  purple,  blue,    0},
    {"Milo Fennick",      1, crop,    chestnut, plain,     blueGloves,   blue,    white,   0, white,   white,   blue,    white,   0},
    {"Gorm Stavnes",      0, flatTop, silver,   beard,     blackGloves,  grey,    white,   0, white,   black,   white,   white,   0},
};
// clang-format on

constexpr bool sameOrder() {
    for (std::size_t i = 0; i < std::size(boxers); ++i) {
        if (std::string_view(boxers[i].name) != looks[i].name) return false;
    }
    return true;
}
static_assert(std::size(boxers) == 119 && std::size(looks) == 119 && sameOrder());

static FighterRef makeBoxer(int i) {
    const Boxer& boxer = boxers[i];
    const double iq = chance.between(boxer.iq.lowest, boxer.iq.highest);
    const FighterRef fighter = newFighter(boxer.name, iq, boxer.skill, i < 10 ? i : 1);
    fighter->boxingStyle = boxer.style;
    fighter->height = boxer.height;
    fighter->fat = boxer.fat;

    const Looks& look = looks[i];
    fighter->skinCol = look.skin;
    fighter->hairStyle = look.hair;
    fighter->hairCol = look.hairColour;
    fighter->faceStyle = look.face;
    fighter->glovesCol = look.gloves;
    fighter->shortsCol = look.shorts;
    fighter->waistbandCol = look.waistband;
    fighter->patternStyle = look.striped;
    fighter->patternCol = look.pattern;
    fighter->bootsCol = look.boots;
    fighter->lacesCol = look.laces;
    fighter->wrapsCol = look.wraps;
    fighter->flagStyle = look.flag;
    return fighter;
}

std::vector<FighterRef> quickFightRoster() {
    std::vector<FighterRef> roster;
    for (int i = 0; i < int(std::size(boxers)); ++i) roster.push_back(makeBoxer(i));
    for (int i : {0, 17}) roster[i]->earlyKO = true;
    for (int i : {17, 18}) roster[i]->hotHeadedScore = 7;
    return roster;
}

bool isNamedAs(const Fighter& fighter, int place) {
    return place < int(cast.existingFighter.size()) &&
           fighter.nameID == cast.existingFighter[place]->nameID;
}

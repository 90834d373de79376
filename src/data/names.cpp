/*
 * Makes up a fighter's name by drawing one piece from each of three fixed lists, and returns with
 * the text the numbers of the clips that speak it. A piece's clip number is its index plus the
 * length of the lists before it: first names take 0 to 199, first halves 200 to 299, second halves
 * 300 to 399. So the order of the lists is bound to the recordings, and a piece put in the middle
 * would shift the clips of those after it.
 */
#include "data/names.h"

#include "engine/random.h"

// clang-format off
static constexpr const char* firstNames[] = {
    "Abebe",    "Adnan",    "Aldo",     "Alfie",    "Alonso",   "Amadou",   "Amos",     "Anatoly",
    "Anders",   "Andrej",   "Angus",    "Aram",     "Archie",   "Arjun",    "Arlo",     "Arne",
    "Bao",      "Barney",   "Basil",    "Bastien",  "Bayu",     "Bjorn",    "Blaise",   "Bogdan",
    "Boris",    "Bruno",    "Byron",    "Caetano",  "Carmine",  "Cedric",   "Cem",      "Chidi",
    "Ciro",     "Clem",     "Clyde",    "Cormac",   "Curtis",   "Dario",    "Darius",   "Dev",
    "Dexter",   "Didier",   "Dieter",   "Dragan",   "Duncan",   "Eamon",    "Earl",     "Edgar",
    "Efrain",   "Egon",     "Emile",    "Emilio",   "Emre",     "Enzo",     "Ettore",   "Ewan",
    "Farid",    "Femi",     "Fergus",   "Filip",    "Finlay",   "Florian",  "Gareth",   "Gaspar",
    "Gaston",   "Goran",    "Grigori",  "Guido",    "Gunnar",   "Gus",      "Hakan",    "Hannes",
    "Haruki",   "Harvey",   "Hector",   "Henrik",   "Hernan",   "Holger",   "Hugh",     "Idris",
    "Igor",     "Ilias",    "Ingmar",   "Isamu",    "Jabari",   "Jamal",    "Jasper",   "Jens",
    "Jethro",   "Jin",      "Joon",     "Joost",    "Jules",    "Kai",      "Karim",    "Kasper",
    "Kazimir",  "Keoni",    "Kiran",    "Knut",     "Kofi",     "Kwame",    "Lamine",   "Lazaro",
    "Leandro",  "Leif",     "Levan",    "Lloyd",    "Lorcan",   "Lothar",   "Lucien",   "Mandla",
    "Marek",    "Massimo",  "Mateo",    "Mikkel",   "Milan",    "Milo",     "Minh",     "Miroslav",
    "Morgan",   "Murat",    "Musa",     "Nabil",    "Ned",      "Nestor",   "Niall",    "Niels",
    "Nikos",    "Nino",     "Noboru",   "Nuno",     "Obinna",   "Octavio",  "Oleg",     "Olivier",
    "Omid",     "Orson",    "Otis",     "Ousmane",  "Pascal",   "Pavel",    "Percy",    "Quincy",
    "Radek",    "Ragnar",   "Ramiro",   "Rashid",   "Ravi",     "Remy",     "Renzo",    "Reza",
    "Rhys",     "Rogelio",  "Roscoe",   "Rufus",    "Ruslan",   "Ryo",      "Samir",    "Sander",
    "Sandro",   "Sekou",    "Selim",    "Silas",    "Silvio",   "Sione",    "Sipho",    "Somchai",
    "Stavros",  "Sven",     "Tadeo",    "Takumi",   "Tama",     "Tane",     "Taras",    "Tariq",
    "Tendai",   "Thabo",    "Thierry",  "Tigran",   "Tobias",   "Tullio",   "Uche",     "Ugo",
    "Uwe",      "Vadim",    "Vicente",  "Vikram",   "Vito",     "Wale",     "Wallace",  "Wei",
    "Wendell",  "Willem",   "Yannick",  "Yegor",    "Yuri",     "Yusuf",    "Yves",     "Zoran",
};
// Each first half ends and each second half begins so that the two can be spoken as one.
static constexpr const char* surnameBegins[] = {
    "Abe",  "Ade",  "Ama",  "Ara",  "Bal",  "Bar",  "Be",   "Bel",  "Ber",  "Bol",
    "Bran", "Brun", "Cal",  "Cor",  "Da",   "Dal",  "Dar",  "De",   "Del",  "Dor",
    "Dun",  "El",   "Fal",  "Fer",  "Fin",  "Gal",  "Gel",  "Go",   "Gor",  "Gran",
    "Ha",   "Hal",  "Har",  "Hen",  "Hul",  "Jan",  "Jor",  "Ka",   "Kal",  "Kar",
    "Kel",  "Ki",   "Ko",   "Kol",  "Ku",   "La",   "Lan",  "Lar",  "Lin",  "Lo",
    "Lor",  "Ma",   "Mal",  "Mar",  "Mi",   "Mir",  "Mo",   "Mor",  "Mul",  "Mun",
    "Ne",   "Nol",  "Oko",  "Ol",   "Ola",  "Pal",  "Pan",  "Per",  "Pol",  "Ra",
    "Ran",  "Ren",  "Ro",   "Rol",  "Sa",   "San",  "Sar",  "Sel",  "Sil",  "Sol",
    "Sten", "Ta",   "Tal",  "Tam",  "Tar",  "Tel",  "To",   "Tor",  "Va",   "Val",
    "Ver",  "Vi",   "Vol",  "Wel",  "Wen",  "Wil",  "Ya",   "Za",   "Zan",  "Zel",
};
// Lower case, since these are joined straight to a first half without a space. "bango" is clip
// 300, "chenko" at index 9 is clip 309 and "zini" at the end is clip 399. To swap a piece, keep
// its place and change its clip with it; to add one, the count below, the bounds of the draw and
// the offsets have to follow.
static constexpr const char* surnameEnds[] = {
    "bango",  "beck",   "beke",   "bello",  "berg",   "bourne", "burg",   "bury",   "cetti",
    "chenko", "chuk",   "combe",  "croft",  "dale",   "dele",   "dian",   "dini",   "doni",
    "dorf",   "dov",    "feld",   "field",  "ford",   "gaard",  "gawa",   "hagen",  "ham",
    "heim",   "hira",   "holm",   "hurst",  "kawa",   "kaya",   "kin",    "konde",  "koski",
    "kov",    "lainen", "lambo",  "lani",   "lenko",  "liano",  "loa",    "lund",   "maki",
    "mako",   "mani",   "mark",   "mendi",  "mirov",  "mond",   "more",   "mori",   "moto",
    "mura",   "naga",   "nath",   "nelli",  "netti",  "niemi",  "nik",    "novic",  "quist",
    "saari",  "saki",   "santi",  "sanya",  "shaw",   "shima",  "ski",    "stead",  "stein",
    "stock",  "ston",   "strand", "strom",  "tani",   "telli",  "thorpe", "ton",    "toni",
    "tov",    "vale",   "vano",   "vanov",  "varo",   "vedo",   "veld",   "vik",    "vili",
    "wale",   "wick",   "wood",   "worth",  "zade",   "zak",    "zano",   "zetti",  "zin",
    "zini",
};
// clang-format on
static_assert(std::size(firstNames) == 200 && std::size(surnameBegins) == 100 &&
              std::size(surnameEnds) == 100);

// The clips are numbered through the three lists.
RandomName randomName() {
    // Each bound is the last index of its list, one less than the count asserted above. The three
    // draws don't depend on each other, which allows 200 * 100 * 100 = 2,000,000 names. Nothing
    // remembers earlier results, so two calls can give the same name, and a caller who needs
    // different ones must compare them himself.
    const int first = chance.upTo(199), begin = chance.upTo(99), end = chance.upTo(99);
    // The first piece is made a std::string because two plain character pointers can't be added;
    // from there on each + appends. Draws of 6, 10 and 4 give "Amos Branberg" with the clips 6,
    // 210 and 304. The values fill RandomName by position, so they must keep the order of its
    // members.
    return {std::string(firstNames[first]) + " " + surnameBegins[begin] + surnameEnds[end], first,
            200 + begin, 300 + end};
}

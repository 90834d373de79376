/*
 * Reads, writes, counts and capitalises signs of UTF-8 text. Counting and cutting both step
 * through nextSign, so they agree on what one sign is, even in broken bytes.
 */
#include "engine/utf8.h"

char32_t nextSign(std::string_view text, std::size_t& at) {
    // Past the end this gives 0, which continues no sign, so a sign cut off by the end becomes
    // U+FFFD.
    const auto byte = [&](std::size_t i) { return i < text.size() ? text[i] & 0xffu : 0u; };
    const unsigned first = byte(at++);
    if (first < 0x80) return first;
    const int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : 1;
    // The lead byte keeps 5, 4 or 3 bits for 1, 2 or 3 further bytes.
    char32_t sign = first & (0x3fu >> more);
    for (int i = 0; i < more; ++i) {
        // The byte that doesn't fit stays unread and begins the next sign. The first byte is used
        // up by then, so loops over a text still end.
        if ((byte(at) & 0xc0) != 0x80 || first < 0xc2 || first > 0xf4) return 0xfffd;
        sign = sign << 6 | (byte(at++) & 0x3f);
    }
    return sign;
}

void appendSign(std::string& text, char32_t sign) {
    if (sign < 0x80) {
        text += char(sign);
        return;
    }
    const int more = sign < 0x800 ? 1 : sign < 0x10000 ? 2 : 3;
    constexpr int leads[] = {0, 0xc0, 0xe0, 0xf0};
    text += char(leads[more] | int(sign >> (6 * more)));
    for (int i = more - 1; i >= 0; --i) text += char(0x80 | (int(sign >> (6 * i)) & 0x3f));
}

char32_t capital(char32_t sign, bool turkish) {
    const auto in = [sign](char32_t first, char32_t last) { return sign >= first && sign <= last; };
    if (sign == U'i' && turkish) return U'İ';
    if (sign == U'ı') return U'I';
    if (sign == U'ß') return U'ẞ';
    if (sign == U'ÿ') return U'Ÿ';
    if (in(U'a', U'z') || (in(U'à', U'þ') && sign != U'÷') || in(U'а', U'я')) return sign - 32;
    if (in(U'ѐ', U'џ')) return sign - 80;
    // Capitals and small letters in turn: first capitals with even numbers, then with odd ones.
    if (in(U'ā', U'ķ') || in(U'ŋ', U'ŷ') || in(U'Ѡ', U'ҁ') || in(U'Ґ', U'ҿ') || in(U'Ӑ', U'ԯ'))
        return sign & ~1u;
    // Here capitals are odd: 0x13a gives 0x139, and 0x139 stays.
    if (in(U'ĺ', U'ň') || in(U'ź', U'ž')) return (sign - 1) | 1;
    return sign;
}

int signCount(std::string_view text) {
    int count = 0;
    for (std::size_t at = 0; at < text.size(); ++count) nextSign(text, at);
    return count;
}

std::string_view signsOf(std::string_view text, int first, int count) {
    std::size_t begin = 0;
    while (first-- > 0 && begin < text.size()) nextSign(text, begin);
    std::size_t end = begin;
    while (count-- > 0 && end < text.size()) nextSign(text, end);
    return text.substr(begin, end - begin);
}

std::string nameFromFile(std::string_view text) {
    std::string name(signsOf(text, 0, 32));
    // Bytes of longer signs are negative where char is signed, so they must be let through.
    std::erase_if(name, [](char c) { return c >= 0 && c < ' '; });
    return name;
}

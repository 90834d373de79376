/*
 * Entries lie in a fixed array inside the object, and count tells how many of them, from the
 * front, are in use. Whatever lies behind count is left over from before and gets overwritten by
 * later additions, so shrinking the list destroys no entry. Indexes aren't checked: front(),
 * back(), erase() and the operators need an entry that is there.
 */
#pragma once
// A list that needs no heap, for what is made up anew in every frame.

#include <algorithm>
#include <array>
#include <initializer_list>

// Up to `room` entries. What doesn't fit is dropped.
template <class Entry, int room>
class ShortList {
public:
    constexpr ShortList() = default;
    constexpr ShortList(std::initializer_list<Entry> given) {
        for (const Entry& entry : given) push_back(entry);
    }

    constexpr int size() const { return count; }
    constexpr bool empty() const { return count == 0; }
    constexpr bool full() const { return count == room; }

    constexpr Entry& operator[](int index) { return entries[index]; }
    constexpr const Entry& operator[](int index) const { return entries[index]; }
    constexpr Entry& front() { return entries[0]; }
    constexpr const Entry& front() const { return entries[0]; }
    constexpr Entry& back() { return entries[count - 1]; }
    constexpr const Entry& back() const { return entries[count - 1]; }
    constexpr Entry* begin() { return entries.data(); }
    constexpr Entry* end() { return entries.data() + count; }
    constexpr const Entry* begin() const { return entries.data(); }
    constexpr const Entry* end() const { return entries.data() + count; }

    constexpr void push_back(const Entry& entry) {
        if (!full()) entries[count++] = entry;
    }
    // The index may be 0 to size(). In a full list the last entry falls out: 9 put at 1 into {1,
    // 2, 3} with room for 3 gives {1, 9, 2}. The entry comes by value, as the shift could
    // overwrite one taken from this list.
    constexpr void insert(int index, Entry entry) {
        if (index >= room) return;
        if (!full()) ++count;
        std::move_backward(begin() + index, end() - 1, end());
        entries[index] = entry;
    }
    constexpr void erase(int index) {
        std::move(begin() + index + 1, end(), begin() + index);
        --count;
    }
    // For a history: when it is full, the oldest entry makes room.
    constexpr void remember(const Entry& entry) {
        if (full()) erase(0);
        push_back(entry);
    }
    // The parameter hides the array of the same name. The clamp means that the list can't grow
    // here.
    constexpr void keepFirst(int entries) { count = std::clamp(entries, 0, count); }
    constexpr void clear() { count = 0; }

    constexpr bool operator==(const ShortList& other) const {
        return std::equal(begin(), end(), other.begin(), other.end());
    }

private:
    std::array<Entry, room> entries{};
    int count = 0;
};

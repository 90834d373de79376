/*
 * Makes numbers by xorshift from one 32-bit state. Each draw moves the state on, so a call added
 * or left out changes what the later ones return.
 */
#pragma once
// Chance that repeats: the same seed draws the same picture on every machine.

#include <cstdint>
#include <iterator>

class Dice {
public:
    explicit Dice(std::uint32_t seed) : state(seed * 2654435761u + 12345u) {}

    int below(int n) { return int(next() % std::uint32_t(n)); }
    int range(int low, int high) { return low + below(high - low + 1); }  // both included
    // 24 bits give 0 up to just below 1, so chance(0) is never true and chance(1) always is.
    double unit() { return (next() >> 8) / double(1 << 24); }
    double real(double low, double high) { return low + (high - low) * unit(); }
    bool chance(double share) { return unit() < share; }
    template <class Table>
    const auto& of(const Table& table) {
        return std::begin(table)[below(int(std::size(table)))];
    }

private:
    std::uint32_t next() {
        state ^= state << 13;
        state ^= state >> 17;
        return state ^= state << 5;
    }
    std::uint32_t state;
};

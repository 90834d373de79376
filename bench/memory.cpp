// Counts how often the program asks for memory.

#include <cstdlib>
#include <new>

// Replaces the global operator new and delete by malloc and free and counts the requests, so that
// world.cpp can compare the number before and after.
long requests = 0;

void* operator new(std::size_t size, const std::nothrow_t&) noexcept {
    ++requests;
    return std::malloc(size);
}
void* operator new(std::size_t size) {
    if (void* memory = operator new(size, std::nothrow)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

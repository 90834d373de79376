#pragma once
// All cores draw.

#include <atomic>
#include <thread>
#include <vector>

// Calls job(0) to job(count - 1), in any order and side by side.
template <typename Job>
void inParallel(std::size_t count, Job job) {
    std::atomic<std::size_t> next = 0;
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
        workers.emplace_back([&] {
            for (std::size_t i; (i = next++) < count;) job(i);
        });
}

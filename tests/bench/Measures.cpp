/*
 * Reads processor time, peak memory and a wall clock without the waits for a processor, and prints
 * figures one to a line. The start of that clock is set back by the processor time already used,
 * so work done before this code was loaded still counts.
 */
#include "Measures.h"

#include <fmt/format.h>
#include <sys/resource.h>

#include <chrono>
#include <ctime>
#include <fstream>

namespace bwk::Measures {
namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

Milliseconds timeInLine() {
    std::int64_t running = 0;
    std::int64_t waiting = 0;
    // The second number is the nanoseconds spent waiting to run; if the file cannot be opened,
    // both stay 0 and nothing is subtracted.
    std::ifstream("/proc/self/schedstat") >> running >> waiting;
    return std::chrono::nanoseconds(waiting);
}

Milliseconds unhinderedClock() {
    return std::chrono::steady_clock::now().time_since_epoch() - timeInLine();
}

/// Loading the libraries comes before this is set, and counts too.
const Milliseconds programStart = unhinderedClock() - Milliseconds(cpuMilliseconds());

} // namespace

double cpuMilliseconds() {
    return 1000.0 * static_cast<double>(std::clock()) / CLOCKS_PER_SEC;
}

double unhinderedMilliseconds() {
    return (unhinderedClock() - programStart).count();
}

double peakMegabytes() {
    rusage usage{};
    ::getrusage(RUSAGE_SELF, &usage);
    // Linux gives this value in kilobytes.
    return static_cast<double>(usage.ru_maxrss) / 1024;
}

void print(std::string_view name, double value, std::string_view unit) {
    // Two decimals are kept below 10: 3.14159 prints as 3.14, but 16.7 as 17.
    fmt::print("{} {:.{}f} {}\n", name, value, value < 10 ? 2 : 0, unit);
    std::fflush(stdout);
}

} // namespace bwk::Measures

#pragma once

#include "engine/core/Event.h"

#include <string>
#include <string_view>

namespace bwk {

enum class LogSeverity { Info, Warning, Error };

/// The program's log, which everything else writes into. Warnings and errors also go to the terminal, and so does the
/// rest when `BRINDLEWICK_VERBOSE` is set.
namespace Log {

void write(LogSeverity severity, std::string_view message);
void info(std::string_view message);
void warning(std::string_view message);
void error(std::string_view message);

/// Raised for every line written.
Event<LogSeverity, const std::string&>& onMessage();

} // namespace Log
} // namespace bwk

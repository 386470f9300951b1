/*
 * Filters log messages and passes them to listeners, the engine's log and an optional file. The
 * public methods for the levels each hand their own mask and switch to `log`, which raises the
 * event first, then drops messages whose channels miss the mask, and only then builds the line.
 * The masks and the file switch are shared by all loggers, while the switches for the levels
 * belong to one logger. The first line written to the file moves the older files up by one number.
 */
#include "foundation/Logger.h"

#include "engine/core/Log.h"
#include "engine/system/Files.h"

#include <fmt/format.h>

#include <array>

namespace bwk {
namespace {

constexpr int LOG_HISTORY_SIZE = 10;

/// By bit, from the lowest.
constexpr std::array CHANNEL_NAMES{"SpareA", "Default", "SpareB", "Services", "Webservice", "PoorDebugger", "SpareC",
                                   "SpareD", "SpareE",  "SpareF", "SpareG",   "SpareH",     "Balancing",    "SpareI"};

// Set once the files have been rotated, so that later lines are appended to the same "log0.txt".
bool logFilesInitialized = false;

// Names the set bits: 10 is 2 + 8 and gives "Default, Services". A set with a bit beyond the table
// is shown as a number instead, so `All` has to be tested before that.
std::string channelText(Logger::User channels) {
    if (channels == Logger::User::All)
        return "All";
    const auto bits = static_cast<std::uint32_t>(channels);
    if (bits >> CHANNEL_NAMES.size() != 0)
        return std::to_string(bits);

    std::vector<const char*> names;
    for (std::size_t bit = 0; bit < CHANNEL_NAMES.size(); ++bit)
        if (bits >> bit & 1)
            names.push_back(CHANNEL_NAMES[bit]);
    return fmt::to_string(fmt::join(names, ", "));
}

LogSeverity severityOf(Logger::MessageType level) {
    switch (level) {
        case Logger::MessageType::Warning: return LogSeverity::Warning;
        case Logger::MessageType::Error:
        case Logger::MessageType::Fatal: return LogSeverity::Error;
        default: return LogSeverity::Info;
    }
}

std::string logFilePath(int age) {
    return fmt::format("{}/log{}.txt", Files::dataFolder(), age);
}

// Goes from the oldest file down, copying 8 to 9 before 7 to 8; the other way round, each copy
// would overwrite a file that has not been moved yet. "log0.txt" is then removed, because new
// lines are appended to it.
void rotateLogFiles() {
    for (int age = LOG_HISTORY_SIZE - 1; age > 0; --age)
        if (const auto younger = Files::read(logFilePath(age - 1)))
            Files::write(logFilePath(age), *younger);
    Files::remove(logFilePath(0));
}

void appendToLogFile(const std::string& line) {
    if (!logFilesInitialized) {
        rotateLogFiles();
        logFilesInitialized = true;
    }
    Files::append(logFilePath(0), line + '\n');
}

} // namespace

void Logger::Debug(User channels, std::string_view message) const {
    log(MessageType::Debug, outputUserMaskDebug, IsDebugEnabled, channels, message);
}

void Logger::Info(User channels, std::string_view message) const {
    log(MessageType::Info, outputUserMaskInfo, IsInfoEnabled, channels, message);
}

void Logger::Warn(User channels, std::string_view message) const {
    log(MessageType::Warning, outputUserMaskWarning, IsWarnEnabled, channels, message);
}

void Logger::Error(User channels, std::string_view message) const {
    log(MessageType::Error, outputUserMaskError, IsErrorEnabled, channels, message);
}

void Logger::Fatal(User channels, std::string_view message) const {
    log(MessageType::Fatal, outputUserMaskFatal, IsFatalEnabled, channels, message);
}

// The masks also guard the file, so it falls silent too, but `OnNewLogMessage` still fires.
void Logger::DisableDebugOutput() {
    outputUserMaskDebug = outputUserMaskInfo = outputUserMaskWarning = User::None;
    outputUserMaskError = outputUserMaskFatal = User::None;
}

void Logger::Reset() {
    outputUserMaskDebug = User::None;
    outputUserMaskInfo = outputUserMaskWarning = outputUserMaskError = outputUserMaskFatal = User::All;
    enableLogFile = false;
    logFilesInitialized = false;
}

// Created on first use, so a logger can be called even while other statics are still being
// initialized.
Event<Logger::User, Logger::MessageType, std::string_view, std::string_view>& Logger::OnNewLogMessage() {
    static Event<User, MessageType, std::string_view, std::string_view> event;
    return event;
}

void Logger::log(MessageType level, User mask, bool enabled, User channels, std::string_view message) const {
    OnNewLogMessage()(channels, level, name, message);
    // One shared channel is enough to pass.
    if ((channels & mask) == User::None)
        return;

    const std::string line = fmt::format("[{}]({}): {}", name, channelText(channels), message);
    if (enabled)
        Log::write(severityOf(level), line);
    if (enableLogFile)
        appendToLogFile(line);
}

} // namespace bwk

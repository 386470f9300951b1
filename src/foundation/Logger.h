#pragma once

#include "engine/core/Event.h"

#include <cstdint>
#include <string_view>

namespace bwk {

/// Writes one class's messages to the log as "[class](channel): message".
///
/// A logger is a constant, so it is safe at file scope: `constexpr Logger logger{"bwk::Company"};`
class Logger {
public:
    enum class MessageType { Info, Warning, Error, Fatal, Debug };

    /// The channels that a message travels on, as a set of flags.
    enum class User : std::uint32_t {
        None = 0,
        SpareA = 1,
        Default = 2,
        SpareB = 4,
        Services = 8,
        Webservice = 16,
        PoorDebugger = 32,
        SpareC = 64,
        SpareD = 128,
        SpareE = 256,
        SpareF = 512,
        SpareG = 1024,
        SpareH = 2048,
        Balancing = 4096,
        SpareI = 8192,
        All = 0xFFFFFFFF,
    };

    /// `qualifiedClassName` is a literal; it is not copied.
    constexpr explicit Logger(const char* qualifiedClassName) : name(qualifiedClassName) {}

    // Log on any set of channels.
    void Debug(User channels, std::string_view message) const;
    void Info(User channels, std::string_view message) const;
    void Warn(User channels, std::string_view message) const;
    void Error(User channels, std::string_view message) const;
    void Fatal(User channels, std::string_view message) const;

    // Log on one of the channels that the game uses.
    void InfoDefault(std::string_view message) const { Info(User::Default, message); }
    void InfoServices(std::string_view message) const { Info(User::Services, message); }
    void InfoBalancing(std::string_view message) const { Info(User::Balancing, message); }
    void WarnDefault(std::string_view message) const { Warn(User::Default, message); }
    void WarnServices(std::string_view message) const { Warn(User::Services, message); }
    void WarnBalancing(std::string_view message) const { Warn(User::Balancing, message); }
    void ErrorDefault(std::string_view message) const { Error(User::Default, message); }
    void ErrorServices(std::string_view message) const { Error(User::Services, message); }
    void ErrorBalancing(std::string_view message) const { Error(User::Balancing, message); }

    // Log on a channel that is still free for a new use.
    void InfoSpareA(std::string_view message) const { Info(User::SpareA, message); }
    void InfoSpareB(std::string_view message) const { Info(User::SpareB, message); }
    void InfoSpareC(std::string_view message) const { Info(User::SpareC, message); }
    void InfoSpareD(std::string_view message) const { Info(User::SpareD, message); }
    void InfoSpareF(std::string_view message) const { Info(User::SpareF, message); }
    void InfoSpareG(std::string_view message) const { Info(User::SpareG, message); }
    void InfoSpareH(std::string_view message) const { Info(User::SpareH, message); }
    void WarnSpareF(std::string_view message) const { Warn(User::SpareF, message); }
    void WarnSpareG(std::string_view message) const { Warn(User::SpareG, message); }
    void WarnSpareH(std::string_view message) const { Warn(User::SpareH, message); }
    void ErrorSpareF(std::string_view message) const { Error(User::SpareF, message); }
    void ErrorSpareG(std::string_view message) const { Error(User::SpareG, message); }
    void ErrorSpareH(std::string_view message) const { Error(User::SpareH, message); }

    // Keep a level of this logger out of the engine's log. The log file still gets it.
    bool IsDebugEnabled = true;
    bool IsInfoEnabled = true;
    bool IsWarnEnabled = true;
    bool IsErrorEnabled = true;
    bool IsFatalEnabled = true;

    // Choose, for all loggers, the channels that pass at each level.
    static inline User outputUserMaskDebug = User::None;
    static inline User outputUserMaskInfo = User::All;
    static inline User outputUserMaskWarning = User::All;
    static inline User outputUserMaskError = User::All;
    static inline User outputUserMaskFatal = User::All;
    /// Silences every level, not only `Debug`.
    static void DisableDebugOutput();
    /// Restores the masks and the file switch; the next line written to a file starts a new one.
    static void Reset();

    /// Also appends every line to "log0.txt" in the data folder, which keeps the files of the last ten runs.
    static inline bool enableLogFile = false;

    /// Hears every call before any filtering: channels, level, logger name and message.
    static Event<User, MessageType, std::string_view, std::string_view>& OnNewLogMessage();

private:
    void log(MessageType level, User mask, bool enabled, User channels, std::string_view message) const;

    const char* name;
};

constexpr Logger::User operator|(Logger::User left, Logger::User right) {
    return Logger::User{static_cast<std::uint32_t>(left) | static_cast<std::uint32_t>(right)};
}

constexpr Logger::User operator&(Logger::User left, Logger::User right) {
    return Logger::User{static_cast<std::uint32_t>(left) & static_cast<std::uint32_t>(right)};
}

} // namespace bwk

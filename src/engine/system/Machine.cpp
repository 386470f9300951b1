/*
 * Gathers facts about the computer from Linux system files, Qt and the C library, asking afresh on
 * every call.
 */
#include "engine/system/Machine.h"

#include "engine/system/QtText.h"

#include <QMessageAuthenticationCode>
#include <QSysInfo>
#include <unistd.h>

#include <fstream>
#include <thread>

namespace bwk::Machine {
namespace {

/// The rest of the first line that begins so.
std::string readAfter(std::string_view beginning, const char* file) {
    // A file that cannot be opened yields no lines, so it gives the same empty text as one without
    // a match.
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);)
        if (line.starts_with(beginning))
            return line.substr(beginning.size());
    return {};
}

} // namespace

std::string model() {
    // Any line begins with the empty text, so this takes the whole first line.
    return readAfter("", "/sys/class/dmi/id/product_name");
}

std::string name() {
    return fromQt(QSysInfo::machineHostName());
}

std::string id() {
    // The bare id of the machine is meant for nobody outside it.
    const QByteArray bare = QSysInfo::machineUniqueId();
    if (bare.isEmpty())
        return {};
    return QMessageAuthenticationCode::hash(bare, "brindlewick", QCryptographicHash::Sha256).toHex().toStdString();
}

std::string processorType() {
    const std::string type = readAfter("model name\t: ", "/proc/cpuinfo");
    return type.empty() ? fromQt(QSysInfo::currentCpuArchitecture()) : type;
}

int processorCount() {
    return static_cast<int>(std::thread::hardware_concurrency());
}

int memoryMegabytes() {
    constexpr long MEGABYTE = 1024 * 1024;
    // The bytes are multiplied as long, before the cast: 4194304 pages of 4096 bytes give 16384.
    return static_cast<int>(sysconf(_SC_PHYS_PAGES) * sysconf(_SC_PAGESIZE) / MEGABYTE);
}

} // namespace bwk::Machine

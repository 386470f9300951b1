#include "engine/system/Files.h"

#include "engine/system/QtText.h"
#include "engine/system/WriteBlock.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>
#include <QStandardPaths>
#include <fcntl.h>
#include <fmt/format.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

namespace bwk::Files {
namespace {

[[noreturn]] void fail(std::string_view action, const std::string& path, const std::string& reason) {
    throw FileError(fmt::format("Cannot {} \"{}\": {}", action, path, reason));
}

QString createFolderOf(const std::string& path) {
    const QString folder = QFileInfo(toQt(path)).absolutePath();
    if (!QDir().mkpath(folder))
        fail("write", path, "its folder cannot be created");
    return folder;
}

/// Where only a part fits, the next attempt says why.
bool writeAll(QFileDevice& file, std::string_view bytes) {
    while (!bytes.empty()) {
        const qint64 written = file.write(toBytes(bytes));
        if (written <= 0)
            return false;
        bytes.remove_prefix(static_cast<std::size_t>(written));
    }
    return true;
}

/// A rename survives a power cut only once its folder has reached the disk.
void syncFolder(const QString& folder) {
    const int descriptor = ::open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (descriptor < 0)
        return;
    ::fsync(descriptor);
    ::close(descriptor);
}

} // namespace

std::string dataFolder() {
    return fromQt(QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation)) + "/brindlewick";
}

bool exists(const std::string& path) {
    return QFileInfo::exists(toQt(path));
}

std::optional<std::string> read(const std::string& path) {
    if (!exists(path))
        return std::nullopt;
    QFile file(toQt(path));
    if (!file.open(QIODevice::ReadOnly))
        fail("read", path, fromQt(file.errorString()));
    const QByteArray bytes = file.readAll();
    if (file.error() != QFileDevice::NoError)
        fail("read", path, fromQt(file.errorString()));
    return bytes.toStdString();
}

void write(const std::string& path, std::string_view bytes) {
    if (WriteBlock::exists())
        return;
    const QString folder = createFolderOf(path);
    QSaveFile file(toQt(path));
    if (!file.open(QIODevice::WriteOnly | QIODevice::Unbuffered) || !writeAll(file, bytes))
        fail("write", path, fromQt(file.errorString()));
    // Committing syncs too, but ignores a failure, and some disks report that they are full only now.
    if (::fsync(file.handle()) != 0)
        fail("write", path, std::strerror(errno));
    if (!file.commit())
        fail("write", path, fromQt(file.errorString()));
    syncFolder(folder);
}

void append(const std::string& path, std::string_view bytes) {
    if (WriteBlock::exists())
        return;
    createFolderOf(path);
    QFile file(toQt(path));
    if (!file.open(QIODevice::Append | QIODevice::Unbuffered) || !writeAll(file, bytes))
        fail("write", path, fromQt(file.errorString()));
}

void remove(const std::string& path) {
    if (WriteBlock::exists())
        return;
    std::error_code error;
    std::filesystem::remove_all(path, error);
    if (error)
        fail("remove", path, error.message());
}

std::vector<std::string> list(const std::string& folder) {
    return fromQt(QDir(toQt(folder)).entryList(QDir::Files | QDir::Hidden, QDir::Name));
}

std::size_t size(const std::string& path) {
    return static_cast<std::size_t>(QFileInfo(toQt(path)).size());
}

std::string escapeName(std::string_view name) {
    const bool meansFolder = name == "." || name == "..";
    std::string escaped;
    for (const char letter : name) {
        const auto code = static_cast<unsigned char>(letter);
        if (meansFolder || code < ' ' || letter == '/' || letter == '\\' || letter == '%')
            escaped += fmt::format("%{:02X}", code);
        else
            escaped += letter;
    }
    return escaped;
}

} // namespace bwk::Files

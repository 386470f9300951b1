#include "engine/system/Archive.h"

#include "engine/system/QtText.h"

#define ZLIB_CONST
#include <zip.h>
#include <zlib.h>

#include <array>
#include <memory>

namespace bwk::Archive {
namespace {

constexpr int GZIP_WINDOW = MAX_WBITS + 16;
constexpr int GZIP_MEMORY_LEVEL = 8;

using Chunk = std::array<char, 16384>;
using ZipSource = std::unique_ptr<zip_source_t, decltype(&zip_source_free)>;
using Zip = std::unique_ptr<zip_t, decltype(&zip_discard)>;
using ZipFile = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

void require(bool condition, const char* problem) {
    if (!condition)
        throw ArchiveError(problem);
}

ZipSource sourceOf(std::string_view bytes) {
    ZipSource source(zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr), zip_source_free);
    require(source != nullptr, "There is no memory for the archive");
    return source;
}

Zip open(const ZipSource& source, int flags) {
    Zip archive(zip_open_from_source(source.get(), flags, nullptr), zip_discard);
    require(archive != nullptr, "This is not a zip archive");
    zip_source_keep(source.get()); // The archive has taken over one reference.
    return archive;
}

/// Collects what `read` delivers until it ends. The sizes that an archive states are not trusted.
template <class Read>
std::string readAll(std::size_t limit, Read read) {
    std::string bytes;
    Chunk chunk;
    while (const zip_int64_t count = read(chunk)) {
        require(count > 0, "The archive is damaged");
        bytes.append(chunk.data(), static_cast<std::size_t>(count));
        require(bytes.size() <= limit, "The archive is too large");
    }
    return bytes;
}

std::string pump(z_stream& stream, int (*step)(z_streamp, int), int flush, std::string_view input, std::size_t limit) {
    stream.next_in = reinterpret_cast<const Bytef*>(input.data());
    stream.avail_in = static_cast<uInt>(input.size());
    std::string output;
    Chunk chunk;
    for (int status = Z_OK; status != Z_STREAM_END;) {
        stream.next_out = reinterpret_cast<Bytef*>(chunk.data());
        stream.avail_out = chunk.size();
        status = step(&stream, flush);
        require(status == Z_OK || status == Z_STREAM_END, "The packed data are damaged");
        output.append(chunk.data(), chunk.size() - stream.avail_out);
        require(output.size() <= limit, "The packed data are too large");
    }
    return output;
}

} // namespace

std::string zip(const std::vector<ArchiveEntry>& entries) {
    const ZipSource target = sourceOf({});
    Zip archive = open(target, ZIP_TRUNCATE);
    for (const ArchiveEntry& entry : entries) {
        const ZipSource content = sourceOf(entry.bytes);
        require(zip_file_add(archive.get(), entry.name.c_str(), content.get(), ZIP_FL_ENC_UTF_8) >= 0,
                "An entry cannot be added to the archive");
        zip_source_keep(content.get());
    }
    require(zip_close(archive.get()) == 0, "The archive cannot be written");
    archive.release(); // NOLINT(bugprone-unused-return-value): closing has freed it.

    require(zip_source_open(target.get()) == 0, "The archive is empty");
    return readAll(std::string::npos,
                   [&](Chunk& chunk) { return zip_source_read(target.get(), chunk.data(), chunk.size()); });
}

std::vector<ArchiveEntry> unzip(std::string_view archive, std::size_t limit) {
    require(!archive.empty(), "This is not a zip archive");
    const Zip opened = open(sourceOf(archive), ZIP_RDONLY);
    std::vector<ArchiveEntry> entries;
    const auto count = static_cast<zip_uint64_t>(zip_get_num_entries(opened.get(), 0));
    for (zip_uint64_t index = 0; index < count; ++index) {
        const char* name = zip_get_name(opened.get(), index, 0);
        const ZipFile file(zip_fopen_index(opened.get(), index, 0), zip_fclose);
        require(name && file, "The archive is damaged");
        std::string bytes =
            readAll(limit, [&](Chunk& chunk) { return zip_fread(file.get(), chunk.data(), chunk.size()); });
        limit -= bytes.size();
        entries.push_back({name, std::move(bytes)});
    }
    return entries;
}

std::string gzip(std::string_view bytes) {
    z_stream stream{};
    require(deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, GZIP_WINDOW, GZIP_MEMORY_LEVEL,
                         Z_DEFAULT_STRATEGY) == Z_OK,
            "There is no memory for packing");
    const std::unique_ptr<z_stream, decltype(&deflateEnd)> release(&stream, deflateEnd);
    return pump(stream, deflate, Z_FINISH, bytes, std::string::npos);
}

std::string gunzip(std::string_view packed, std::size_t limit) {
    z_stream stream{};
    require(inflateInit2(&stream, GZIP_WINDOW) == Z_OK, "There is no memory for unpacking");
    const std::unique_ptr<z_stream, decltype(&inflateEnd)> release(&stream, inflateEnd);
    return pump(stream, inflate, Z_NO_FLUSH, packed, limit);
}

std::string toBase64(std::string_view bytes) {
    return toBytes(bytes).toBase64().toStdString();
}

std::string fromBase64(std::string_view text) {
    const auto result = QByteArray::fromBase64Encoding(toBytes(text), QByteArray::AbortOnBase64DecodingErrors);
    require(static_cast<bool>(result), "This is not base64 text");
    return result.decoded.toStdString();
}

} // namespace bwk::Archive

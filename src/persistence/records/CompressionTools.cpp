#include "persistence/records/CompressionTools.h"

#include "engine/system/Archive.h"
#include "engine/system/Unicode.h"

namespace bwk::CompressionTools {
namespace {

constexpr std::size_t LENGTH_SIZE = 4;
constexpr std::size_t UNIT_SIZE = 2;

std::string toLittleEndian(std::size_t number, std::size_t size) {
    std::string bytes;
    for (std::size_t index = 0; index < size; ++index)
        bytes += static_cast<char>(number >> (8 * index));
    return bytes;
}

std::size_t fromLittleEndian(std::string_view bytes) {
    std::size_t number = 0;
    for (std::size_t index = 0; index < bytes.size(); ++index)
        number |= std::size_t{static_cast<unsigned char>(bytes[index])} << (8 * index);
    return number;
}

} // namespace

std::string CompressAsString(std::string_view text) {
    std::string bytes;
    for (const char16_t unit : Unicode::toUtf16(text))
        bytes += toLittleEndian(unit, UNIT_SIZE);
    return Archive::toBase64(toLittleEndian(bytes.size(), LENGTH_SIZE) + Archive::gzip(bytes));
}

std::string DecompressAsString(std::string_view packed) {
    const std::string decoded = Archive::fromBase64(packed);
    if (decoded.size() < LENGTH_SIZE)
        throw ArchiveError("The packed text is cut short.");
    const std::string bytes = Archive::gunzip(decoded.substr(LENGTH_SIZE));
    if (bytes.size() != fromLittleEndian(decoded.substr(0, LENGTH_SIZE)))
        throw ArchiveError("The packed text does not have the length that it claims.");
    std::u16string units;
    for (std::size_t index = 0; index < bytes.size(); index += UNIT_SIZE)
        units += static_cast<char16_t>(fromLittleEndian(bytes.substr(index, UNIT_SIZE)));
    return Unicode::fromUtf16(units);
}

} // namespace bwk::CompressionTools

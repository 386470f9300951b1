#include "engine/system/UnreplayedRandom.h"

#include "engine/system/QtText.h"

#include <QRandomGenerator>
#include <QUuid>

#include <array>

namespace bwk::UnreplayedRandom {
namespace {

QRandomGenerator& generator() {
    static QRandomGenerator instance = QRandomGenerator::securelySeeded();
    return instance;
}

} // namespace

void seed(std::uint32_t seed) {
    generator().seed(seed);
}

double value() {
    return generator().generateDouble();
}

int range(int lowest, int end) {
    return end > lowest ? generator().bounded(lowest, end) : lowest;
}

float range(float lowest, float highest) {
    return lowest + (highest - lowest) * static_cast<float>(value());
}

std::string guid() {
    // Drawn from the seedable generator, so that a test's replay has the same ids too.
    std::array<quint32, 4> words{};
    generator().generate(words.begin(), words.end());
    QUuid id = QUuid::fromRfc4122(QByteArrayView(reinterpret_cast<const char*>(words.data()), sizeof words));
    id.data3 = (id.data3 & 0x0FFF) | 0x4000;   // The version that says "random".
    id.data4[0] = (id.data4[0] & 0x3F) | 0x80; // The standard variant.
    return fromQt(id.toString(QUuid::WithoutBraces));
}

} // namespace bwk::UnreplayedRandom

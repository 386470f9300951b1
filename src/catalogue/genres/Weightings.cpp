#include "catalogue/genres/Weightings.h"

#include "foundation/Logger.h"
#include "foundation/json/JsonFields.h"

#include <numeric>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::AbstractWeightings"};

} // namespace

AbstractWeightings::AbstractWeightings(std::initializer_list<double> values)
    : AbstractWeightings(std::vector(values)) {}

AbstractWeightings::AbstractWeightings(std::vector<double> values)
    : weights(std::move(values)), isInit(weights.size(), true) {}

double AbstractWeightings::operator[](int key) const {
    if (!ValidKey(key)) {
        logger.ErrorBalancing("Key should not be invalid!");
        return 0;
    }
    return weights[key];
}

double AbstractWeightings::valueOrZero(int key) const {
    return IsInitialized(key) ? weights[key] : 0;
}

void AbstractWeightings::set(int key, double value) {
    if (key < 0)
        throw std::out_of_range("A weighting has no key " + std::to_string(key));
    if (!ValidKey(key))
        weights.resize(key + 1);
    isInit.resize(weights.size());
    weights[key] = value;
    isInit[key] = true;
}

bool AbstractWeightings::ValidKey(int key) const {
    return key >= 0 && key < std::ssize(weights);
}

bool AbstractWeightings::IsInitialized(int key) const {
    return ValidKey(key) && key < std::ssize(isInit) && isInit[key];
}

double AbstractWeightings::sum() const {
    return std::accumulate(weights.begin(), weights.end(), 0.0);
}

void AbstractWeightings::describe(JsonValue& value) {
    if (value.reading() && value.isArray()) {
        value(weights);
        isInit.assign(weights.size(), true);
        return;
    }
    value.object([this](JsonFields& fields) {
        fields("weights", weights);
        fields("isInit", isInit);
    });
}

} // namespace bwk

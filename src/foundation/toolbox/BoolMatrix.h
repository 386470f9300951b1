#pragma once

#include "foundation/json/JsonFields.h"
#include "foundation/toolbox/Matrix.h"

namespace bwk {

/// One row of a `BoolMatrix`, as JSON holds it.
struct SerializableBoolList {
    std::vector<bool> list;

    void describe(JsonFields& fields) { fields("list", list); }
};

/// A grid of flags that can be stored.
class BoolMatrix : public Matrix<bool> {
public:
    explicit BoolMatrix(std::size_t sizeX = 0, std::size_t sizeY = 0, bool defaultValue = false)
        : Matrix(sizeX, sizeY, defaultValue) {}

    void describe(JsonFields& fields);
};

} // namespace bwk

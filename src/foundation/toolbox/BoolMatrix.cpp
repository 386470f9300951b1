#include "foundation/toolbox/BoolMatrix.h"

#include <algorithm>

namespace bwk {

void BoolMatrix::describe(JsonFields& fields) {
    std::size_t sizeX = SizeX();
    std::size_t sizeY = SizeY();
    std::vector<SerializableBoolList> matrix(sizeY);
    for (std::size_t y = 0; y < sizeY; ++y)
        matrix[y].list.assign(begin() + y * sizeX, begin() + (y + 1) * sizeX);

    fields("matrix", matrix);
    fields("sizeX", sizeX);
    fields("sizeY", sizeY);
    if (fields.writing())
        return;
    const auto hasFullRow = [sizeX](const SerializableBoolList& row) { return row.list.size() == sizeX; };
    if (matrix.size() != sizeY || !std::ranges::all_of(matrix, hasFullRow))
        fields.fail("matrix", "is not of the stated size");
    *this = BoolMatrix(sizeX, sizeY);
    for (std::size_t y = 0; y < sizeY; ++y)
        for (std::size_t x = 0; x < sizeX; ++x)
            (*this)(x, y) = matrix[y].list[x];
}

} // namespace bwk

/*
 * Keeps a grid of fixed size in one flat vector, row after row. Both access operators and
 * `ToString` go through `indexOf`, which checks the bounds and turns a column and a row into a
 * position. Iteration walks the vector directly, so it follows the same order.
 */
#pragma once

#include "foundation/helpers/Formatting.h"

#include <stdexcept>
#include <string>
#include <vector>

namespace bwk {

/// A grid that is walked row by row.
template <typename Cell>
class Matrix {
public:
    Matrix(std::size_t sizeX, std::size_t sizeY, const Cell& value = {})
        : sizeX(sizeX), sizeY(sizeY), cells(sizeX * sizeY, value) {}

    std::size_t SizeX() const { return sizeX; }
    std::size_t SizeY() const { return sizeY; }

    // Reach a cell. Outside the grid these throw `std::out_of_range`.
    decltype(auto) operator()(std::size_t x, std::size_t y) { return cells[indexOf(x, y)]; }
    // `decltype(auto)` passes on just what the vector returns: a reference for most cell types,
    // but a plain value here when the cells are `bool`.
    decltype(auto) operator()(std::size_t x, std::size_t y) const { return cells[indexOf(x, y)]; }

    // Read-only, because the method is `const`; cells are changed through the call operator.
    auto begin() const { return cells.begin(); }
    auto end() const { return cells.end(); }

    /// "([1,2,][3,null,])"
    std::string ToString() const {
        // Every cell is followed by a comma, the last one too. A matrix without rows gives "()".
        std::string text = "(";
        for (std::size_t y = 0; y < sizeY; ++y) {
            text += '[';
            for (std::size_t x = 0; x < sizeX; ++x)
                text += cellText((*this)(x, y)) + ',';
            text += ']';
        }
        return text + ')';
    }

private:
    static std::string cellText(const Cell& cell) {
        // Decided when compiling: only cell types with `has_value`, such as `std::optional`, get
        // this test.
        if constexpr (requires { cell.has_value(); })
            if (!cell.has_value())
                return "null";
        return BWKExtensions::toText(cell);
    }

    std::size_t indexOf(std::size_t x, std::size_t y) const {
        // Both are checked because x = 3, y = 0 in a grid 3 wide would otherwise land on the first
        // cell of the next row. A negative number turns into a huge unsigned one and fails here
        // too.
        if (x >= sizeX || y >= sizeY)
            throw std::out_of_range("The cell lies outside the matrix");
        // In a grid 3 wide, x = 2, y = 1 gives 1 * 3 + 2 = 5.
        return y * sizeX + x;
    }

    std::size_t sizeX;
    std::size_t sizeY;
    std::vector<Cell> cells;
};

} // namespace bwk

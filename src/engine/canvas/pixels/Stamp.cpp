/*
 * Packs a picture row by row into runs and lays those runs over a line of pixels. `addRow` splits
 * a row into long flat stretches, kept as one colour, and detail, whose pixels go into `details`;
 * fully transparent stretches leave a gap. `drawRow` finds a row's runs through `rowStarts` and
 * skips the gaps. Rows must be added from the top down, since their position is their order.
 */
#include "engine/canvas/pixels/Stamp.h"

#include "engine/canvas/pixels/Blend.h"

namespace bwk {

namespace {
/// Fewer equal pixels than this are quicker to copy along with their neighbours.
constexpr std::size_t SHORTEST_FLAT_RUN = 12;
} // namespace

void Stamp::addRow(std::span<const QRgb> row) {
    std::size_t detailBegin = 0;
    for (std::size_t begin = 0, end = 0; begin < row.size(); begin = end) {
        const QRgb colour = row[begin];
        while (end < row.size() && row[end] == colour)
            ++end;
        // `detailBegin` stays behind, so short runs gather into one stretch of detail. Five red
        // pixels, twelve blue and three red become detail 0 to 5, flat 5 to 17 and detail 17 to
        // 20.
        if (end - begin < SHORTEST_FLAT_RUN)
            continue;
        addDetail(row, detailBegin, begin);
        detailBegin = end;
        if (colour != 0)
            runs.push_back(Run{static_cast<std::uint16_t>(begin), static_cast<std::uint16_t>(end), Kind::Flat, colour});
    }
    addDetail(row, detailBegin, row.size());
    // The runs of row y thus end where those of row y + 1 begin, and the initial 0 serves the
    // first row.
    rowStarts.push_back(static_cast<std::uint32_t>(runs.size()));
}

void Stamp::addDetail(std::span<const QRgb> row, std::size_t begin, std::size_t end) {
    const std::span<const QRgb> pixels = row.subspan(begin, end - begin);
    if (pixels.empty())
        return;
    const bool isOpaque = std::ranges::all_of(pixels, [](QRgb pixel) { return qAlpha(pixel) == Blend::OPAQUE; });
    // The run must be added before its pixels, as the size of `details` is still the index of the
    // first of them.
    runs.push_back(Run{static_cast<std::uint16_t>(begin), static_cast<std::uint16_t>(end),
                       isOpaque ? Kind::Opaque : Kind::Translucent, static_cast<std::uint32_t>(details.size())});
    details.insert(details.end(), pixels.begin(), pixels.end());
}

void Stamp::finish() {
    runs.shrink_to_fit();
    rowStarts.shrink_to_fit();
    details.shrink_to_fit();
}

qsizetype Stamp::bytes() const {
    return static_cast<qsizetype>(sizeof(Stamp) + std::span(runs).size_bytes() + std::span(rowStarts).size_bytes() +
                                  std::span(details).size_bytes());
}

void Stamp::drawRow(int y, int left, std::span<QRgb> pixels, unsigned opacity) const {
    const int right = left + static_cast<int>(pixels.size());
    const std::span<const Run> row(runs.data() + rowStarts[y], runs.data() + rowStarts[y + 1]);
    // Runs lie in order without overlapping, so a binary search finds the first that reaches past
    // `left`.
    const auto first = std::ranges::partition_point(row, [left](const Run& run) { return run.end <= left; });
    for (auto run = first; run != row.end() && run->begin < right; ++run) {
        const int begin = std::max<int>(run->begin, left);
        const std::span<QRgb> covered = pixels.subspan(begin - left, std::min<int>(run->end, right) - begin);
        if (run->kind == Kind::Flat) {
            Blend::fill(covered, opacity == Blend::OPAQUE ? run->content : Blend::faded(run->content, opacity));
            continue;
        }
        // A run cut off on the left must skip as many of its stored pixels.
        const QRgb* colours = &details[run->content + begin - run->begin];
        if (run->kind == Kind::Opaque && opacity == Blend::OPAQUE)
            std::copy_n(colours, covered.size(), covered.begin());
        else
            Blend::copy(covered, colours, opacity);
    }
}

QImage Stamp::toImage() const {
    QImage image(size(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    for (int y = 0; y < image.height(); ++y)
        drawRow(y, 0, std::span(reinterpret_cast<QRgb*>(image.scanLine(y)), width), Blend::OPAQUE);
    return image;
}

} // namespace bwk

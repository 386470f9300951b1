#pragma once

#include <string>
#include <string_view>
#include <utility>

namespace bwk {

/// A hint such as "--" as it is shown. Hyphens run together into one thin line, while minus signs can be counted; and
/// the labels of hints are heavier than the markup's bold.
inline std::string hintText(std::string hint) {
    constexpr std::pair<std::string_view, std::string_view> REPLACEMENTS[] = {{"-", "−"}, {"<b>", ""}, {"</b>", ""}};
    for (const auto& [written, shown] : REPLACEMENTS) {
        for (std::size_t at = hint.find(written); at != std::string::npos; at = hint.find(written, at))
            hint.replace(at, written.size(), shown);
    }
    return hint;
}

} // namespace bwk

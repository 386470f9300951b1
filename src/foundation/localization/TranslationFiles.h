#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// A text in one language under its full key, such as "ui/btn_ok".
struct Term {
    std::string key;
    std::string text;
};

/// Reads the assets that hold the game's languages. A missing or broken file is logged and counts as empty.
namespace TranslationFiles {

/// The English name of every language that the game knows, by ISO code.
std::map<std::string, std::string> readLanguageNames();

/// The categories for which a language has a file, sorted.
std::vector<std::string> listCategories(std::string_view isoCode);

/// The terms of `text/<isoCode>/<category>.json`, in the order of the file.
std::vector<Term> readCategory(std::string_view isoCode, std::string_view category);

} // namespace TranslationFiles
} // namespace bwk

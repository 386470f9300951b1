#include "engine/system/Culture.h"

#include "engine/system/QtText.h"

#include <QLocale>

namespace bwk {
namespace {

Culture cultureOf(const QLocale& locale) {
    if (locale.language() == QLocale::C)
        return {};
    return {fromQt(locale.name().replace('_', '-')), fromQt(locale.decimalPoint()), fromQt(locale.groupSeparator())};
}

Culture& currentCulture() {
    static Culture culture = cultureOf(QLocale::system());
    return culture;
}

} // namespace

std::string Culture::language() const {
    return name.substr(0, name.find('-'));
}

Culture Culture::named(std::string_view locale) {
    return cultureOf(QLocale(toQt(locale)));
}

const Culture& Culture::current() {
    return currentCulture();
}

void Culture::setCurrent(Culture culture) {
    currentCulture() = std::move(culture);
}

} // namespace bwk

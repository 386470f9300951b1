#pragma once

#include <optional>
#include <string>
#include <string_view>

/// The rich text that labels show: `<b>`, `<strong>`, `<i>`, `<u>`, `<br>`, `<color=#rrggbb>` (or a colour's name),
/// `<size=45>` (30 is the label's own size; or `<size=150%>`), `<link="id">`, `<style="NAME">` and `<noparse>`.
/// Anything else in angle brackets is shown as it stands.
namespace bwk::Markup {

/// Makes what a player typed safe to put inside rich text: it will be shown letter for letter.
std::string escape(std::string_view plainText);
/// The text as it is read, without its tags.
std::string strip(std::string_view markup);
/// How many characters are read, which is what `Label::setVisibleCharacters` counts.
int length(std::string_view markup);

/// For the engine's own use: the text in the renderer's own tags, with all after `visibleCharacters` transparent.
std::string toStyledText(std::string_view markup, std::optional<int> visibleCharacters = {});

} // namespace bwk::Markup

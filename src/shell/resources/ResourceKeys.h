#pragma once

#include <string>
#include <string_view>
#include <vector>

/// The keys of the large pictures. The key "./images/levels/level1.png" stands for the picture
/// "images/levels/level1" under assets/art, which may be a PNG or an SVG.
namespace bwk::ResourceKeys {

inline constexpr int FIRST_LEVEL = 1;
inline constexpr int LAST_LEVEL = 4;

// The fixed layers of the founder's portrait. Hands, bodies and heads are numbered: see `Resources`.
inline constexpr char PreviewChair[] = "./images/player/chair.png";
inline constexpr char PreviewDesk[] = "./images/player/desk.png";
inline constexpr char PreviewPants1[] = "./images/player/pants.png";
inline constexpr char PreviewPants9[] = "./images/player/pants9.png";

/// What the offices of these levels need, lowest level first and each once.
std::vector<std::string> getLevelResources(const std::vector<int>& levels);

/// The name by which a `Picture` or a `Sprite` shows it.
std::string pictureName(std::string_view key);

} // namespace bwk::ResourceKeys

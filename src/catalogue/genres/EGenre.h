#pragma once

#include <array>
#include <span>
#include <string_view>

namespace bwk {

class JsonFields;

enum class EGenre { Action, Adventure, RPG, Simulation, Strategy, Casual };

enum class TargetAudience { young, everyone, mature };

inline constexpr std::array ALL_GENRES{EGenre::Action,     EGenre::Adventure, EGenre::RPG,
                                       EGenre::Simulation, EGenre::Strategy,  EGenre::Casual};
inline constexpr std::array ALL_AUDIENCES{TargetAudience::young, TargetAudience::everyone, TargetAudience::mature};

/// The ids of the genres, in the order of `EGenre`.
inline constexpr std::array<std::string_view, 6> GENRE_IDS{"Action",     "Adventure", "RPG",
                                                           "Simulation", "Strategy",  "Casual"};
/// How games and saves spell the audiences, in the order of `TargetAudience`.
inline constexpr std::array<std::string_view, 3> AUDIENCE_NAMES{"young", "everyone", "mature"};

inline std::span<const std::string_view> jsonEnumNames(EGenre) {
    return GENRE_IDS;
}

inline std::span<const std::string_view> jsonEnumNames(TargetAudience) {
    return AUDIENCE_NAMES;
}

/// The position of an audience in an audience list; -1 for a text that names none.
constexpr int audienceIndex(std::string_view audience) {
    for (std::size_t index = 0; index < AUDIENCE_NAMES.size(); ++index) {
        if (AUDIENCE_NAMES[index] == audience) {
            return static_cast<int>(index);
        }
    }
    return -1;
}

/// How well something suits one genre.
struct GenreAbility {
    EGenre GenreType = EGenre::Action;
    double Value = 1;

    void describe(JsonFields& fields);
};

/// How well something suits one audience.
struct TargetAudienceParam {
    bwk::TargetAudience TargetAudience = bwk::TargetAudience::young;
    double Value = 1;

    void describe(JsonFields& fields);
};

} // namespace bwk

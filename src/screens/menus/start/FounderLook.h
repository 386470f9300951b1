#pragma once

#include "simulation/records/people/CharacterRecord.h"

namespace bwk {

/// The looks that the player is trying on for the founder. Each sex remembers its own head and body.
class FounderLook {
public:
    Sex sex = Sex::male;

    int head() const { return wardrobe().numberAt(wardrobe().head); }
    int body() const { return wardrobe().numberAt(wardrobe().body); }
    /// The pair whose skin matches the head.
    int hands() const;

    // Stepping through the choices of the current sex, forwards or backwards, round and round.
    void stepHead(int steps) { wardrobe().head += steps; }
    void stepBody(int steps) { wardrobe().body += steps; }
    void randomize();

private:
    struct Wardrobe {
        int first;
        int count;
        // Steps taken from the first.
        int head = 0;
        int body = 0;

        int numberAt(int steps) const { return first + (steps % count + count) % count; }
    };

    Wardrobe& wardrobe() { return sex == Sex::male ? male : female; }
    const Wardrobe& wardrobe() const { return sex == Sex::male ? male : female; }

    Wardrobe male{.first = 1, .count = 8};
    Wardrobe female{.first = 9, .count = 4};
};

} // namespace bwk

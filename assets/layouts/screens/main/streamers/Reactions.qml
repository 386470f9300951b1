import QtQuick

// The reactions of viewers. Put a `Template` named "bubble" inside, whose root is a `ReactionBubble`, and an item named
// "column" for each row of bubbles that climbs.
Item {
    // From the foot of a column to its top.
    property int steps: 5
    // Seconds at the usual speed. A bubble takes one second to a step, and its column must not push it on before that.
    property real delayBetweenSpawns: 0.6
}

import QtQuick
import Brindlewick

// A card that rises into place whenever it is shown.
Card {
    id: card

    property real arrival: visible ? 1 : 0

    radius: Theme.largeRadius
    opacity: Math.min(1, 2 * arrival)
    transform: Translate { y: Math.round(Theme.margin * (1 - card.arrival)) }

    Behavior on arrival { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutCubic } }

    // Nobody has seen it yet, so a touch was meant for what was there before.
    TouchArea { anchors.fill: parent; z: 1; visible: card.arrival < 1 }
}

import QtQuick
import Brindlewick

// Five stars, filled from the left.
Row {
    id: stars

    property real fill: 0
    property real starSize: 32
    property color emptyTint: Theme.hairline

    component Star: Icon {
        id: star

        property real share

        name: "star"

        Item {
            width: star.width * Math.max(0, Math.min(1, star.share))
            height: star.height
            clip: true

            Icon { name: "star"; size: star.size; tint: Theme.selected }
        }
    }

    Star { size: stars.starSize; tint: stars.emptyTint; share: 5 * stars.fill }
    Star { size: stars.starSize; tint: stars.emptyTint; share: 5 * stars.fill - 1 }
    Star { size: stars.starSize; tint: stars.emptyTint; share: 5 * stars.fill - 2 }
    Star { size: stars.starSize; tint: stars.emptyTint; share: 5 * stars.fill - 3 }
    Star { size: stars.starSize; tint: stars.emptyTint; share: 5 * stars.fill - 4 }
}

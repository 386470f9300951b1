import QtQuick
import Brindlewick

// One choice in a list or grid: put its content inside. A selected tile has a tick, a locked one a padlock, and an
// inactive one (too dear, say) lies flat and grey.
ButtonBase {
    id: tile

    property bool locked: false
    property bool showsTick: true

    implicitWidth: 182
    implicitHeight: 190
    tone: Theme.innerCard
    radius: Theme.radius
    color: selected || pressed && !dimmed && !locked ? Theme.selectedPale : locked ? Theme.neutral : dimmed ? Theme.disabled : tone
    borderColor: selected || lit && !locked ? Theme.selected : Theme.hairline
    borderWidth: selected ? Theme.selectedLine : Theme.line
    // It gives by the same few units under a finger, however large it is.
    scale: pressed && !locked ? 1 - Theme.gap / Math.max(width, height, Theme.touchSize) : 1

    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Icon {
        anchors.centerIn: parent
        name: tile.locked ? "lock" : ""
        size: Math.min(56, tile.height * 0.6)
        tint: Theme.lockedInk
    }
    Icon {
        x: tile.width - width - Theme.gap
        y: Theme.gap
        z: 1
        name: tile.selected && tile.showsTick ? "check_circle" : ""
        size: 24
        tint: Theme.confirm
    }
}

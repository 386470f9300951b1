import QtQuick
import Brindlewick

// A square button with only a glyph. A `flat` one, such as a header's back arrow, has no face until it is pointed at.
ButtonBase {
    id: button

    property alias icon: picture.name
    property alias iconSize: picture.size
    property bool flat: false
    property color ink: dimmed ? Theme.lockedInk : Theme.inkOn(tone)

    tone: Theme.card
    radius: Theme.radius
    color: selected ? Theme.selectedPale : lit || pressed ? Qt.darker(tone, 1.06) : flat ? "transparent" : tone
    borderColor: Theme.selected
    borderWidth: selected ? Theme.selectedLine : 0
    shadowColor: Theme.shadow
    shadowDepth: flat ? 0 : Theme.shadowDepth
    sink: pressed && !flat ? shadowDepth - 1 : 0
    scale: pressed && flat ? 0.9 : 1

    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Icon {
        id: picture
        objectName: "icon"
        x: (button.width - width) / 2
        y: (button.height - height) / 2 + button.sink
        tint: button.ink
    }
}

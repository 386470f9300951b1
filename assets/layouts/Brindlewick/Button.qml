import QtQuick
import Brindlewick

// A button with a caption ("text"), a picture ("icon") or both. Its `tone` is Theme.confirm for a screen's main action.
ButtonBase {
    id: button

    property alias text: label.text
    property alias label: label
    property alias textSize: label.size
    // A Material Icons name. For any other picture, set the `source` and `tint` of `picture`.
    property alias icon: picture.name
    property alias picture: picture
    property bool iconAfterText: false
    property color ink: dimmed ? Theme.quietInk : Theme.inkOn(face)
    property real padding: Theme.padding
    property real minimumWidth: Theme.touchSize
    readonly property color face: dimmed ? Theme.disabled : selected ? Theme.selectedPale : tone
    readonly property real iconRoom: !picture.visible ? 0 : picture.width + (label.text ? Theme.gap : 0)
    readonly property real contentWidth: iconRoom + Math.min(label.contentWidth, label.width)

    implicitWidth: Math.max(minimumWidth, Math.ceil(label.implicitWidth) + iconRoom + 2 * padding)
    implicitHeight: Theme.buttonHeight
    radius: Theme.radius - 2
    color: lit ? Qt.lighter(face, face.hslLightness > 0.8 ? 1.03 : 1.12) : face
    borderColor: Theme.selected
    borderWidth: selected ? Theme.selectedLine : 0
    shadowColor: selected ? Qt.darker(Theme.selected, 1.2) : Qt.darker(face, face.hslLightness > 0.8 ? 1.18 : 1.35)
    shadowDepth: Theme.shadowDepth
    sink: dimmed ? shadowDepth / 2 : pressed ? shadowDepth - 1 : 0

    Behavior on sink { NumberAnimation { duration: Theme.quick / 2 } }

    Icon {
        id: picture
        objectName: "icon"
        x: (button.width + (button.iconAfterText ? button.contentWidth - 2 * width : -button.contentWidth)) / 2
        y: (button.height - height) / 2 + button.sink
        visible: source !== ""
        size: 28
        tint: source.startsWith("glyph:") ? button.ink : "white"
        grey: button.dimmed
    }
    Heading {
        id: label
        objectName: "text"
        x: Theme.gap + (button.iconAfterText ? 0 : button.iconRoom)
        y: button.sink
        width: Math.max(0, button.width - button.iconRoom - 2 * Theme.gap)
        height: button.height
        centered: true
        color: button.ink
    }
}

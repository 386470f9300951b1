import QtQuick
import Brindlewick

// One of a row of tabs, with a picture ("icon"), a caption ("text") or both. The selected one is underlined too.
ButtonBase {
    id: tab

    property alias text: label.text
    property alias picture: picture.source
    readonly property real iconRoom: picture.source === "" ? 0 : picture.width + (label.text ? Theme.gap : 0)

    objectName: "tabButton"
    implicitWidth: Math.max(72, Math.ceil(label.implicitWidth) + iconRoom + 2 * Theme.spacing)
    radius: Theme.smallRadius
    tone: Theme.innerCard
    color: selected || pressed ? Theme.selectedPale : dimmed ? Theme.disabled : tone
    borderColor: selected || lit ? Theme.selected : dimmed ? Theme.disabled : Theme.hairline
    borderWidth: Theme.line
    scale: pressed ? 0.94 : 1

    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Picture {
        id: picture

        objectName: "icon"
        x: (tab.width - tab.iconRoom - Math.min(label.contentWidth, label.width)) / 2
        anchors.verticalCenter: parent.verticalCenter
        width: 36
        height: 36
        tint: source.startsWith("glyph:") ? Theme.ink : "white"
        grey: tab.dimmed
        opacity: tab.dimmed ? 0.45 : 1
    }
    Heading {
        id: label

        objectName: "text"
        x: Theme.gap + tab.iconRoom
        width: Math.max(0, tab.width - tab.iconRoom - 2 * Theme.gap)
        height: tab.height
        size: Theme.textSize
        centered: true
        color: tab.dimmed ? Theme.quietInk : Theme.ink
    }
    Box {
        anchors.bottom: parent.bottom
        x: Theme.gap
        width: tab.width - 2 * x
        height: 6
        visible: tab.selected
        radius: 3
        color: Theme.selected
    }
}

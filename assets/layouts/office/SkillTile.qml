import QtQuick
import QtQuick.Layouts
import Brindlewick

// One skill of a person's card: its points over its name, underlined in its colour.
Box {
    id: tile

    property alias valueName: value.objectName
    property alias caption: name.text
    property color tone

    Layout.fillWidth: true
    implicitWidth: 88
    implicitHeight: 60
    radius: Theme.smallRadius
    color: Qt.tint(Theme.innerCard, Qt.rgba(tone.r, tone.g, tone.b, 0.14))
    // It would vanish on a selected row without.
    borderColor: Qt.tint(Theme.innerCard, Qt.alpha(tone, 0.5))
    borderWidth: 1
    shadowColor: tone
    shadowDepth: 3

    Line { id: value; y: 9; width: tile.width; centered: true; size: Theme.headingSize; strong: true }
    Line { id: name; x: 2; y: 36; width: tile.width - 4; centered: true; size: Theme.captionSize }
}

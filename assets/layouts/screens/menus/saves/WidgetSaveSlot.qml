import QtQuick
import Brindlewick
import "../../../ui"

// One saved game. It needs a width of 480 or more.
ListRow {
    id: slot

    property var levelIcons: ["office_level1", "office_level2", "office_level3", "office_level4"]
    property bool inDebt: false
    readonly property real textWidth: width - details.x - (settings.visible ? settings.width + Theme.gap : Theme.spacing)

    implicitWidth: 500
    implicitHeight: 148

    Box {
        id: frame
        x: Theme.rowSpacing
        y: Theme.rowSpacing
        width: 152
        height: slot.height - 2 * y
        radius: Theme.smallRadius
        color: Theme.groundTop

        Picture { objectName: "imageLevel"; anchors.fill: parent; anchors.margins: 4 }
        Chip {
            objectName: "textAutoSave"
            anchors.horizontalCenter: parent.horizontalCenter
            y: frame.height - height - 6
            color: Theme.gold
            text: qsTr("Autosave")
        }
        Box {
            objectName: "imagePirateMode"
            x: 6
            y: 6
            width: 36
            height: 36
            radius: 18
            color: Theme.danger

            Picture { anchors.centerIn: parent; width: 26; height: 26; source: "icon_pirate_mode" }
        }
    }
    Column {
        id: details
        x: frame.x + frame.width + Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        spacing: 6

        Heading { objectName: "textName"; width: slot.textWidth; height: 28 }
        Row {
            spacing: Theme.spacing

            IconText { objectName: "cash"; picture: "glyph:payments"; size: 18; strong: true; ink: slot.inDebt ? Theme.danger : Theme.confirm }
            IconText { objectName: "fans"; picture: "icon_fans"; size: 18 }
        }
        IconText { objectName: "date"; picture: "glyph:event"; size: 18 }
        Line { objectName: "textDaysAgo"; width: slot.textWidth; size: Theme.smallSize; color: Theme.quietInk }
    }
    IconButton { id: settings; objectName: "buttonSlotSettings"; x: slot.width - width - 4; y: 4; visible: false; flat: true; icon: "more_vert" }
}

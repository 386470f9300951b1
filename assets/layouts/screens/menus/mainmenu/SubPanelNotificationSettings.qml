import QtQuick
import Brindlewick
import "../../../ui"

Page {
    headerLocaKey: "Messages"

    Caption {
        id: hint
        width: parent.width
        centered: true
        size: 18
        text: qsTr("Messages that do not open by themselves wait at the side of the screen.")
    }
    Flow { objectName: "rows"; y: hint.height + Theme.spacing; width: parent.width; spacing: Theme.rowSpacing }
    Template {
        objectName: "row"

        SettingSwitch { objectName: "notificationSetting"; width: Math.floor((parent.width - Theme.rowSpacing) / 2) }
    }
}

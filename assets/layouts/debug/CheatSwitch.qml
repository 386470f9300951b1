import QtQuick
import QtQuick.Layouts
import Brindlewick

// A caption with a button that reads On or Off.
CheatRow {
    id: row

    property bool isOn: false

    Item { Layout.fillWidth: true }
    Button {
        objectName: "switch"
        implicitWidth: 120
        implicitHeight: 44
        icon: row.isOn ? "check_box" : "check_box_outline_blank"
        text: row.isOn ? "On" : "Off"
        tone: row.primary
        ink: row.secondary
    }
}

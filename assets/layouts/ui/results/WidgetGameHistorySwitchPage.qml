import QtQuick
import Brindlewick

// Leads to another page of the game history.
Item {
    property alias icon: button.icon

    implicitWidth: 96
    implicitHeight: 96

    Button { id: button; objectName: "buttonSwitch"; anchors.centerIn: parent; icon: "chevron_right" }
}

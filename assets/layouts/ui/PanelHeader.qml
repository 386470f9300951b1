import QtQuick
import Brindlewick

// The top of a screen's card: the way back, the title and the way out.
Item {
    id: header

    property bool closable: true
    property alias title: label.text

    objectName: "panelHeader"
    implicitHeight: Theme.headerHeight

    IconButton {
        objectName: "buttonBack"
        x: Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        visible: false
        icon: "arrow_back"
        flat: true
    }
    Title {
        id: label

        objectName: "textHeader"
        anchors.fill: parent
        anchors.leftMargin: Theme.touchSize + Theme.padding
        anchors.rightMargin: anchors.leftMargin
        centered: true
    }
    CloseButton {
        x: header.width - width - Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        visible: header.closable
    }
    Divider { width: header.width; anchors.bottom: parent.bottom }
}

import QtQuick
import QtQuick.Layouts
import Brindlewick

// A company and its final score.
InnerCard {
    implicitWidth: 480
    implicitHeight: Theme.touchSize

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.spacing
        anchors.rightMargin: Theme.spacing
        spacing: Theme.spacing

        Heading { objectName: "textName"; Layout.fillWidth: true }
        Label { objectName: "textScore"; size: Theme.headingSize; strong: true; color: Theme.confirm }
    }
}

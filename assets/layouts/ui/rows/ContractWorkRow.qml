import QtQuick
import QtQuick.Layouts
import Brindlewick
import ".."

// A job on the contract board.
ListRow {
    component Figure: Column {
        property alias picture: figure.picture
        property alias caption: caption.text

        Layout.preferredWidth: 110
        spacing: 2

        IconText { id: figure; anchors.horizontalCenter: parent.horizontalCenter; strong: true; size: Theme.headingSize }
        Line { id: caption; width: parent.width; size: Theme.smallSize; color: Theme.quietInk; centered: true }
    }

    implicitHeight: 108

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.padding
        anchors.rightMargin: Theme.margin
        spacing: Theme.spacing

        Column {
            Layout.fillWidth: true
            spacing: 4

            Heading { objectName: "textName"; width: parent.width }
            Caption { objectName: "textDescription"; width: parent.width; maximumLineCount: 3; elide: Text.ElideRight }
        }
        Figure { objectName: "requiredD"; picture: "icon_design"; caption: qsTr("Design") }
        Figure { objectName: "requiredT"; picture: "icon_technology"; caption: qsTr("Technology") }
        Figure { objectName: "weeks"; Layout.preferredWidth: 156; picture: "icon_time"; caption: qsTr("Deadline") }
        Divider { implicitHeight: 64 }
        Column {
            Layout.preferredWidth: 160
            spacing: 4

            Heading { objectName: "textPay"; width: parent.width; color: Theme.confirm }
            Line { objectName: "textPenalty"; width: parent.width; size: Theme.smallSize; color: Theme.quietInk }
        }
    }
}

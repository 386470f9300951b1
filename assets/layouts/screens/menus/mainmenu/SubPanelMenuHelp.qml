import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

Page {
    property real itemFadeDelay: 0.02

    headerLocaKey: "Help"

    ColumnLayout {
        objectName: "overview"
        anchors.fill: parent

        ScrollList { Layout.fillWidth: true; Layout.fillHeight: true; Layout.rightMargin: -gutter; lanes: 2 }
        Caption {
            objectName: "textStartGame"
            Layout.fillWidth: true
            centered: true
            size: Theme.textSize
            text: qsTr("Start a game, and every tutorial that you meet will be kept here.")
        }
    }
    ColumnLayout {
        objectName: "containerHelpText"
        anchors.fill: parent
        spacing: Theme.spacing

        InnerCard {
            Layout.fillWidth: true
            Layout.fillHeight: true

            ScrollView {
                objectName: "reader"
                anchors.fill: parent
                anchors.margins: Theme.spacing
                anchors.leftMargin: Theme.margin

                Label { objectName: "textHelpDescription"; width: parent.width; topPadding: Theme.gap; leading: Theme.proseLeading }
            }
        }
        RowLayout {
            Button { objectName: "buttonPreviousHint"; minimumWidth: 220; icon: "chevron_left"; text: qsTr("Previous") }
            Caption { objectName: "textPosition"; Layout.fillWidth: true; centered: true; size: Theme.textSize }
            Button { objectName: "buttonNextHint"; minimumWidth: 220; icon: "chevron_right"; iconAfterText: true; text: qsTr("Next") }
        }
    }
}

import QtQuick
import Brindlewick

Item {
    id: panel

    property bool warns: false
    property bool overOffice: false

    anchors.fill: parent

    Scrim {
        objectName: "prompt"
        color: panel.overOffice ? Theme.officeScrim : Theme.scrim

        DialogCard {
            anchors.centerIn: parent
            width: 780
            height: column.height

            Column {
                id: column

                width: parent.width
                bottomPadding: Theme.margin

                Item {
                    objectName: "titleBand"
                    width: column.width
                    height: Theme.headerHeight

                    Title { objectName: "title"; anchors.fill: parent; anchors.leftMargin: Theme.margin; anchors.rightMargin: Theme.margin; centered: true }
                    Divider { width: parent.width; anchors.bottom: parent.bottom }
                }
                Column {
                    x: Theme.margin
                    width: column.width - 2 * x
                    topPadding: Theme.margin
                    spacing: Theme.padding

                    Picture { objectName: "previewImage"; width: parent.width; height: 150 }
                    Label { objectName: "question"; width: parent.width; bottomPadding: Theme.gap; size: Theme.headingSize; centered: true; leading: Theme.proseLeading }
                    Row {
                        id: answers

                        readonly property real each: (width - spacing) / 2

                        width: parent.width
                        spacing: Theme.spacing

                        Button { objectName: "buttonNo"; width: answers.each; decisive: true }
                        Button { objectName: "buttonYes"; width: answers.each; decisive: true; tone: panel.warns ? Theme.danger : Theme.confirm }
                    }
                }
            }
        }
    }
}

import QtQuick
import QtQuick.Layouts
import Brindlewick
import ".."

// A publisher's offer.
ListRow {
    id: row

    property bool unlicensed

    implicitHeight: 140

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.spacing
        anchors.rightMargin: Theme.margin
        spacing: Theme.spacing

        Column {
            Layout.preferredWidth: 150

            Picture { objectName: "imagePlatform"; width: parent.width; height: 78 }
            Line { objectName: "textPlatform"; width: parent.width; size: Theme.smallSize; strong: true; centered: true; color: row.unlicensed ? Theme.danger : Theme.ink }
        }
        Column {
            Layout.fillWidth: true
            spacing: 4

            Heading { objectName: "textName"; width: parent.width }
            Line { objectName: "textDescription"; width: parent.width; size: Theme.smallSize; color: Theme.quietInk }
            Line { id: topicNote; objectName: "textTopicNotResearched"; visible: text !== ""; width: parent.width; size: Theme.smallSize; strong: true; color: Theme.danger }
            Button { objectName: "buttonBuyLicense"; height: topicNote.visible ? 40 : 52; textSize: 18; text: qsTr("Buy License") }
        }
        Label { objectName: "textReqs"; Layout.preferredWidth: 230; size: 18 }
        Divider { implicitHeight: 88 }
        Column {
            Layout.preferredWidth: 220
            spacing: 4

            Heading { objectName: "textPay"; width: parent.width; color: Theme.confirm }
            Line { objectName: "textRoyaltyRate"; width: parent.width; size: 18; strong: true }
            Line { objectName: "textPenalty"; width: parent.width; size: Theme.smallSize; color: Theme.quietInk }
        }
    }
}

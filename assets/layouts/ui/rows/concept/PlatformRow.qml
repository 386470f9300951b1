import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../.."
import "../../ratings"

ListRow {
    id: row

    property bool tooExpensive: false
    // It stands for there being no platform to pick.
    property bool placeholder: false
    property bool licensed: false
    property bool showsHints: true

    tone: tooExpensive ? Theme.neutral : Theme.innerCard

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: Theme.spacing
        anchors.topMargin: Theme.padding
        spacing: Theme.gap

        Picture { objectName: "icon"; Layout.fillWidth: true; Layout.preferredHeight: row.showsHints ? 184 : 270; opacity: row.tooExpensive ? 0.55 : 1 }
        Heading { objectName: "text"; Layout.fillWidth: true; size: 26; centered: true }
        Divider { Layout.fillWidth: true; visible: !row.placeholder }
        Figure { objectName: "marketShare"; visible: !row.placeholder; caption: qsTr("Marketshare: ") }
        Figure { objectName: "devCosts"; visible: !row.placeholder; caption: qsTr("Dev. cost: ") }
        Figure { objectName: "licenseCosts"; caption: qsTr("License cost: "); ink: row.tooExpensive ? Theme.danger : Theme.ink }
        Box {
            id: knowledge

            Layout.fillWidth: true
            Layout.fillHeight: true
            opacity: row.showsHints && !row.placeholder ? 1 : 0
            radius: Theme.smallRadius
            color: Theme.card

            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: knowledge.width
                spacing: 4

                Icon { anchors.horizontalCenter: parent.horizontalCenter; visible: unknown.visible && !audiences.visible; name: "help_outline"; tint: Theme.lockedInk }
                Caption { id: unknown; anchors.horizontalCenter: parent.horizontalCenter; width: 210; visible: !genres.visible; centered: true; text: qsTr("Game reports may reveal which genres suit it.") }
                GenreRating { id: genres; anchors.horizontalCenter: parent.horizontalCenter }
                PegiRating { id: audiences; anchors.horizontalCenter: parent.horizontalCenter }
            }
        }
        RowLayout {
            Layout.alignment: Qt.AlignHCenter
            Layout.fillHeight: false
            Layout.preferredHeight: Theme.touchSize + Theme.shadowDepth
            visible: !row.placeholder && (row.licensed || row.tooExpensive)
            spacing: Theme.gap

            Icon { name: row.licensed ? "verified_user" : "lock"; size: 24; tint: status.color }
            Label { id: status; size: 18; strong: true; color: row.licensed ? Theme.confirm : Theme.danger; text: row.licensed ? qsTr("Ready to use") : qsTr("Too expensive") }
        }
        Button {
            objectName: "buttonBuyLicense"
            Layout.fillWidth: true
            Layout.bottomMargin: Theme.shadowDepth
            implicitHeight: Theme.touchSize
            icon: "vpn_key"
            textSize: Theme.textSize
            text: qsTr("Buy License")
        }
    }
}

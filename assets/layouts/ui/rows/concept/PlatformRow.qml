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

    tone: tooExpensive ? Theme.neutral : Theme.innerCard

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: Theme.spacing
        anchors.topMargin: Theme.padding
        spacing: Theme.gap

        Picture { objectName: "icon"; Layout.fillWidth: true; Layout.preferredHeight: 184; opacity: row.tooExpensive ? 0.55 : 1 }
        Heading { objectName: "text"; Layout.fillWidth: true; size: 26; centered: true }
        Divider { Layout.fillWidth: true; visible: !row.placeholder }
        Figure { objectName: "marketShare"; visible: !row.placeholder; caption: qsTr("Marketshare: ") }
        Figure { objectName: "devCosts"; visible: !row.placeholder; caption: qsTr("Dev. cost: ") }
        Figure { objectName: "licenseCosts"; caption: qsTr("License cost: "); ink: row.tooExpensive ? Theme.danger : Theme.ink }
        GenreRating { Layout.alignment: Qt.AlignHCenter; Layout.topMargin: 4 }
        PegiRating { Layout.alignment: Qt.AlignHCenter }
        Item { Layout.fillHeight: true }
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

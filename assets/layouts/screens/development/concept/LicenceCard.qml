import QtQuick
import QtQuick.Layouts
import Brindlewick

InnerCard {
    id: card

    // The company meets every prerequisite.
    property bool qualifies: true

    objectName: "licenceInfo"
    visible: false

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: Theme.spacing + 4
        spacing: 12

        Heading { objectName: "licenceName"; Layout.fillWidth: true; size: 26 }
        ScrollView {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.rightMargin: -gutter

            Column {
                id: about

                width: parent.width
                spacing: 12

                Row {
                    spacing: Theme.spacing

                    Picture { objectName: "licencePoster"; width: demands.text === "" ? 240 : demands.lineCount > 2 ? 136 : 176; height: width }
                    Label { objectName: "licenceDescription"; width: about.width - x; size: 18 }
                }
                Box {
                    width: parent.width
                    height: demands.height + 2 * demands.y
                    visible: demands.text !== ""
                    radius: Theme.smallRadius
                    color: card.qualifies ? Theme.infoPale : Theme.dangerPale

                    Icon {
                        x: 12
                        y: 9
                        name: card.qualifies ? "info" : "lock"
                        size: 24
                        tint: card.qualifies ? Theme.info : Theme.danger
                    }
                    Label { id: demands; objectName: "restrictionText"; x: 46; y: 10; width: parent.width - x - 12; size: 18 }
                }
            }
        }
        Divider { Layout.fillWidth: true }
        RowLayout {
            spacing: Theme.gap

            Icon { name: "card_giftcard"; size: 24; tint: Theme.quietInk }
            Caption { objectName: "rewardCondition"; Layout.fillWidth: true }
            Label { objectName: "cooldownText"; strong: true }
            Row {
                objectName: "reward"
                spacing: Theme.gap

                Label { objectName: "rewardAmount"; height: Theme.iconSize; strong: true; color: Theme.confirm }
                Picture { objectName: "rewardImage"; width: Theme.iconSize; height: Theme.iconSize }
            }
        }
        Button { objectName: "buttonSelectLicence"; Layout.fillWidth: true; tone: Theme.confirm }
    }
}

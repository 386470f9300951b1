import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../.."
import "../../ratings"

ListRow {
    id: row

    property bool tooExpensive: false
    // A game of the show has been released.
    property bool completed: false
    // It pays no reward for now.
    property bool onCooldown: false

    showsTick: false

    Item {
        objectName: "details"
        anchors.fill: parent
        anchors.margins: 12

        Picture { id: poster; objectName: "icon"; width: 104; height: parent.height }
        Icon {
            id: mark

            anchors.right: parent.right
            name: row.completed ? "stars" : "star_border"
            size: 28
            tint: row.completed ? Theme.confirm : Theme.lockedInk
        }
        ColumnLayout {
            anchors.left: poster.right
            anchors.leftMargin: 12
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6

            Heading { objectName: "text"; Layout.fillWidth: true; Layout.rightMargin: mark.width + Theme.gap }
            RowLayout {
                spacing: Theme.gap

                Figure {
                    objectName: "cost"
                    Layout.fillWidth: false
                    caption: qsTr("ui/cost_lbl")
                    ink: row.tooExpensive ? Theme.danger : Theme.ink
                }
                Item { Layout.fillWidth: true }
                Icon { name: "card_giftcard"; size: 20; tint: Theme.quietInk }
                Label { objectName: "rewardText"; strong: true; color: row.onCooldown ? Theme.quietInk : Theme.confirm; font.strikeout: row.onCooldown }
                Picture { objectName: "rewardImage"; implicitWidth: 28; implicitHeight: 28; grey: row.onCooldown; opacity: row.onCooldown ? 0.5 : 1 }
            }
            PegiRating { }
        }
    }
}

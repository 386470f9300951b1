import QtQuick
import Brindlewick
import ".."

// One way to market a game.
ListRow {
    id: row

    // The id of the action, which chooses the picture.
    property string action
    readonly property var pictures: ({ magazineAdverts: "icon_magazine_adverts", playableDemo: "icon_playable_demo", pressTour: "icon_press_tour", worldwideCampaign: "icon_worldwide_campaign" })

    implicitWidth: 480
    implicitHeight: 180

    Box {
        id: medal

        x: Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        width: 96
        height: 96
        radius: width / 2
        color: Theme.infoPale

        Picture { anchors.centerIn: parent; width: 60; height: 60; source: row.pictures[row.action] ?? "icon_marketing" }
    }
    Column {
        x: medal.x + medal.width + Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        width: row.width - x - Theme.margin
        spacing: Theme.gap

        Heading { objectName: "textName"; width: parent.width }
        Caption { objectName: "textDescription"; width: parent.width; size: 18 }
        ItemCost { }
    }
}

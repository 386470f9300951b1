import QtQuick
import Brindlewick

// The layers are pictures of one size, stacked from the back.
Box {
    radius: Theme.radius
    color: Theme.infoPale

    Item {
        anchors.fill: parent
        anchors.margins: Theme.gap

        Picture { objectName: "chair"; anchors.fill: parent }
        Picture { objectName: "pants"; anchors.fill: parent }
        Picture { objectName: "desk"; anchors.fill: parent }
        Picture { objectName: "hands"; anchors.fill: parent }
        Picture { objectName: "body"; anchors.fill: parent }
        Picture { objectName: "head"; anchors.fill: parent }
    }
    InnerCard {
        x: Theme.rowSpacing
        y: Theme.rowSpacing
        width: 88
        height: 88

        Picture { objectName: "face"; anchors.fill: parent; anchors.margins: 6 }
    }
}

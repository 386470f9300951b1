import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    closable: false
    cardWidth: 1180
    cardHeight: 654
    topRoom: Theme.compactBarRoom
    footer: ConfirmButton { id: close; text: qsTr("Close") }
    footerRight: Caption { visible: !close.visible; text: qsTr("Tap to speed up") }

    BoothPicture {
        objectName: "booth"
        scale: Math.min(parent.height / height, (results.x - Theme.padding) / width)
        clip: true

        Item { objectName: "crowd" }
        // Keeps the crowd out of the picture's round corners.
        Box { z: 1; anchors.fill: parent; anchors.margins: -Theme.radius; radius: 2 * Theme.radius; borderColor: Theme.card; borderWidth: Theme.radius }
        // Whoever stands nearer hides those behind.
        Template { objectName: "visitor"; Picture { z: y + height } }
    }
    CrowdResults { id: results; anchors.right: parent.right; caption: qsTr("Visitors"); digitCount: 7 }
}

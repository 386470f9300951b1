import QtQuick
import Brindlewick
import "../../../ui"
import "../../../ui/results"

ScreenCard {
    closable: false
    cardWidth: 1180
    cardHeight: 654
    topRoom: Theme.compactBarRoom
    footer: [
        ConfirmButton { id: close; text: qsTr("Close") },
        Caption { visible: !close.visible; text: qsTr("Tap to speed up") }
    ]

    Item {
        objectName: "booth"
        width: 800
        height: 500
        scale: Math.min(parent.height / height, (results.x - Theme.padding) / width)
        transformOrigin: Item.TopLeft
        clip: true

        Picture { objectName: "scenery"; anchors.fill: parent }
        Item { objectName: "signs" }
        Item { objectName: "crowd" }
        Template { objectName: "sign"; Label { size: 40; minimumPixelSize: 10; fontSizeMode: Text.Fit; leading: 1; strong: true; centered: true } }
        Template { objectName: "platformIcon"; Picture { } }
        // Whoever stands nearer hides those behind.
        Template { objectName: "visitor"; Picture { z: y + height } }
    }
    CrowdResults { id: results; anchors.right: parent.right; caption: qsTr("Visitors"); digitCount: 7 }
}

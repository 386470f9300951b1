import QtQuick
import Brindlewick
import "../../../ui"

Item {
    property int maxItemCount: 6
    property real slotHeight: 84
    // Seconds.
    property real timeMaxPreviewText: 6
    property real consecutiveSideSpawnDelay: 0.25
    property real animationNotificationDuration: 0.4
    property var animationNotificationSizeX: [0, 0, 0.4, 0.75, 1, 1]
    property var animationNotificationSizeY: [0, 0, 0.5, 0.55, 1, 1]

    anchors.fill: parent

    // The corner from which the cards are stacked.
    Item {
        x: 14
        y: parent.height - Theme.gap

        Item { objectName: "spawnPosition"; y: -620 }
        Item { objectName: "fadeOutPosition"; x: -120 }
        Item { objectName: "cards" }
    }
    Item { objectName: "dialogPlace"; anchors.centerIn: parent; width: Theme.dialogWidth; height: Theme.dialogHeight }
    Item {
        id: opening

        property real progress: 0

        objectName: "opening"
        anchors.fill: parent

        Backdrop { opacity: opening.progress }
        Card { objectName: "openingSheet"; radius: Theme.largeRadius }
    }
}

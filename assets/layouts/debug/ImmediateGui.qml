import QtQuick
import Brindlewick

// The controls of the developers' overlays. Only the cheat menu lies over them.
Item {
    objectName: "debugOverlays"
    anchors.fill: parent
    z: 999

    Item { objectName: "areas"; anchors.fill: parent }
    Item {
        objectName: "templates"

        Template { objectName: "area"; Column { spacing: Theme.gap } }
        Template { objectName: "row"; Flow { width: parent.width; spacing: Theme.gap / 2 } }
        Template { objectName: "space"; Item { } }
        Template { objectName: "textField"; TextField { implicitWidth: 300; implicitHeight: 36; size: Theme.smallSize } }
        Template {
            objectName: "button"

            Button { implicitHeight: 30; padding: Theme.gap + 2; textSize: Theme.smallSize; radius: Theme.gap; shadowDepth: 2 }
        }
        Template {
            objectName: "label"

            Label {
                id: label

                padding: Theme.gap / 2
                size: Theme.smallSize
                color: "black"

                Box { anchors.fill: parent; z: -1; visible: label.text !== ""; radius: Theme.gap / 2; color: Theme.card }
            }
        }
    }
}

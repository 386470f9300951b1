import QtQuick
import Brindlewick

// The fades behind which screens may change, each under its name.
Item {
    objectName: "PanelFadeState"
    anchors.fill: parent

    Ground {
        id: dusk

        property real totalFadeDuration: 0.6

        objectName: "default"
        visible: false

        SequentialAnimation on opacity {
            running: dusk.visible

            NumberAnimation { from: 0; to: 1; duration: dusk.totalFadeDuration * 500 }
            NumberAnimation { from: 1; to: 0; duration: dusk.totalFadeDuration * 500 }
        }
    }
}

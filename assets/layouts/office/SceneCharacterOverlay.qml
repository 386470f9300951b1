import QtQuick
import Brindlewick

// A staff member's place in the world, with the name tag.
Item {
    WorldPixels {
        objectName: "transformName"

        Box {
            anchors.centerIn: parent
            width: tag.width + Theme.padding
            height: 36
            radius: height / 2
            color: Qt.rgba(Theme.ink.r, Theme.ink.g, Theme.ink.b, 0.82)
            visible: name.text !== "" || expert.source !== ""

            Row {
                id: tag
                anchors.centerIn: parent
                spacing: name.text === "" ? 0 : Theme.gap

                Box {
                    width: 30
                    height: 30
                    radius: 15
                    color: Theme.card
                    visible: expert.source !== ""

                    Picture { id: expert; objectName: "iconExpert"; anchors.centerIn: parent; width: 24; height: 24 }
                }
                Line {
                    id: name
                    objectName: "textName"
                    width: Math.min(implicitWidth, 240)
                    height: 30
                    size: 24
                    fontSizeMode: Text.FixedSize
                    strong: true
                    color: Theme.lightInk
                }
            }
        }
    }
}

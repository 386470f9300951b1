import QtQuick
import Brindlewick
import "../../../ui"

Page {
    headerLocaKey: "Credits"

    component Fade: Rectangle {
        width: parent.width
        height: Theme.margin
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.groundTop }
            GradientStop { position: 1; color: Qt.alpha(Theme.groundTop, 0) }
        }
    }

    Box { anchors.fill: parent; radius: Theme.radius; color: Theme.groundTop }
    Item {
        anchors.fill: parent
        anchors.margins: Theme.gap
        clip: true

        Column {
            objectName: "credits"
            y: 96
            width: parent.width
            spacing: Theme.margin

            Picture { width: parent.width; height: 112; source: "logo" }
            Credit { role: qsTr("A game by"); names: "Corvantis Games" }
            Credit { role: qsTr("Published by"); names: "Velmora" }
            Credit { role: qsTr("Design, code, art, music and words"); names: qsTr("The Brindlewick developers") }
            Credit { role: qsTr("Lettering and symbols"); names: "Lato\nMaterial Icons\nNoto Color Emoji" }
            Credit { role: qsTr("Instruments"); names: "FluidR3 GM" }
            Credit { role: qsTr("Built with"); names: "Qt, OpenAL Soft, Ogg Vorbis,\nnlohmann/json, fmt, libzip, zlib, OpenSSL" }
            Credit { role: qsTr("And you"); names: qsTr("Thank you for playing!") }
        }
        Fade { }
        Fade { anchors.bottom: parent.bottom; rotation: 180 }
    }
}

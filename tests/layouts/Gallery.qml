import QtQuick
import QtQuick.Layouts
import Brindlewick

// Every shared control, in each of its states.
Item {
    anchors.fill: parent

    Card {
        anchors.fill: parent
        anchors.margins: Theme.padding
        radius: Theme.largeRadius

        ColumnLayout {
            anchors.fill: parent
            anchors.margins: Theme.padding
            spacing: Theme.spacing

            RowLayout {
                IconButton { objectName: "back"; icon: "arrow_back"; flat: true }
                Title { objectName: "title"; Layout.fillWidth: true; centered: true; text: qsTr("Controls") }
                IconButton { icon: "menu"; tone: Theme.neutral }
            }
            Divider { Layout.fillWidth: true }
            Row {
                spacing: Theme.spacing

                Button { objectName: "confirm"; width: 220; tone: Theme.confirm; text: "Select" }
                Button { icon: "science"; text: "Research" }
                Button { tone: Theme.danger; icon: "delete"; text: "Trash" }
                Button { selected: true; text: "Chosen" }
                Button { objectName: "inactive"; inactive: true; text: "Too dear" }
                Button { objectName: "disabled"; interactable: false; icon: "lock" }
                Button { width: 190; tone: Theme.info; text: "A caption far too long to fit" }
            }
            RowLayout {
                spacing: Theme.margin

                ColumnLayout {
                    Layout.maximumWidth: 340
                    spacing: 0

                    TextField { objectName: "field"; Layout.fillWidth: true; placeholder: "Company name" }
                    Toggle { objectName: "toggle"; Layout.fillWidth: true; text: "Music" }
                    CheckBox { objectName: "check"; Layout.fillWidth: true; text: "Show hints"; selected: true }
                    Slider { objectName: "slider"; Layout.fillWidth: true; to: 10; step: 1; value: 3 }
                    ProgressBar { objectName: "bar"; Layout.fillWidth: true; text: "Level Design" }
                    Label { objectName: "rich"; Layout.fillWidth: true; Layout.topMargin: Theme.spacing }
                    Caption { objectName: "typed"; Layout.fillWidth: true; Layout.fillHeight: true }
                    Row {
                        spacing: Theme.gap

                        Chip { text: "E +++"; color: Theme.confirmPale; ink: Theme.confirm }
                        Chip { text: "M --"; color: Theme.dangerPale; ink: Theme.danger }
                        Picture { source: "emoji:🐉"; grey: true }
                        Icon { name: "star"; size: 48; tint: Theme.selected; fill: 0.5 }
                        Icon { name: "watch_later"; size: 48; fill: 0.7; fillDirection: Picture.Clockwise }
                    }
                }
                Slider { objectName: "upright"; Layout.fillHeight: true; upright: true; tone: Theme.design }
                ScrollView {
                    objectName: "scroll"
                    Layout.fillWidth: true
                    Layout.fillHeight: true

                    Flow { objectName: "tiles"; width: parent.width; spacing: Theme.spacing }
                }
                // No `Column`, which would move the slot up as soon as the face is dragged out of it.
                Item {
                    Layout.alignment: Qt.AlignTop
                    implicitWidth: slot.width
                    implicitHeight: slot.y + slot.height

                    Card {
                        objectName: "face"
                        width: 96
                        height: 96
                        color: Theme.infoPale
                        draggable: true
                        scale: pulse.value

                        Clip { id: pulse; objectName: "pulse"; duration: 0.5; keys: [0, 1, 0.5, 1.2, 1, 1]; cues: ({ "peak": 0.5 }) }
                        Picture { anchors.centerIn: parent; source: "emoji:🕵️" }
                    }
                    TouchArea {
                        id: slot
                        objectName: "slot"
                        y: height + Theme.spacing
                        width: 96
                        height: 96
                        dropTarget: true

                        InnerCard { anchors.fill: parent }
                    }
                }
            }
        }
    }
    Template {
        objectName: "tile"

        Tile {
            id: tile

            Picture { objectName: "icon"; x: 51; y: 24; width: 80; height: 80; visible: !tile.locked; grey: tile.dimmed }
            Heading { objectName: "text"; y: 124; width: tile.width; centered: true; visible: !tile.locked }
        }
    }
    Scrim { objectName: "scrim"; visible: false }
}

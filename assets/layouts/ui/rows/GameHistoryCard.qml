import QtQuick
import QtQuick.Layouts
import Brindlewick
import ".."
import "../ratings"
import "../results"

ListRow {
    readonly property color colorNegative: Theme.danger
    readonly property color colorPositive: Theme.ink

    // It stays white while it is only there to be read.
    color: selected || pressed && interactable ? Theme.selectedPale : tone

    component Stat: WidgetGameHistoryStat { objectName: "stat"; Layout.fillHeight: true }
    component Trait: Picture { implicitWidth: 44; implicitHeight: 44 }

    ColumnLayout {
        anchors.fill: parent
        anchors.margins: Theme.spacing
        spacing: Theme.gap

        Label {
            objectName: "textTitle"
            Layout.fillWidth: true
            Layout.leftMargin: Theme.spacing
            Layout.rightMargin: Theme.spacing
            Layout.preferredHeight: 48
            size: 26
            leading: 1
            strong: true
            centered: true
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.captionSize
        }
        RowLayout {
            Layout.fillHeight: false
            spacing: 12

            Picture { objectName: "imagePlatform"; implicitWidth: 100; implicitHeight: 80 }
            ColumnLayout {
                spacing: 4

                RowLayout {
                    spacing: 4

                    Trait { objectName: "imageTopic" }
                    Trait { objectName: "imageGenre1" }
                    Trait { objectName: "imageGenre2" }
                    Box {
                        objectName: "audience"
                        implicitWidth: 34
                        implicitHeight: 34
                        radius: 17

                        Line { objectName: "textAudience"; anchors.fill: parent; size: 18; strong: true; centered: true; color: Theme.lightInk }
                    }
                }
                Caption {
                    objectName: "textPlatform"
                    Layout.fillWidth: true
                    Layout.preferredHeight: 40
                    leading: 1.1
                    fontSizeMode: Text.Fit
                    minimumPixelSize: Theme.captionSize
                    elide: Text.ElideRight
                }
            }
        }
        Box {
            Layout.fillWidth: true
            implicitHeight: 56
            radius: Theme.smallRadius
            color: Theme.groundTop

            Label { id: score; objectName: "textScore"; x: Theme.spacing; height: parent.height; size: 38; strong: true; color: Theme.gold }
            Label { objectName: "textScoreDecimals"; anchors.left: score.right; anchors.baseline: score.baseline; strong: true; color: Theme.gold }
            StarsRatingSimple { objectName: "stars"; x: parent.width - width - 12; y: 12; emptyTint: Theme.quietInk }
        }
        ColumnLayout {
            spacing: 2

            Stat { }
            Stat { }
            Stat { }
            Stat { }
            Stat { }
            Stat { }
            Stat { }
        }
    }
}

import QtQuick
import QtQuick.Layouts
import Brindlewick

// One focus area: its name above a slider or, when `compact`, beside it. What is put inside stands at its right.
InnerCard {
    id: area

    // Of one without a picture.
    property color plainTone
    readonly property color tone: Theme.areaTones[icon.source] ?? plainTone
    property bool compact: false
    // The name and the slider stand closer together.
    property bool tight: false
    default property alias side: sideRoom.data

    objectName: "focusSlider"
    implicitHeight: compact ? Theme.touchSize : 108

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.spacing
        anchors.rightMargin: Theme.gap
        spacing: Theme.gap

        GridLayout {
            Layout.fillWidth: true
            Layout.rightMargin: Theme.gap
            columns: area.compact ? 2 : 1
            rowSpacing: area.tight ? Math.round(Math.min(Theme.gap, (area.height - 72) / 3)) : 0
            columnSpacing: Theme.spacing

            RowLayout {
                Layout.topMargin: area.compact || area.tight ? 0 : Theme.gap
                Layout.preferredHeight: area.tight ? 30 : 36
                Layout.preferredWidth: 300
                Layout.fillWidth: !area.compact
                Layout.fillHeight: false
                spacing: Theme.gap

                Picture { id: icon; objectName: "icon"; Layout.preferredWidth: area.tight ? 28 : 32; Layout.preferredHeight: Layout.preferredWidth; visible: source !== "" }
                Heading { objectName: "textFeature"; Layout.fillWidth: true; Layout.preferredWidth: 100 }
                Chip {
                    // Whether it is known for this very topic.
                    property bool certain: true

                    objectName: "hint"
                    size: Theme.smallSize
                    color: certain ? Theme.infoPale : Theme.neutral
                    ink: certain ? Theme.info : Theme.quietInk
                }
                Caption { objectName: "textLevel"; visible: text !== "" }
                Label { objectName: "textShare"; Layout.preferredWidth: 48; horizontalAlignment: Text.AlignRight; strong: true }
            }
            Slider { objectName: "slider"; Layout.fillWidth: true; Layout.preferredHeight: area.tight ? 42 : implicitHeight; tone: area.tone }
        }
        Row { id: sideRoom }
    }
}

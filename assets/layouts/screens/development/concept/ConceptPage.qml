import QtQuick
import QtQuick.Layouts
import Brindlewick
import "../../../ui"

// The whole concept at a glance. It grows from three large choices to the full set as the company learns more.
Page {
    id: page

    property bool hasSizes: false
    property bool hasAudiences: false
    property bool hasEngines: false

    objectName: "pageConcept"
    isStartPanel: true
    headerLocaKey: "Game Concept"

    component PlatformSlot: ChoiceSlot {
        id: slot

        objectName: "buttonPlatform"

        Heading { objectName: "textPlatformName"; anchors.fill: slot.caption; size: slot.caption.size; centered: slot.tall }
    }
    component Size: OptionToggle {
        property alias picture: picture.source

        objectName: "buttonSize"

        Picture { id: picture; x: 10; y: 12; width: 32; height: 32 }
    }
    component Audience: OptionToggle {
        id: audience

        property color badgeColor

        objectName: "buttonAudience"

        Box {
            x: 10
            y: 12
            width: 32
            height: 32
            radius: 16
            color: audience.selected ? audience.badgeColor : Theme.neutral

            Line { objectName: "textShortLabel"; anchors.fill: parent; size: 18; strong: true; centered: true; color: Theme.inkOn(parent.color) }
        }
    }

    ColumnLayout {
        anchors.fill: parent
        anchors.bottomMargin: next.height + Theme.padding
        spacing: 12

        RowLayout {
            spacing: Theme.padding

            TextField { objectName: "inputName"; Layout.fillWidth: true; size: 24 }
            Toggle {
                property bool fixed: false

                objectName: "buttonMMO"
                inactive: fixed
                text: qsTr("MMO")
            }
        }
        RowLayout {
            Layout.fillHeight: true
            spacing: 12

            ChoiceGroup {
                id: topics

                title: qsTr("Topic")

                ChoiceSlot { objectName: "buttonTopic" }
            }
            ChoiceGroup {
                title: qsTr("Genre")

                ChoiceSlot { objectName: "buttonGenre" }
                ChoiceSlot { objectName: "buttonGenre" }
            }
            ChoiceGroup {
                title: qsTr("Platform")

                PlatformSlot { }
                PlatformSlot { }
                PlatformSlot { }
            }
            ChoiceGroup {
                visible: page.hasEngines
                title: qsTr("Engine")

                ChoiceSlot { objectName: "buttonEngine" }
            }
        }
        RowLayout {
            visible: page.hasSizes || page.hasAudiences
            Layout.fillHeight: false
            spacing: Theme.padding

            ChoiceGroup {
                visible: page.hasSizes
                implicitWidth: 118
                title: qsTr("Game Size")
                stacked: false

                Size { picture: "icon_sizesmall"; text: qsTr("Small") }
                Size { picture: "icon_sizemedium"; text: qsTr("Medium") }
                Size { picture: "icon_sizelarge"; text: qsTr("Large") }
                Size { picture: "icon_sizeaaa"; text: qsTr("AAA") }
            }
            ChoiceGroup {
                visible: page.hasAudiences
                title: qsTr("Target Audience")
                stacked: false

                Audience { }
                Audience { }
                Audience { }
            }
        }
    }

    // It joins the topic to the genres, on their lower edge.
    Chip {
        // From great (0) to terrible (4).
        property int rating: 0
        property bool oneGenre: true

        objectName: "hintCombo"
        x: topics.width + (12 - width) / 2
        y: topics.parent.y + topics.height - height + 12
        width: implicitWidth + (oneGenre ? Theme.padding : 2 * Theme.padding)
        height: 34
        visible: false
        radius: height / 2
        color: rating < 2 ? Theme.confirm : rating === 2 ? Theme.gold : Theme.danger
        ink: Theme.inkOn(color)
        size: 18
    }
    ConfirmButton {
        id: next

        objectName: "buttonNext"
        anchors.right: parent.right
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.shadowDepth
        text: qsTr("Next")
    }
    Box {
        objectName: "warning"
        anchors.right: next.left
        anchors.rightMargin: Theme.spacing
        anchors.verticalCenter: next.verticalCenter
        width: Math.min(600, warning.implicitWidth + 64)
        height: Theme.touchSize
        visible: false
        radius: Theme.smallRadius
        color: Theme.dangerPale
        borderColor: Theme.danger
        borderWidth: Theme.line

        Icon { x: 12; y: 14; name: "warning"; size: 28; tint: Theme.danger }
        Label { id: warning; objectName: "textWarning"; x: 48; width: parent.width - 60; height: parent.height; size: 18; strong: true }
    }
}

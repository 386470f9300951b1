import QtQuick
import QtQuick.Layouts
import Brindlewick
import ".."
import "../../../ui"

ScreenCard {
    id: screen

    // The form waits until the player has read the welcome story.
    property bool welcoming: false

    card.visible: !welcoming
    headerLocaKey: "Found Your Company"
    closable: false
    topRoom: Theme.padding
    cardHeight: 660

    ColumnLayout {
        width: 440
        height: parent.height
        spacing: Theme.rowSpacing

        WidgetFounderPreview {
            objectName: "preview"
            Layout.fillWidth: true
            Layout.fillHeight: true

            IconButton {
                objectName: "buttonRandomize"
                x: parent.width - width - Theme.rowSpacing
                y: Theme.rowSpacing
                icon: "casino"
            }
        }
        Row {
            spacing: Theme.rowSpacing

            LookStepper { objectName: "hair"; width: 214; text: qsTr("Hair") }
            LookStepper { objectName: "clothes"; width: 214; text: qsTr("Clothes") }
        }
    }
    Column {
        id: form
        x: 440 + Theme.margin
        width: parent.width - x
        spacing: Theme.gap

        SectionTitle { width: form.width; text: qsTr("What is your company called?") }
        TextField { objectName: "inputCompanyName"; width: form.width }
        SectionTitle { width: form.width; topPadding: Theme.gap; text: qsTr("And who are you?") }
        TextField { objectName: "inputPlayerName"; width: form.width }
        Row {
            topPadding: 4
            bottomPadding: Theme.spacing
            spacing: Theme.rowSpacing

            Button { objectName: "toggleMale"; width: (form.width - parent.spacing) / 2; height: Theme.touchSize; icon: selected ? "check" : ""; text: qsTr("Male") }
            Button { objectName: "toggleFemale"; width: (form.width - parent.spacing) / 2; height: Theme.touchSize; icon: selected ? "check" : ""; text: qsTr("Female") }
        }
        Divider { width: form.width }
        Toggle { objectName: "toggleSettings"; width: form.width; text: qsTr("Advanced Options") }
        Grid {
            objectName: "advancedOptions"
            columns: 2
            rowSpacing: Theme.rowSpacing
            verticalItemAlignment: Grid.AlignVCenter

            Line { width: form.width - 320; text: qsTr("Game length") }
            Button { objectName: "buttonGameLength"; width: 320; height: Theme.touchSize; textSize: Theme.textSize }
            Line { width: form.width - 320; text: qsTr("Pirate Mode") }
            Button { objectName: "buttonPirateMode"; width: 320; height: Theme.touchSize; textSize: Theme.textSize }
        }
    }

    footer: ConfirmButton { objectName: "buttonContinue"; text: qsTr("ui/continue") }
    overlay: [
        WelcomeLogo { visible: screen.welcoming },
        Popup {
            objectName: "popupGameLength"
            title: qsTr("Game length")

            Explanation {
                bottomPadding: Theme.gap
                text: qsTr("A longer career spreads the history of the industry over more years, and leaves you more time with each platform. You can keep playing after the final score.")
            }
            Button { objectName: "buttonFast"; width: parent.width; icon: selected ? "check" : "" }
            Button { objectName: "buttonDefault"; width: parent.width; icon: selected ? "check" : "" }
            Button { objectName: "buttonLong"; width: parent.width; icon: selected ? "check" : "" }
        },
        Popup {
            objectName: "popupPirateMode"
            title: qsTr("Pirate Mode")

            Picture { width: parent.width; height: 88; source: "icon_topic_pirates" }
            Explanation {
                text: qsTr("Pirates copy your games, and most of your sales go with them. You will have to research copy protection, and perhaps sell shares, just to stay afloat.")
            }
            Explanation {
                bottomPadding: Theme.gap
                strong: true
                color: Theme.danger
                text: qsTr("This is very hard, and cannot be changed later.")
            }
            SectionTitle { width: parent.width; centered: true; text: qsTr("Switch Pirate Mode to:") }
            Button { objectName: "buttonOnOff"; width: parent.width }
        }
    ]
}

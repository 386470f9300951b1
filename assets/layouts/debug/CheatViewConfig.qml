pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Brindlewick

// A template for each view of the cheat menu. A colour scheme sets a view's `primary` and `secondary`.
Item {
    component Stack: Column {
        width: parent.width
        spacing: Theme.gap
    }
    component Action: Button {
        implicitHeight: 44
        textSize: Theme.textSize
        shadowDepth: 3
    }

    Template {
        objectName: "CheatScreenView"

        Item {
            id: screen

            property int preferredSortingOrder: 1000

            objectName: "cheatMenu"
            anchors.fill: parent

            Card {
                objectName: "cheatPanel"
                width: screen.width >= screen.height ? screen.width / 2 : screen.width
                height: screen.height
                radius: 0

                IconButton { objectName: "cheatBack"; x: Theme.gap; y: Theme.gap; flat: true; icon: "arrow_back" }
                Title { anchors.horizontalCenter: parent.horizontalCenter; height: Theme.headerHeight; text: "Cheats" }
                IconButton { objectName: "cheatClose"; x: parent.width - width - Theme.gap; y: Theme.gap; flat: true; icon: "close" }
                ScrollView {
                    objectName: "cheatScroll"
                    anchors.fill: parent
                    anchors.margins: Theme.gap
                    anchors.leftMargin: Theme.padding
                    anchors.topMargin: Theme.headerHeight

                    Stack { objectName: "pages"; bottomPadding: Theme.gap }
                }
            }
        }
    }
    Template { objectName: "CheatMainPageView"; Stack { objectName: "mainPage"; spacing: Theme.rowSpacing } }
    Template {
        objectName: "CheatButtonView"

        Action {
            property color primary: Theme.sand
            property color secondary: Theme.ink

            width: parent.width
            height: 52
            tone: primary
            ink: secondary
        }
    }
    Template {
        objectName: "CheatPageView"

        Stack {
            id: page

            property color primary: Theme.groundTop
            property color secondary: Theme.lightInk

            objectName: "cheatPage"

            Box {
                width: parent.width
                height: 44
                radius: Theme.smallRadius
                color: page.primary

                Heading { objectName: "title"; anchors.fill: parent; centered: true; color: page.secondary }
            }
        }
    }
    Template {
        objectName: "CheatGroupView"

        Stack { Heading { objectName: "title"; width: parent.width; color: Theme.quietInk } }
    }
    Template {
        objectName: "CheatSplitterView"

        Box {
            property color primary: Theme.hairline

            objectName: "splitter"
            width: parent.width
            height: Theme.line
            color: primary
        }
    }

    // Entries.
    Template {
        objectName: "CheatOperationView"

        Item {
            id: operation

            property string caption
            property color primary: Theme.sand
            property color secondary: Theme.ink

            width: parent.width
            height: Math.max(inputs.height, apply.height + apply.shadowDepth)

            Stack { id: inputs; objectName: "inputs"; width: operation.width / 2 - Theme.gap }
            Action {
                id: apply
                objectName: "apply"
                anchors.right: parent.right
                width: inputs.children.length > 0 ? operation.width / 2 : operation.width
                text: operation.caption
                tone: operation.primary
                ink: operation.secondary
            }
        }
    }
    Template {
        objectName: "CheatDataGetterView"

        CheatRow {
            id: getter

            property string value

            Label { objectName: "value"; Layout.fillWidth: true; strong: getter.caption !== ""; text: getter.value }
        }
    }
    Template {
        objectName: "CheatMessageView"

        CheatRow {
            id: message

            property string value
            // None, Info, Warning or Error.
            property int messageType: 0

            Icon {
                name: ["", "info", "warning", "error"][message.messageType]
                tint: [Theme.ink, Theme.info, Theme.selected, Theme.danger][message.messageType]
            }
            Label { objectName: "value"; Layout.fillWidth: true; text: message.value }
        }
    }
    Template {
        objectName: "CheatImageGetterView"

        CheatRow {
            id: image

            property string picture
            property string value

            Picture { visible: image.picture !== ""; source: image.picture }
            Label { objectName: "value"; Layout.fillWidth: true; color: Theme.danger; text: image.value }
        }
    }
    Template { objectName: "CheatToggleView"; CheatSwitch { } }
    Template {
        objectName: "CheatSliderView"

        CheatRow {
            id: range

            primary: Theme.confirm

            Slider { objectName: "slider"; Layout.fillWidth: true; tone: range.primary }
        }
    }

    // Inputs. The choice list is also an entry.
    Template { objectName: "CheatBooleanInputView"; CheatSwitch { } }
    Template {
        objectName: "CheatTextInputView"

        Item {
            id: input

            property string caption
            // While it is being typed in.
            property bool lifted: false

            width: parent.width
            height: 44

            Label {
                objectName: "caption"
                y: input.lifted ? -11 : 11
                height: input.lifted ? 44 : 22
                size: Theme.smallSize
                strong: input.lifted
                text: input.caption
            }
            TextField { objectName: "field"; x: 64; width: input.width - x; height: 44; size: Theme.textSize }
        }
    }
    Template {
        objectName: "CheatDropDownView"

        Stack {
            id: dropDown

            property string caption
            property string choice
            property color primary: Theme.sand
            property color secondary: Theme.ink

            CheatRow {
                caption: dropDown.caption

                Action {
                    objectName: "unfold"
                    Layout.fillWidth: true
                    icon: "arrow_drop_down"
                    text: dropDown.choice
                    tone: dropDown.primary
                    ink: dropDown.secondary
                }
            }
            Stack { objectName: "options" }
            Template { objectName: "optionTemplate"; Action { objectName: "option"; width: parent.width; tone: Theme.neutral } }
        }
    }
}

import QtQuick
import Brindlewick
import "../../../ui"

// The project in hand, with its progress and its points.
Item {
    id: panel

    anchors.fill: parent

    Card {
        id: card

        property bool hasProject: false

        objectName: "projectCard"
        x: Theme.touchSize + 2 * Theme.hudMargin
        y: Theme.hudMargin
        width: counters.x + counters.width + Theme.gap
        height: Theme.hudHeight

        Heading {
            id: name

            objectName: "textGameName"
            x: Theme.spacing
            y: 6
            width: 236
            height: 28
            visible: card.hasProject
            elide: Text.ElideMiddle
        }
        Icon {
            x: name.x
            anchors.verticalCenter: parent.verticalCenter
            visible: !card.hasProject
            name: "free_breakfast"
            tint: Theme.lockedInk
        }
        Line {
            objectName: "textDetail"
            x: card.hasProject ? name.x : name.x + 44
            y: card.hasProject ? 33 : (card.height - height) / 2
            width: name.x + name.width - x
            height: card.hasProject ? 22 : 32
            size: card.hasProject ? Theme.smallSize : Theme.headingSize
            strong: !card.hasProject
        }
        ProgressBar { id: progress; objectName: "progress"; x: name.x; y: 59; width: name.width }
        Line {
            objectName: "textState"
            anchors.fill: progress
            anchors.leftMargin: progress.visible ? 10 : 0
            anchors.rightMargin: 10
            size: Theme.captionSize
            strong: true
        }
        Row {
            id: counters

            x: name.x + name.width + Theme.rowSpacing
            y: Theme.gap
            spacing: 4

            PointsCounter { objectName: "counterBugs"; idle: !card.hasProject; tone: Theme.bugs; name: qsTr("Bugs") }
            PointsCounter { objectName: "counterDesign"; idle: !card.hasProject; tone: Theme.design; name: qsTr("Design") }
            PointsCounter { id: technology; objectName: "counterTechnology"; idle: !card.hasProject; tone: Theme.technology; name: qsTr("Technology") }
            Item {
                objectName: "researchSlot"
                width: technology.width
                height: technology.height

                PointsCounter { objectName: "counterResearch"; tone: Theme.research; name: qsTr("Research") }
            }
        }
        PointsCounter { objectName: "counterEngine"; x: counters.x + technology.x; y: counters.y; tone: Theme.technology; name: qsTr("Engine") }
    }
    // Holds the research points beside the compact stats bar, above whatever screen is open.
    Card {
        objectName: "researchPill"
        x: panel.width - Theme.hudMargin - 3 * Theme.hudCell - Theme.rowSpacing - width
        y: Theme.rowSpacing
        width: Theme.hudCell
        height: 48
        visible: false
    }
}

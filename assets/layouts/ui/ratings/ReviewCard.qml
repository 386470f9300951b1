import QtQuick
import Brindlewick

// One reviewer's score, verdict and stars.
InnerCard {
    id: card

    // Seconds.
    property real starStepInterval: 0.1
    property real starsStartDelay: 0.2
    // 0 until it is settled. Then its board shows at a glance whether it is good, mixed or bad.
    property int score: 0

    objectName: "review"
    implicitHeight: 104
    opacity: visible ? 1 : 0

    Behavior on opacity { NumberAnimation { duration: Theme.leisurely } }

    Box {
        id: board

        x: Theme.rowSpacing
        y: x
        width: height
        height: card.height - 2 * y
        radius: Theme.radius - 2
        color: card.score === 0 ? Theme.groundTop : card.score > 7 ? Theme.confirm : card.score > 4 ? Theme.selected : Theme.danger
        borderColor: Theme.gold
        borderWidth: topScore.visible ? Theme.selectedLine : 0

        Behavior on color { ColorAnimation { duration: Theme.leisurely } }

        Label { objectName: "textScore"; anchors.centerIn: parent; size: Theme.displaySize; strong: true; color: card.score === 0 ? Theme.gold : Theme.inkOn(board.color) }
        Picture {
            id: topScore

            objectName: "topScore"
            x: board.width - 24
            y: -14
            width: 38
            height: 38
            rotation: 20
            source: "icon_top_score"
            scale: visible ? 1 : 0

            Behavior on scale { NumberAnimation { duration: Theme.leisurely; easing.type: Easing.OutBack; easing.overshoot: 4 } }
        }
    }
    Column {
        objectName: "verdict"
        x: board.x + board.width + Theme.padding
        anchors.verticalCenter: parent.verticalCenter
        width: card.width - x - 5 * 48 - 2 * Theme.spacing
        spacing: 2
        opacity: visible ? 1 : 0

        Behavior on opacity { NumberAnimation { duration: Theme.leisurely } }

        Label { objectName: "textReview"; width: parent.width; size: text.length > 100 ? Theme.smallSize : Theme.headingSize; strong: true }
        Line { objectName: "textMagazine"; width: parent.width; size: 18; color: Theme.quietInk }
    }
    Row {
        anchors.right: parent.right
        anchors.rightMargin: Theme.spacing
        anchors.verticalCenter: parent.verticalCenter

        Repeater { model: 5; RatingStar { } }
    }
}

import QtQuick
import Brindlewick

// One line of a career's statistics: what was counted, how many there were, and the points for them.
Item {
    id: stat

    readonly property int bonusWidth: 116

    implicitWidth: 512
    implicitHeight: 30

    Item {
        objectName: "content"
        anchors.fill: parent

        Line {
            objectName: "textName"
            anchors.verticalCenter: parent.verticalCenter
            width: figure.x - Theme.gap
            size: 17
            color: Theme.quietInk
        }
        Line {
            id: figure
            objectName: "textFigure"
            anchors.verticalCenter: parent.verticalCenter
            x: stat.width - stat.bonusWidth - width
            width: 84
            horizontalAlignment: Text.AlignRight
            size: 18
            strong: true
        }
        Line {
            objectName: "textBonus"
            anchors.verticalCenter: parent.verticalCenter
            x: stat.width - width
            width: stat.bonusWidth - Theme.gap
            horizontalAlignment: Text.AlignRight
            size: 17
            strong: true
            color: Theme.confirm
        }
        Divider { anchors.bottom: parent.bottom; width: parent.width }
    }
}

import QtQuick
import QtQuick.Layouts
import Brindlewick

// One line of a career's statistics in large, with the points that it is worth.
Box {
    implicitWidth: 900
    implicitHeight: 64
    radius: Theme.radius
    color: Theme.selectedPale
    borderColor: Theme.selected
    borderWidth: Theme.line

    RowLayout {
        anchors.fill: parent
        anchors.leftMargin: Theme.padding
        anchors.rightMargin: Theme.padding
        spacing: Theme.spacing

        Line { objectName: "textStat"; Layout.fillWidth: true; size: 26; strong: true; color: Theme.quietInk }
        RowLayout {
            objectName: "scoreBonus"
            Layout.fillWidth: false
            spacing: 0

            Icon { name: "add"; size: 26; tint: Theme.confirm }
            Label { objectName: "textScoreBonus"; size: 26; strong: true; color: Theme.confirm }
        }
    }
}

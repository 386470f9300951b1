import QtQuick
import Brindlewick

// The latest gains and losses, in either of two forms.
Item {
    id: log

    property real cashLogStayTime: 2
    property real cashLogFadeDuration: 0.25
    property real cashHeightResetDuration: 0.15

    width: 320

    Column { objectName: "entries"; width: log.width }
    Card {
        id: totals

        property string balance

        objectName: "totals"
        x: log.width - width
        width: 180
        height: Theme.hudHeight

        Column {
            anchors.fill: parent
            anchors.margins: 10
            spacing: 4

            ProgressBar { objectName: "earnings"; width: parent.width; height: 20 }
            ProgressBar { objectName: "expenses"; width: parent.width; height: 20; color: Qt.lighter(Theme.danger, 1.5) }
            Heading { width: parent.width; height: 24; size: Theme.textSize; centered: true; text: totals.balance }
        }
    }
}

import QtQuick
import Brindlewick

// An achievement's medal, with its name and what earns it.
InnerCard {
    implicitWidth: 440
    implicitHeight: Math.max(96, words.height + 2 * Theme.gap)

    Picture { id: medal; objectName: "icon"; x: Theme.rowSpacing; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
    Column {
        id: words

        anchors.left: medal.right
        anchors.right: parent.right
        anchors.margins: Theme.rowSpacing
        anchors.verticalCenter: parent.verticalCenter
        spacing: 4

        Heading { objectName: "textTitle"; width: parent.width; size: Theme.textSize }
        Caption { objectName: "textMessage"; width: parent.width }
    }
}

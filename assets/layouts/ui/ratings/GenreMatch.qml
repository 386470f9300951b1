import QtQuick
import Brindlewick

// A genre's picture over a hint such as "++".
Item {
    objectName: "genreMatch"
    implicitWidth: 36
    implicitHeight: 50

    Picture { objectName: "icon"; anchors.horizontalCenter: parent.horizontalCenter; width: 30; height: 30 }
    Line { objectName: "text"; y: 30; width: parent.width; size: Theme.smallSize; font.letterSpacing: 1; strong: true; centered: true }
}

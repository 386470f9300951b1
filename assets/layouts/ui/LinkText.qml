import QtQuick
import Brindlewick

// A text ("text") whose first link opens `linkUrl`.
TouchArea {
    property string linkUrl
    property alias size: label.size
    property alias centered: label.centered

    implicitWidth: label.implicitWidth
    implicitHeight: label.implicitHeight
    tappable: true

    Label { id: label; objectName: "text"; anchors.fill: parent }
}

import QtQuick
import Brindlewick

// One result of a convention or a stream.
InnerCard {
    id: stat

    property alias picture: icon.source

    objectName: "stat"
    implicitHeight: 84

    Picture { id: icon; x: Theme.spacing; anchors.verticalCenter: parent.verticalCenter; width: 48; height: 48 }
    Column {
        x: icon.x + icon.width + Theme.spacing
        anchors.verticalCenter: parent.verticalCenter
        width: stat.width - x - Theme.spacing
        spacing: 4

        Line { objectName: "textName"; width: parent.width; size: 18; color: Theme.quietInk }
        Title { objectName: "textImpact"; color: Theme.confirm }
    }
}

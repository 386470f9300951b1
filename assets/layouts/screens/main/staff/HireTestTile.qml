import QtQuick
import QtQuick.Layouts
import Brindlewick

// A test for applicants, and whom it finds.
Tile {
    id: tile

    property alias picture: icon.source
    property alias finds: caption.text

    objectName: "test"
    Layout.fillWidth: true
    Layout.fillHeight: true

    Column {
        anchors.centerIn: parent
        width: tile.width - 2 * Theme.spacing
        spacing: 6

        Picture { id: icon; width: parent.width; height: 72 }
        Heading { objectName: "text"; width: parent.width; centered: true }
        Caption { id: caption; width: parent.width; centered: true }
    }
}

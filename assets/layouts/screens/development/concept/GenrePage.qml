import QtQuick
import "../../../ui"
import "../../../ui/rows/concept"

Page {
    id: page

    property real itemFadeDelay: 0.04

    objectName: "pageGenre"
    headerLocaKey: "Pick Genre"

    component Genre: PictureRow { objectName: "genre"; pictureSize: 120 }

    RowGrid {
        objectName: "rows"
        anchors.fill: parent
        cellWidth: Math.floor((page.width - 2 * spacing) / 3)
        cellHeight: Math.floor((page.height - spacing) / 2)

        Genre { }
        Genre { }
        Genre { }
        Genre { }
        Genre { }
        Genre { }
    }
}

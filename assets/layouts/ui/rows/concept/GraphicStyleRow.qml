import QtQuick
import Brindlewick

PictureRow {
    id: row

    footRoom: 32

    Row {
        x: (row.width - width) / 2
        y: row.picture.y + row.picture.height + 44
        spacing: Theme.gap

        Picture { width: 26; height: 26; source: "icon_cash" }
        Line { objectName: "textCost"; height: 26; color: Theme.quietInk }
    }
}

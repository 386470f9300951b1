import QtQuick
import Brindlewick
import "../.."

// A choice that is a picture ("icon") over its name ("text"), with `footRoom` left free below them.
ListRow {
    id: row

    property alias picture: picture
    property real pictureSize: Math.min(140, Math.round(height * 0.44))
    property real footRoom: 0

    Picture {
        id: picture

        objectName: "icon"
        x: (row.width - width) / 2
        y: Math.round((row.height - row.footRoom - height - name.height - Theme.gap) / 2) + 4
        width: row.pictureSize
        height: row.pictureSize
        opacity: row.dimmed ? 0.45 : 1
    }
    Heading {
        id: name

        objectName: "text"
        x: Theme.gap
        y: picture.y + picture.height + Theme.gap
        width: row.width - 2 * x
        height: 30
        centered: true
        color: row.dimmed ? Theme.quietInk : Theme.ink
    }
}

import QtQuick
import Brindlewick
import "../../ratings"

PictureRow {
    id: row

    property bool undiscovered: false

    pictureSize: 72
    footRoom: 30
    picture.tint: undiscovered ? "black" : "white"
    picture.opacity: undiscovered ? 0.12 : dimmed ? 0.45 : 1
    color: undiscovered ? Theme.neutral : selected || pressed && !dimmed ? Theme.selectedPale : dimmed ? Theme.disabled : tone

    Icon {
        objectName: "goLocked"
        x: (row.width - width) / 2
        y: row.picture.y + row.picture.height + Theme.gap
        name: row.undiscovered ? "lock" : ""
        size: 28
        tint: Theme.lockedInk
    }
    PegiRating { x: (row.width - width) / 2; y: row.height - height - 10 }
}

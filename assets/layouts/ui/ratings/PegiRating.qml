import QtQuick
import Brindlewick

// Hints on the young, on everyone and on mature players.
Row {
    objectName: "pegiRating"
    spacing: 4

    component Audience: Chip {
        objectName: "audience"
        implicitWidth: 54
        implicitHeight: 26
        color: Theme.card
        borderColor: Theme.hairline
        borderWidth: 1
    }

    Audience { }
    Audience { }
    Audience { }
}

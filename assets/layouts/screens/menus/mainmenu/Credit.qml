import QtQuick
import Brindlewick

// A role, and who filled it.
Column {
    id: credit

    property alias role: heading.text
    property alias names: people.text

    width: parent.width
    spacing: 4

    Line { id: heading; width: credit.width; centered: true; size: 18; strong: true; color: Theme.gold }
    Label { id: people; width: credit.width; centered: true; size: 24; color: Theme.lightInk }
}

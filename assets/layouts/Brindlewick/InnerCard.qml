import QtQuick
import Brindlewick

// A white field on a card.
Box {
    color: Theme.innerCard
    radius: Theme.radius
    borderColor: Theme.hairline
    borderWidth: Theme.line
}

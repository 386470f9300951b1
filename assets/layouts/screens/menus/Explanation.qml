import QtQuick
import Brindlewick

// A few centred lines across a pop-up or a card.
Label {
    width: parent.width
    centered: true
    leading: Theme.proseLeading
}

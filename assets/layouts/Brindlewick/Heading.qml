import QtQuick
import Brindlewick

// The name of a card, row or section.
Line {
    size: Theme.headingSize
    strong: true
}

import QtQuick
import Brindlewick

// Two columns for the reactions of viewers. Put a `Template` named "bubble" inside, whose root is a `ReactionBubble`.
Item {
    property int steps: 5

    Item { objectName: "column"; width: parent.width / 2; height: parent.height }
    Item { objectName: "column"; x: width; y: -Theme.padding; width: parent.width / 2; height: parent.height }
}

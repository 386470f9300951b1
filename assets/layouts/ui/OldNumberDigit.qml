import QtQuick
import Brindlewick

// One digit of a counter board: two halves at rest, and the flaps that fall over them.
Item {
    id: digit

    property int number: -1
    property var flapInCurve: [0, 1, 1, 0]
    property var flapOutCurve: [0, 0, 1, 1]

    width: Math.round(height * 0.68)
    height: 72

    component Half: Item {
        id: half

        property int number: -1
        property bool lower: false

        y: lower ? height : 0
        width: parent.width
        height: parent.height / 2
        clip: true
        transformOrigin: lower ? Item.Top : Item.Bottom

        Box {
            y: -half.y
            width: half.width
            height: 2 * half.height
            radius: Theme.gap
            color: half.lower ? Theme.groundTop : Qt.lighter(Theme.groundTop, 1.2)

            Label { anchors.centerIn: parent; text: half.number < 0 ? "" : half.number; size: half.height * 1.5; leading: 1; strong: true; color: Theme.gold }
        }
    }

    Half { number: digit.number }
    Half { number: digit.number; lower: true }
    Half { objectName: "flapBG"; lower: true; visible: false }
    Half { objectName: "flapUp"; visible: false }
    Half { objectName: "flapDown"; lower: true; visible: false }
    Box { anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: Theme.line; color: Theme.scrim }
}

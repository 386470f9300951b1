import QtQuick
import Brindlewick

// A booth at a convention, and the signs that the company puts up there.
Item {
    width: 800
    height: 500
    transformOrigin: Item.TopLeft

    Picture { objectName: "scenery"; anchors.fill: parent }
    Item { objectName: "signs" }
    Template { objectName: "sign"; Label { size: 40; minimumPixelSize: 10; fontSizeMode: Text.Fit; leading: 1; strong: true; centered: true } }
    Template { objectName: "platformIcon"; Picture { } }
}

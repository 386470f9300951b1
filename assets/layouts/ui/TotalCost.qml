import QtQuick
import Brindlewick

// What a screen's choices come to, for `WidgetTotalCost`.
IconText {
    objectName: "totalCost"
    picture: "icon_cash"
    size: Theme.headingSize
    strong: true
}

import QtQuick
import Brindlewick

// The column of the products on the market.
Item {
    readonly property real cardSpacing: Theme.gap

    width: Theme.hudColumn

    Column { objectName: "cards"; spacing: parent.cardSpacing }
    Template { objectName: "saleGameTemplate"; SalesCard { } }
    Template { objectName: "saleMMOTemplate"; SalesCard { openHeight: 192 } }
    Template { objectName: "saleConsoleTemplate"; ConsoleSalesCard { } }
}

import QtQuick
import Brindlewick
import ".."

// A course, with how much it is known to teach of each skill.
PricedRow {
    details: Row {
        objectName: "hints"
        spacing: Theme.gap

        IconText { objectName: "dF"; spacing: 2; picture: "icon_design"; size: Theme.smallSize; strong: true; ink: Theme.confirm }
        IconText { objectName: "tF"; spacing: 2; picture: "icon_technology"; size: Theme.smallSize; strong: true; ink: Theme.confirm }
        IconText { objectName: "sF"; spacing: 2; picture: "icon_speed"; size: Theme.smallSize; strong: true; ink: Theme.confirm }
        IconText { objectName: "rF"; spacing: 2; picture: "icon_research"; size: Theme.smallSize; strong: true; ink: Theme.confirm }
    }
}

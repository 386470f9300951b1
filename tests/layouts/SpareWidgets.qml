import QtQuick
import Brindlewick
import "../../assets/layouts/ui"
import "../../assets/layouts/ui/ratings"

// The widgets that are kept for screens still to come.
ScreenCard {
    component Entry: InnerCard {
        width: 500
        height: Theme.touchSize

        Heading { objectName: "textRank"; x: Theme.gap; width: 80; height: parent.height; centered: true; color: Theme.quietInk }
        Heading { objectName: "textName"; x: 96; width: 224; height: parent.height }
        Heading { objectName: "textScore"; x: 328; width: 156; height: parent.height; horizontalAlignment: Text.AlignRight }
    }

    Column {
        objectName: "board"
        spacing: Theme.gap

        Column { objectName: "entries"; spacing: Theme.gap }
        Entry { objectName: "playerEntry"; color: Theme.selectedPale }
        Template { objectName: "entry"; Entry { } }
    }
    Entry {
        objectName: "country"
        anchors.bottom: parent.bottom

        Picture { objectName: "imageFlag"; x: 28; y: 8; width: 40; height: 40 }
    }
    Column {
        x: 524
        width: parent.width - x
        spacing: Theme.spacing

        Row { objectName: "stars"; Repeater { model: 5; RatingStar { } } }
        ProgressBar { objectName: "life"; width: parent.width }
        ProgressBar { objectName: "value"; width: parent.width; color: Theme.selected }
        IconText { objectName: "price"; picture: "icon_cash" }
        Button {
            objectName: "account"
            width: parent.width

            Icon { objectName: "imageOn"; x: Theme.spacing; y: 14; name: "check_circle"; tint: Theme.confirm }
        }
        Column { objectName: "rows"; width: parent.width }
        UISpinWheel { autoSpin: 90 }
    }
    Template { objectName: "plainRow"; Button { width: 462; tone: Theme.innerCard } }
    Template { objectName: "remark"; Label { x: 860; y: 600; width: 300; strong: true } }
}

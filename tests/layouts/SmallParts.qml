import QtQuick
import Brindlewick
import "../../assets/layouts/screens/development/stage"
import "../../assets/layouts/ui"
import "../../assets/layouts/ui/ratings"

ScreenCard {
    Row {
        spacing: Theme.padding

        Row { objectName: "stars"; Repeater { model: 5; RatingStar { } } }
        IconText { objectName: "price" }
        TouchArea { objectName: "pad"; width: 64; height: 64 }
        Button { objectName: "account"; Icon { objectName: "imageOn"; name: "check_circle" } }
        Row { objectName: "rows" }
    }
    FocusSliders { y: 100; width: 800; height: 380 }
    Template { objectName: "plainRow"; Button { } }
}

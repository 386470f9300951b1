import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

// Pages with every control of the interface on them.
ScreenCard {
    Page {
        objectName: "page"
        headerLocaKey: "Controls"

        Column {
            spacing: Theme.padding

            Row {
                spacing: Theme.spacing

                TextField { objectName: "name"; width: 440 }
                TextField { objectName: "plain" }
            }
            Row {
                spacing: Theme.spacing

                Button { objectName: "size"; text: "Small" }
                Button { objectName: "size"; text: "Medium" }
                Button { objectName: "size"; text: "Large" }
                Button { objectName: "other"; tone: Theme.danger; text: "Trash" }
                TabButton { text: "Contracts"; picture: "icon_cash"; selected: true }
                TabButton { text: "Publishers" }
                TabButton { text: "Locked"; interactable: false }
            }
            Row {
                spacing: Theme.spacing

                LevelRow { objectName: "level" }
                LevelRow { objectName: "level" }
                LevelRow { objectName: "level" }
            }
            Row {
                spacing: Theme.padding

                IconText { picture: "icon_cash"; text: "1.2M"; strong: true }
                ProgressBar { fill: 0.6; text: "Level Design" }
                LinkText { objectName: "link"; width: 300 }
                Spinner { }
            }
        }
    }
    Page {
        objectName: "page"
        clip: true

        Label { objectName: "credits"; width: 400; height: 200; text: "Thank you for playing" }
    }
    Page { objectName: "page"; headerLocaKey: "Last" }

    footerLeft: IconText { picture: "icon_time"; text: "4 weeks" }
    footer: ConfirmButton { text: "Next" }
    overlay: MainMenuButton { }
}

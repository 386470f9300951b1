import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

Item {
    anchors.fill: parent

    Item { objectName: "stage"; width: 400; height: 400 }
    Item { objectName: "animated"; x: 500; Clip { objectName: "jump"; duration: 1; cues: ({ "land": 0.5 }) } }
    Column { objectName: "entries"; x: 600 }
    ProgressBar { objectName: "bar"; x: 800 }
    UISpinWheel { x: 800; y: 100; autoSpin: 90 }
    Template { objectName: "spark"; Label { objectName: "sparkle"; text: "*" } }
    Template { objectName: "entry"; Row { Label { objectName: "textRank" } Label { objectName: "textName" } Label { objectName: "textScore" } } }
}

pragma Singleton
import QtQuick

// Every colour, size and font of the interface. Sizes are in canvas units, of which there are 1334 x 750 or more.
QtObject {
    // Paper and ink.
    readonly property color card: "#fffaf2"
    readonly property color innerCard: "#ffffff"
    readonly property color hairline: "#e9e0d1"
    readonly property color ink: "#2b2d42"
    readonly property color quietInk: "#62657d"
    readonly property color lightInk: "#ffffff"
    readonly property color groundTop: "#2d3555"
    readonly property color groundBottom: "#4a4468"
    // Over other cards, and over the office, which stays bright enough to be a pleasure to look at.
    readonly property color scrim: "#a6202340"
    readonly property color officeScrim: "#66202340"
    readonly property color shadow: "#38141628"

    // Meanings, each with a pale ground to stand on.
    readonly property color confirm: "#18754c"
    readonly property color confirmPale: "#e1f1e9"
    readonly property color danger: "#bd332b"
    readonly property color dangerPale: "#fdeeec"
    readonly property color selected: "#f2a541"
    readonly property color selectedPale: "#fff0d6"
    readonly property color info: "#1a6cb8"
    readonly property color infoPale: "#e3effc"
    readonly property color neutral: "#f1e9db"
    readonly property color sand: "#f4e2c0"
    readonly property color disabled: "#e6e2dc"
    readonly property color lockedInk: "#a89f8a"
    readonly property color gold: "#ffd866"
    readonly property color progress: "#7fd1a5"
    readonly property color sales: "#56d856"

    // The four kinds of points.
    readonly property color design: "#ffa500"
    readonly property color technology: "#00bfff"
    readonly property color bugs: "#ff6a00"
    readonly property color research: "#006aff"

    // Three focus sliders, and those of the areas that have a picture, in its colour.
    readonly property var focusTones: ["#1a6cb8", "#b4541a", "#7a4bb5"]
    readonly property var areaTones: ({
            "icon_category_engine": "#0b8ac2",
            "icon_category_gameplay": "#1b7f53",
            "icon_category_story": "#b9770e",
            "icon_category_dialogues": "#1f8a8a",
            "icon_category_leveldesign": "#e2703a",
            "icon_category_ai": "#7353ba",
            "icon_category_worlddesign": "#1f6fb5",
            "icon_category_graphic": "#d9568b",
            "icon_category_sound": "#cf3f36"
        })

    // Type.
    readonly property string fontFamily: "Lato"
    readonly property int textWeight: Font.Medium
    readonly property int titleWeight: Font.Black
    readonly property int captionSize: 14
    readonly property int smallSize: 16
    readonly property int textSize: 20
    readonly property int headingSize: 22
    readonly property int titleSize: 32
    readonly property int displaySize: 44
    // From line to line, in text sizes: of a few lines, and of what is read at length. The font leaves no gap itself.
    readonly property real leading: 1.2
    readonly property real proseLeading: 1.3

    // Shapes and spaces.
    readonly property int radius: 16
    readonly property int smallRadius: 10
    readonly property int largeRadius: 22
    readonly property int gap: 8
    readonly property int spacing: 16
    readonly property int padding: 24
    readonly property int margin: 32
    readonly property int line: 2
    readonly property int selectedLine: 4
    readonly property int shadowDepth: 5
    readonly property int touchSize: 56
    readonly property int buttonHeight: 60
    readonly property int iconSize: 32
    readonly property int headerHeight: 72
    readonly property int rowSpacing: 12
    // What the stats bar takes at the top of the window: in full, and when it has made room for a screen.
    readonly property int statsBarRoom: 116
    readonly property int compactBarRoom: 72
    // The cards of the heads-up display: their distance from the window's edge, their height, the width of those on
    // the right, and that of one figure in the compact bar.
    readonly property int hudMargin: 14
    readonly property int hudHeight: 92
    readonly property int hudColumn: 268
    readonly property int hudCell: 150
    // The message dialog, which grows taller with what it has to say.
    readonly property int dialogWidth: 860
    readonly property int dialogHeight: 300

    // Milliseconds.
    readonly property int quick: 90
    readonly property int leisurely: 200

    // The ink that can be read on a ground.
    function inkOn(ground: color): color {
        return 0.3 * ground.r + 0.59 * ground.g + 0.11 * ground.b > 0.52 ? ink : lightInk;
    }
}

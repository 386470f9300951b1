pragma ComponentBehavior: Bound
import QtQuick
import Brindlewick

// The town at night, with a few stars that twinkle. It keeps taps from whatever lies beneath.
TouchArea {
    id: sky

    property real twinkle

    anchors.fill: parent

    NumberAnimation on twinkle { running: sky.visible; from: 0; to: 1; duration: 6000; loops: Animation.Infinite }
    Picture { anchors.fill: parent; source: "title_sky"; fit: Picture.Cover }
    Repeater {
        model: 9

        Box {
            required property int index

            x: sky.width * ((0.11 + index * 0.382) % 1)
            y: sky.height * (0.02 + 0.1 * (index * 0.73 % 1))
            width: 3 + index % 3
            height: width
            radius: width / 2
            color: Theme.gold
            opacity: 0.5 + 0.5 * Math.sin(2 * Math.PI * (sky.twinkle + index * 0.31))
        }
    }
}

import QtQuick
import Brindlewick

// What its owner is an expert in, in the corner of the portrait that it is put on.
Box {
    anchors.right: parent.right
    anchors.bottom: parent.bottom
    width: 22
    height: 22
    radius: width / 2
    color: Theme.innerCard
    visible: picture.source !== ""

    Picture { id: picture; objectName: "speciality"; anchors.centerIn: parent; width: 16; height: 16 }
}

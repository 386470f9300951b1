import QtQuick
import Brindlewick
import "../../assets/layouts/ui"

ListRow {
    id: row

    implicitWidth: 180
    implicitHeight: 140

    Picture { objectName: "icon"; x: (row.width - width) / 2; y: Theme.spacing; width: height; height: row.height - 72; grey: row.dimmed }
    Heading { objectName: "text"; x: Theme.gap; y: row.height - 44; width: row.width - 2 * x; centered: true }
}

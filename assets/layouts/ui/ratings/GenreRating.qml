import QtQuick
import Brindlewick

// Hints on the six genres.
Row {
    objectName: "genreRating"
    spacing: 2

    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
}

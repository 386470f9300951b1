import QtQuick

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

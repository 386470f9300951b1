import QtQuick

// Hints on the six genres.
Row {
    objectName: "genreRating"

    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
    GenreMatch { }
}

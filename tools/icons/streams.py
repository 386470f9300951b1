"""The games that streamers play, as their viewers see them."""

from drawing.gameplay import HEIGHT, SCENES, WIDTH
from office.sheets import render, save_small


def build():
    for genre, draw in SCENES.items():
        for layer, drawing in zip(("world", "controls"), draw()):
            save_small(f"icons/streamers/gameplay_{genre}_{layer}", render(drawing, (0, 0, WIDTH, HEIGHT), 3))

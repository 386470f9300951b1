"""The emblems of topics, genres, engines and what else is modelled, and emoji on tiles for projects."""

import functools
import json
import os
from concurrent.futures import ProcessPoolExecutor

from drawing.glyphs import emoji
from drawing.output import ART, rasterise, save_png
from drawing.portrait import portrait
from drawing.svg import AMBER, BLUE, GREEN, PINK, PURPLE, RED, TEAL, WHITE, blend, document, rect, shade
from icons import topics
from icons.topics import graphics, studio

ENGINES = 15
SIGNS = (
    "magazine_adverts",
    "playable_demo",
    "press_tour",
    "worldwide_campaign",
    "pointing_hand",
    "top_score",
    "pirate_mode",
    "new_topics",
    "strange_combos",
)
GENRES = ("action", "adventure", "rpg", "simulation", "strategy", "casual")

PROJECTS = {
    "internet": ("🌐", BLUE),
    "hardware": ("🛠️", TEAL),
    "engine_licensing": ("📜", GREEN),
    "convention": ("🎟️", PURPLE),
    "grid": ("🛒", AMBER),
    "mmo": ("🌍", PURPLE),
    "aaa": ("🎬", RED),
    "graphics_v6": ("🧊", BLUE),
    "graphics_v7": ("💎", PINK),
    "aaa_marketing": ("📣", AMBER),
    "aaa_hardware": ("🎮", TEAL),
}


def tile(character, colour):
    ground = blend(colour, WHITE, 0.78)
    return (
        rect(0, 8, 160, 152, shade(ground, 0.88), 32) + rect(0, 0, 160, 152, ground, 32) + emoji(character, 80, 76, 104)
    )


def save_emblem(name, model):
    save_png(f"icons/{name}", portrait(model()))


def build():
    catalogue = json.loads((ART.parent / "data/topics.json").read_text())["topics"]
    emblems = {f"topics/icon_topic_{topic['id'].lower()}": topics.model(topic["id"]) for topic in catalogue}
    emblems |= {f"genres/icon_genre_{genre}": getattr(topics.genres, genre) for genre in GENRES}
    emblems |= {f"engines/icon_engine{number}": functools.partial(studio.engine, number) for number in range(ENGINES)}
    emblems |= {
        f"graphics/icon_graphic2d_v{version}": functools.partial(graphics.pixels, version) for version in range(1, 6)
    }
    emblems |= {
        f"graphics/icon_graphic3d_v{version}": functools.partial(graphics.depth, version) for version in range(1, 8)
    }
    emblems["graphics/icon_graphic1d"] = graphics.words
    emblems |= {f"signs/icon_{sign}": getattr(studio, sign) for sign in SIGNS}
    with ProcessPoolExecutor(len(os.sched_getaffinity(0))) as workers:
        list(workers.map(save_emblem, *zip(*emblems.items())))
    for project, design in PROJECTS.items():
        save_png(f"icons/projects/project_{project}", rasterise(document(tile(*design), 160, 160)))

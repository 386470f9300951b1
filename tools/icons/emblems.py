"""Emoji emblems: bare for topics, which must read as a silhouette, and on a tile for the rest."""

from drawing.glyphs import emoji
from drawing.output import rasterise, save_png
from drawing.svg import AMBER, BLUE, GREEN, PINK, PURPLE, RED, TEAL, WHITE, blend, document, rect, shade

TOPICS = {
    "Alien Invasion": "🛸",
    "Ancient Rome": "🏛️",
    "Aviation": "✈️",
    "Board Games": "🎲",
    "Boxing": "🥊",
    "Caped Heroes": "🦸",
    "Castaway": "🏝️",
    "Circus": "🎪",
    "City Planning": "🏗️",
    "Clinic": "🩺",
    "Cooking": "🍳",
    "Courtroom": "⚖️",
    "Cowboys": "🤠",
    "Deep Sea": "🐙",
    "Detective": "🕵️",
    "Dinosaurs": "🦖",
    "Dragons": "🐉",
    "Factory": "🏭",
    "Fairy Tale": "🧚",
    "Fantasy": "🦄",
    "Farming": "🚜",
    "Firefighters": "🚒",
    "Fishing": "🎣",
    "Football": "⚽",
    "Game Dev": "🕹️",
    "Gangsters": "🎩",
    "Ghosts": "👻",
    "Hackers": "💻",
    "Heist": "💰",
    "Hotel": "🛎️",
    "Knights": "🏰",
    "Love Story": "💘",
    "Military": "🪖",
    "Mining": "⛏️",
    "Monster Taming": "👾",
    "Motorsport": "🏎️",
    "Mythology": "🔱",
    "Pets": "🐕",
    "Pharaohs": "🐫",
    "Pirates": "🏴‍☠️",
    "Politics": "🗳️",
    "Railway": "🚂",
    "Robots": "🤖",
    "Rock Band": "🎸",
    "Samurai": "⛩️",
    "Secret Agent": "🕶️",
    "Skateboarding": "🛹",
    "Space": "🚀",
    "Steampunk": "⚙️",
    "Stock Market": "📈",
    "Stone Age": "🦣",
    "Theme Park": "🎡",
    "Treasure Hunt": "🗺️",
    "Undead": "🧟",
    "Vikings": "🪓",
    "Wasteland": "☢️",
    "Wizard School": "🧙",
    "Zoo": "🦒",
}

GENRES = {
    "action": ("💥", RED),
    "adventure": ("🧭", GREEN),
    "rpg": ("⚔️", PURPLE),
    "simulation": ("🎛️", BLUE),
    "strategy": ("♟️", AMBER),
    "casual": ("🧩", PINK),
}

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


def save(name, drawing, size=160):
    save_png(f"icons/{name}", rasterise(document(drawing, size, size)))


def build():
    for topic, character in TOPICS.items():
        save(f"topics/icon_topic_{topic.lower()}", emoji(character, 64, 64, 124), size=128)
    for genre, design in GENRES.items():
        save(f"genres/icon_genre_{genre}", tile(*design))
    for project, design in PROJECTS.items():
        save(f"projects/project_{project}", tile(*design))

"""Emoji emblems: bare for topics, which must read as a silhouette, and on a tile or a medal for the rest."""

import math

from drawing.glyphs import emoji
from drawing.output import rasterise, save_png
from drawing.svg import AMBER, BLUE, GREEN, INK, PAPER, PINK, PURPLE, RED, TEAL, WHITE
from drawing.svg import blend, circle, document, polygon, rect, shade, text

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

BRONZE, SILVER, GOLD = "#c98450", "#aeb8c6", "#f0b429"

# An emblem, the medal's metal, and a caption where several medals share an emblem.
ACHIEVEMENTS = {
    "goodCombo": ("👍", BRONZE),
    "cult": ("🔥", SILVER),
    "engine100K": ("⚙️", BRONZE, "100K"),
    "engine500K": ("⚙️", SILVER, "500K"),
    "engine1M": ("⚙️", GOLD, "1M"),
    "gold": ("📀", GOLD),
    "platinum": ("💿", SILVER),
    "diamond": ("💎", SILVER),
    "unobtainium": ("☄️", GOLD),
    "professional": ("💼", BRONZE),
    "legend": ("👑", GOLD),
    "diversity": ("👫", BRONZE),
    "hireSomeoneFamous": ("🌟", SILVER),
    "fullHouse": ("🏢", SILVER),
    "finishedGame": ("🏁", GOLD),
    "perfectGame": ("🏆", GOLD, "10"),
    "perfectGame11": ("🔊", GOLD, "11"),
    "easterEggs": ("🔍", SILVER),
    "lvl1EasterEgg": ("🏓", SILVER),
    "lvl2Poster1": ("😼", SILVER),
    "lvl2Poster2": ("👹", SILVER),
    "lvl3Poster1": ("🚝", SILVER),
    "lvl3Poster2": ("🏥", SILVER),
    "lvl4Poster1": ("🪐", SILVER),
    "lvl4Poster2": ("🦊", SILVER),
    "lvl4Poster3": ("🐺", SILVER),
    "inception": ("🪆", GOLD),
    "fanBoy": ("😍", BRONZE),
    "versatile": ("🤹", SILVER),
    "cake": ("🍰", SILVER),
    "admirer": ("💌", BRONZE),
    "writersBlock": ("✏️", BRONZE),
    "piracyLevel2": ("🦜", SILVER),
    "againstAllOdds": ("☠️", GOLD),
}


def tile(character, colour):
    ground = blend(colour, WHITE, 0.78)
    return (
        rect(0, 8, 160, 152, shade(ground, 0.88), 32) + rect(0, 0, 160, 152, ground, 32) + emoji(character, 80, 76, 104)
    )


def rosette(x, y, radius, colour):
    angles = [2 * math.pi * step / 160 for step in range(160)]
    reaches = [(angle, radius + 2.5 * math.cos(20 * angle)) for angle in angles]
    return polygon([(x + reach * math.cos(angle), y + reach * math.sin(angle)) for angle, reach in reaches], colour)


def medal(character, metal, caption=None):
    ribbon = {BRONZE: TEAL, SILVER: BLUE, GOLD: RED}[metal]
    tail = [(-38, 96), (-6, 110), (-26, 159), (-38, 143), (-58, 146)]
    drawing = polygon([(80 + x, y) for x, y in tail], ribbon) + polygon(
        [(80 - x, y) for x, y in tail], shade(ribbon, 0.85)
    )
    drawing += rosette(80, 70, 62, shade(metal, 0.75)) + rosette(80, 66, 62, metal)
    drawing += circle(80, 66, 52, shade(metal, 0.85)) + circle(80, 67, 49, PAPER) + emoji(character, 80, 66, 68)
    if caption:
        drawing += rect(42, 100, 76, 32, INK, 16) + text(80, 125, caption, 24, WHITE)
    return drawing


def save(name, drawing, size=160):
    save_png(f"icons/{name}", rasterise(document(drawing, size, size)))


def build():
    for topic, character in TOPICS.items():
        save(f"topics/icon_topic_{topic.lower()}", emoji(character, 64, 64, 124), size=128)
    for genre, design in GENRES.items():
        save(f"genres/icon_genre_{genre}", tile(*design))
    for project, design in PROJECTS.items():
        save(f"projects/project_{project}", tile(*design))
    for achievement, design in ACHIEVEMENTS.items():
        save(f"achievements/achievement_{achievement.lower()}", medal(*design))

"""One-colour icons for commands, categories and messages, each ready to stand on a paper card."""

from drawing.glyphs import icon
from drawing.output import save_svg
from drawing.svg import BLUE, GREEN, INK, ORANGE, PINK, PURPLE, RED, TEAL, document

GOLD, STEEL = "#b9770e", "#0b8ac2"

COMMANDS = {
    "marketing": ("campaign", ORANGE),
    "game_new": ("sports_esports", GREEN),
    "sequel": ("filter_2", GREEN),
    "expansion_pack": ("extension", GREEN),
    "streamers": ("live_tv", PURPLE),
    "engine": ("settings", STEEL),
    "contract": ("assignment", GOLD),
    "publishingdeal": ("request_quote", GOLD),
    "staff": ("groups", TEAL),
    "game_history": ("history_edu", INK),
    "patch": ("healing", ORANGE),
    "research": ("science", BLUE),
    "game_report": ("assessment", TEAL),
    "train": ("school", PURPLE),
    "vacation": ("beach_access", ORANGE),
    "staff_fire": ("person_remove", RED),
    "project_cancel": ("cancel", RED),
    "project_start": ("play_circle_filled", GREEN),
    "console": ("videogame_asset", INK),
    "newly_hired": ("emoji_people", GREEN),
    "exhausted": ("battery_alert", RED),
    "cash": ("payments", GREEN),
    "time": ("schedule", INK),
    "fans": ("favorite", RED),
    "technology": ("memory", STEEL),
    "design": ("brush", GOLD),
    "speed": ("speed", GREEN),
    "sizesmall": ("cottage", INK),
    "sizemedium": ("store", INK),
    "sizelarge": ("apartment", INK),
    "sizeaaa": ("auto_awesome", INK),
}

CATEGORIES = {
    "ai": ("psychology", PURPLE),
    "cash": ("payments", GREEN),
    "dialogues": ("forum", TEAL),
    "engine": ("settings", STEEL),
    "gameplay": ("sports_esports", GREEN),
    "general": ("lightbulb", GOLD),
    "graphic": ("palette", PINK),
    "leveldesign": ("map", ORANGE),
    "research": ("science", BLUE),
    "sound": ("music_note", RED),
    "story": ("auto_stories", GOLD),
    "worlddesign": ("public", BLUE),
}

TRAININGS = {
    "management": ("business_center", INK),
    "specialists": ("military_tech", GOLD),
    "teachandlearn": ("school", PURPLE),
    "practice": ("fitness_center", ORANGE),
    "bookstudies": ("menu_book", TEAL),
}

REWARDS = {
    "cash": ("payments", GREEN),
    "fans": ("favorite", RED),
    "research": ("science", BLUE),
    "engine_part": ("extension", STEEL),
}

NOTIFICATIONS = {
    "localnewsandmedia": ("mic", TEAL),
    "illegalactivities": ("gavel", RED),
    "gameconvention": ("festival", PURPLE),
    "moneyrelated": ("payments", GREEN),
    "info": ("info", BLUE),
    "thankyou": ("volunteer_activism", PINK),
    "training": ("school", PURPLE),
    "entertainmentnews": ("movie", PINK),
    "industrynews": ("article", BLUE),
    "newoffice": ("domain", GREEN),
    "tutorial": ("lightbulb", GOLD),
    "gamersenquiry": ("question_answer", TEAL),
    "gamereview": ("star_rate", GOLD),
    "topicresearch": ("travel_explore", BLUE),
    "platformrelease": ("videogame_asset", INK),
    "bankruptcy": ("trending_down", RED),
    "gamereport": ("assessment", TEAL),
    "research": ("science", BLUE),
    "award": ("emoji_events", GOLD),
    "unlock": ("lock_open", GREEN),
    "genericcontracts": ("assignment", GOLD),
    "publishercontracts": ("request_quote", GOLD),
    "moneyrelatedpenalty": ("money_off", RED),
    "softwarepirate": ("flag", INK),
    "slider": ("tune", ORANGE),
    "challenges": ("theater_comedy", ORANGE),
    "streamers": ("live_tv", PURPLE),
    "streamstarting": ("sensors", RED),
    "movielicensereward": ("card_giftcard", PINK),
}

SETS = {
    "commands/icon_": COMMANDS,
    "categories/icon_category_": CATEGORIES,
    "categories/icon_training_": TRAININGS,
    "categories/icon_reward_": REWARDS,
    "notifications/icon_notification_": NOTIFICATIONS,
}


def build():
    for prefix, icons in SETS.items():
        for name, (glyph, colour) in icons.items():
            save_svg(f"icons/{prefix}{name}", document(icon(glyph, 24, 24, 48, colour), 48, 48))

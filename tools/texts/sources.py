"""Collects what the code, the layouts and the data ask for: English texts, keys, pictures and sounds."""

import json
import re
from dataclasses import dataclass, field
from fnmatch import fnmatch
from pathlib import Path

from literals import literals

ROOT = Path(__file__).resolve().parents[2]

# Calls whose first argument is an English text, and those whose first argument is a term of a category.
TRANSLATING = {"localize", "LocalizeOriginal", "say", "translatable", "qsTr"}
CATEGORY_OF_CALL = {"uiText": "ui", "GetUiString": "ui", "storyText": "license_challenge"}
# These pass on one of the texts that they are given.
CHOOSING = {"pickRandom", "Texts"}
# Nothing inside these calls is meant for the player.
DIAGNOSTIC = re.compile(
    r"logger\.|Log::|[eE]rror$|Exception$|^std::(invalid_argument|out_of_range)|static_assert|\bfail$|^require$"
    r"|InvokeSafe|callIfSet|guarded"
)
# A phrase has two words, or is a word with punctuation. Names in the code and the data have neither.
PHRASE = re.compile(r"[A-Za-z}][^\s]*\s+(\d+ )?\S*[A-Za-z{]|^\d+ [a-z]+$|^[A-Z][A-Za-z]+( \d+|\.\.\.|[.!?:])$")

# The fields of the data that hold English texts, and those that hold terms.
TEXT_FIELDS = {"contracts.json": ("name", "description")}
MARKETING_TEXT_FIELDS = ("name", "shortName", "description")
TERM_FIELDS = (
    ("research.json", "name|description", "research", str),
    ("training.json", "name|description", "research", str),
    ("topics.json", "name", "game_topic", str.lower),
    ("genres.json", "typeOfGenre", "genre", str.lower),
    ("platforms.json", "name", "platforms", str),
    ("platforms.json", "company", "game_companies", str),
    ("streamers.json", "name", "streamers", str),
    ("game_config.json", "localizationKey", "ui", str),
    ("licences/*", "name|description|[xyz]Name|notification(Header|Body)Key", "movie_license", str),
    ("licences/*", "(header|description)StringKey|choiceStrings", "license_challenge", str),
)
PICTURE = re.compile(r"(icon_|glyph:)\w*[^\W_]")
PICTURE_FIELDS = re.compile("iconImage|streamerFace|picture|front|left|right")


@dataclass
class Wanted:
    """Each maps what is asked for to the first place that asks."""

    texts: dict = field(default_factory=dict)
    keys: dict = field(default_factory=dict)
    pictures: dict = field(default_factory=dict)
    sounds: dict = field(default_factory=dict)
    # Each term of `texts` as the code spells it, with the white space at its end.
    prose: dict = field(default_factory=dict)

    def add_text(self, english, place):
        if re.search("[A-Za-z]", english):
            term = english.rstrip().replace("\n", "/n")
            self.texts.setdefault(term, place)
            self.prose[term] = max(english, self.prose.get(term, ""), key=len)


class Exemptions:
    """The files and phrases of untranslated.txt."""

    def __init__(self):
        lines = Path(__file__).with_name("untranslated.txt").read_text().splitlines()
        self.files = [line for line in lines if line.startswith("src/")]
        self.phrases = [json.loads(line) for line in lines if line.startswith('"')]
        # The table of the press names its papers and writers by their terms.
        self.phrases += json.loads((ROOT / "assets/text/en/interviewSource.json").read_text())

    def cover(self, file, text):
        return any(fnmatch(file, glob) for glob in self.files) or any(fnmatch(text, glob) for glob in self.phrases)


def _direct_call(literal):
    """The function of which the literal is the first argument, or an alternative for it."""
    calls = [bracket for bracket in literal.brackets if bracket.name not in CHOOSING]
    if not calls or calls[0].argument > 0 or "+" in (literal.before, literal.after):
        return ""
    return re.split(r"::|\.|->", calls[0].name)[-1]


def _is_compared(literal):
    return bool({literal.before, literal.after} & {"==", "!=", "===", "!=="})


def _is_translator_note(literal):
    return bool(literal.brackets) and literal.brackets[0].name.endswith("localize") and literal.brackets[0].argument > 0


def _is_phrase_for_player(literal, is_layout):
    if is_layout:
        return literal.assigned_to == "headerLocaKey"
    if _is_translator_note(literal) or any(DIAGNOSTIC.search(bracket.name) for bracket in literal.brackets):
        return False
    return bool(PHRASE.search(literal.text)) or literal.assigned_to == "preview"


def _is_picture(literal, is_layout):
    if literal.after == "+" or _direct_call(literal) == "starts_with" or literal.text.startswith("emoji:"):
        return False
    return bool(PICTURE.fullmatch(literal.text)) or is_layout and literal.assigned_to in ("source", "picture")


def _key_of(literal, following, categories):
    category, _, term = literal.text.partition("/")
    if category in categories and term and literal.after != "+":
        names_layout = (ROOT / "assets/layouts" / f"{literal.text}.qml").exists()
        return None if names_layout else literal.text
    call = _direct_call(literal)
    if call in CATEGORY_OF_CALL:
        return f"{CATEGORY_OF_CALL[call]}/{literal.text}"
    if call == "LocalizeTerm" and following and following.text in categories:
        return f"{following.text}/{literal.text}"
    return None


def _read_code(path, categories, exemptions, wanted):
    file = str(path.relative_to(ROOT))
    is_layout = path.suffix == ".qml"
    found = list(literals(path.read_text()))
    for literal, following in zip(found, [*found[1:], None]):
        text, place, call = literal.text, f"{file}:{literal.line}", _direct_call(literal)
        if _is_compared(literal) or not text:
            continue
        if key := _key_of(literal, following, categories):
            if key.startswith("original/"):
                wanted.add_text(key.removeprefix("original/"), place)
            else:
                wanted.keys.setdefault(key, place)
        elif call in TRANSLATING:
            wanted.add_text(text, place)
        elif _is_phrase_for_player(literal, is_layout):
            if not exemptions.cover(file, text):
                wanted.add_text(text, place)
        elif _is_picture(literal, is_layout):
            wanted.pictures.setdefault(text, place)
        elif re.fullmatch(r"(?i)play\w*(sound|fx|once)\w*", call):
            wanted.sounds.setdefault(text, place)


def _fields(value, name=""):
    """Every text in a JSON value, with the name of the field that holds it."""
    if isinstance(value, dict):
        for key, member in value.items():
            yield from _fields(member, key)
    elif isinstance(value, list):
        for element in value:
            yield from _fields(element, name)
    elif isinstance(value, str) and value:
        yield name, value


def _read_data(path, categories, wanted):
    place, file = str(path.relative_to(ROOT)), str(path.relative_to(ROOT / "assets/data"))
    content = json.loads(path.read_text())
    if file == "missions.json":
        for name, text in _fields(content["MarketingMissions"]):
            if name in MARKETING_TEXT_FIELDS:
                wanted.add_text(text, place)
    for name, text in _fields(content):
        if name in TEXT_FIELDS.get(file, ()):
            wanted.add_text(text, place)
        elif text.partition("/")[0] in categories and "/" in text:
            wanted.keys.setdefault(text, place)
        elif PICTURE_FIELDS.fullmatch(name) or text.startswith("icon_"):
            wanted.pictures.setdefault(text, place)
        elif name == "sound":
            wanted.sounds.setdefault(text, place)
        for glob, names, category, spell in TERM_FIELDS:
            if fnmatch(file, glob) and re.fullmatch(names, name):
                wanted.keys.setdefault(f"{category}/{spell(text)}", place)


def collect():
    wanted, exemptions = Wanted(), Exemptions()
    categories = {path.stem for path in (ROOT / "assets/text/en").glob("*.json")}
    for folder, pattern in (("src", "*.h"), ("src", "*.cpp"), ("assets/layouts", "*.qml")):
        for path in sorted((ROOT / folder).rglob(pattern)):
            if "debug" not in path.relative_to(ROOT).parts:
                _read_code(path, categories, exemptions, wanted)
    for path in sorted((ROOT / "assets/data").rglob("*.json")):
        _read_data(path, categories, wanted)
    return wanted

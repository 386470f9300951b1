"""Checks that every text, key, picture and sound that the game names exists, in every language."""

import argparse
import json
import re
import sys
from collections import Counter
from pathlib import Path

from sources import ROOT, collect

TEXTS = ROOT / "assets/text"
GLYPH_NAMES = Path("/usr/share/fonts-material-design-icons-iconfont/css/material-design-icons.css")
SOURCE_CATEGORY = "original"
# Placeholders, tags, page breaks, markup and the bars between choices.
MARK = re.compile(r"\{[^{}]*\}|</?\w[^<>]*>|\|")
# These divide a text, so their number matters. Any other mark may be used more or less often than in English.
DIVIDERS = ("{n}", "|")
# Names and titles have none of these, and may well be the same in every language.
PLAIN_WORD = re.compile(r"(?<![\w'’])[a-z]{2,}\b")


def quoted(text):
    return json.dumps(text, ensure_ascii=False)


def read_language(code):
    """Maps (category, term) to the text."""
    return {
        (path.stem, term): text
        for path in sorted((TEXTS / code).glob("*.json"))
        for term, text in json.loads(path.read_text()).items()
    }


def write_language(code, texts):
    for category in {category for category, _ in texts}:
        terms = {term: text for (owner, term), text in texts.items() if owner == category}
        (TEXTS / code / f"{category}.json").write_text(json.dumps(terms, indent=2, ensure_ascii=False) + "\n")


def english_texts(wanted):
    """All that a language has to translate: the English files, and the prose in the code."""
    prose = {(SOURCE_CATEGORY, term): text for term, text in wanted.prose.items()}
    return prose | read_language("en")


def marks(text):
    return {mark: count if mark in DIVIDERS else 1 for mark, count in Counter(MARK.findall(text)).items()}


def unresolved_names(wanted, english):
    art = ROOT / "assets/art"
    pictures = {path.stem for path in (art / "icons").rglob("*.*")}
    pictures |= {str(path.relative_to(art).with_suffix("")) for path in art.rglob("*.*")}
    pictures |= {f"glyph:{name}" for name in re.findall(r"\.(\w+):+before", GLYPH_NAMES.read_text())}
    catalogue = json.loads((ROOT / "assets/audio/catalogue.json").read_text())
    sounds = {item["id"]: group for group, entry in catalogue.items() for item in entry["items"]}

    for key, place in wanted.keys.items():
        if not english.get(tuple(key.split("/", 1))):
            yield f"{place}: no English text for the key {quoted(key)}"
    for name, place in wanted.pictures.items():
        if name not in pictures:
            yield f"{place}: no picture {quoted(name)}"
    for name, place in wanted.sounds.items():
        if name not in sounds:
            yield f"{place}: no sound {quoted(name)}"
    for name, group in sounds.items():
        if not (ROOT / f"assets/audio/{group}/{name}.ogg").exists():
            yield f"assets/audio/catalogue.json: no file for {quoted(name)}"


def faults_of_language(code, english, wanted):
    texts = read_language(code)
    for (category, term), source in english.items():
        file, text = f"assets/text/{code}/{category}.json", texts.get((category, term))
        if not text:
            origin = wanted.texts.get(term) if category == SOURCE_CATEGORY else None
            yield f"{file} lacks{f' (for {origin})' if origin else ''}\n  {quoted(term)}: {quoted(source)},"
        elif text == source and PLAIN_WORD.search(MARK.sub("", source)):
            yield f"{file} has the English text: {quoted(term)}"
        elif marks(text) != marks(source):
            yield f"{file} differs in placeholders or tags: {quoted(term)}\n  {quoted(source)}\n  {quoted(text)}"
    for category, term in texts:
        if (category, term) not in english:
            yield f"assets/text/{code}/{category}.json has in excess\n  {quoted(term)}"


def print_kept_titles(code, english):
    """Whether a name or title was forgotten or belongs in every language, only a reader can tell."""
    texts = read_language(code)
    kept = Counter(category for category, term in english if texts.get((category, term)) == english[category, term])
    files = ", ".join(f"{count} in {category}.json" for category, count in sorted(kept.items()))
    print(f"{code} has these texts in English, names among them: {files or 'none'}.")


def lost_endings(code, wanted):
    """Code that appends to a text relies on the blank at its end, which the term does not show."""
    for (category, term), text in read_language(code).items():
        source = wanted.prose.get(term, "") if category == SOURCE_CATEGORY else ""
        ending = source[len(source.rstrip()) :]
        if not text.endswith(ending):
            yield f"assets/text/{code}/{category}.json: {quoted(text)} has to end in {quoted(ending)}"


def tidy(code, english):
    texts = read_language(code)
    write_language(code, {key: texts[key] for key in english if key in texts})


def main():
    parser = argparse.ArgumentParser(prog="scripts/texts", description=__doc__)
    parser.add_argument("languages", nargs="*", help="ISO codes; by default, those that the game offers")
    parser.add_argument("--tidy", action="store_true", help="drop texts in excess, and sort the rest as in English")
    options = parser.parse_args()
    offered = json.loads((ROOT / "assets/data/LangugesConfig.json").read_text())["Languages"]

    wanted = collect()
    english = english_texts(wanted)
    faults = list(unresolved_names(wanted, english))
    for code in options.languages or offered:
        faults += lost_endings(code, wanted)
        if code == "en":
            continue
        if options.tidy:
            tidy(code, english)
        faults += faults_of_language(code, english, wanted)

    for fault in faults:
        print(fault)
    for code in set(options.languages) - {"en"}:
        print_kept_titles(code, english)
    counts = f"{len(english)} texts, {len(wanted.pictures)} pictures and {len(wanted.sounds)} sounds"
    print(f"Checked {counts}. Faults: {len(faults)}.")
    return 1 if faults else 0


if __name__ == "__main__":
    sys.exit(main())

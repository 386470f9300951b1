"""Finds the string literals of a C++ or QML file, each with the calls that it stands in."""

import json
import re
from dataclasses import dataclass

STRING = r'"(?:[^"\\\n]|\\.)*"'
TOKEN = re.compile(
    rf"""(?P<comment>//[^\n]*|/\*.*?\*/|^\#[^\n]*)
      | (?P<raw>R"(?P<fence>\w*)\(.*?\)(?P=fence)")
      | (?P<strings>{STRING}(?:\s*{STRING})*)
      | (?P<word>\w[\w']*(?:(?:::|\.|->)\w+)*)
      | (?P<character>'(?:[^'\\\n]|\\.)*')
      | (?P<mark>[=!]==?|::|\S)""",
    re.VERBOSE | re.DOTALL | re.MULTILINE,
)


@dataclass(frozen=True)
class Bracket:
    """An open bracket: the name before it, and how many commas have followed."""

    name: str
    argument: int = 0


@dataclass(frozen=True)
class Literal:
    text: str
    line: int
    brackets: tuple  # innermost first
    before: str  # the neighbouring tokens
    after: str
    assigned_to: str  # the field or property that is set to it, if any


def _decode(strings):
    parts = re.findall(STRING, strings)
    return "".join(json.loads(re.sub(r"\\(.)", _json_escape, part), strict=False) for part in parts)


def _json_escape(escape):
    if escape[1] == "'":
        return "'"
    return escape[0] if escape[1] in '"\\bfnrtu' else "\\" + escape[0]


def literals(source):
    """Adjacent literals come as one, as they do to the compiler."""
    tokens = [token for token in TOKEN.finditer(source) if token.lastgroup != "comment"]
    brackets, word = [], ""
    for previous, token, following in zip([None, *tokens], tokens, [*tokens[1:], None]):
        text, before = token[0], previous[0] if previous else ""
        if token.lastgroup == "strings":
            line = source.count("\n", 0, token.start()) + 1
            after = following[0] if following else ""
            assigned_to = word.split(".")[-1].split("->")[-1] if before in ("=", ":") else ""
            yield Literal(_decode(text), line, tuple(reversed(brackets)), before, after, assigned_to)
        elif token.lastgroup == "word":
            word = text
        elif text in "([{":
            brackets.append(Bracket(word if before in (word, ">") else ""))
        elif text in ")]}" and brackets:
            brackets.pop()
        elif text == "," and brackets:
            brackets[-1] = Bracket(brackets[-1].name, brackets[-1].argument + 1)

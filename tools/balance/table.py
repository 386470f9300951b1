"""Sums up the careers that scripts/balance has left in a folder, one file for each, as a Markdown table."""

import json
import sys
from collections import Counter
from pathlib import Path
from statistics import median

PLAYERS = {
    "good": "good",
    "fair": "fair",
    "careless": "careless",
    "homebody": "homebody",
    "goodpirate": "good pirate",
    "fairpirate": "fair pirate",
}


def read_career(path):
    lines = path.read_text().splitlines()
    if not lines or not lines[-1].startswith("{"):
        sys.exit(f"The career {path.stem} has crashed")
    return json.loads(lines[-1])


def count(test):
    return lambda careers: sum(1 for career in careers if test(career))


def typical(value, pattern="{:.0f}"):
    return lambda careers: pattern.format(median(map(value, careers)))


def moved_by(move, year):
    return count(lambda career: len(career["officeYears"]) > move and career["officeYears"][move] <= year)


ROWS = {
    "Careers": len,
    "Finished": count(lambda career: career["outcome"] == "finished"),
    "Bankrupt": count(lambda career: career["outcome"] == "bankrupt"),
    "Never left the garage": count(lambda career: not career["officeYears"]),
    "Second office by year 5": moved_by(0, 5),
    "Headquarters by year 16": moved_by(2, 16),
    "Both labs": count(lambda career: career["labs"] == 2),
    "An own console": count(lambda career: career["consoles"]),
    "An AAA game": count(lambda career: career["aaaGames"]),
    "An MMO": count(lambda career: career["mmos"]),
    "Median of the mean review score": typical(lambda career: career["meanScore"], "{:.1f}"),
    # The good player puts more into the labs, which cash alone would show as a loss.
    "Median of cash and lab costs, in millions": typical(
        lambda career: (career["cash"] + career["labCosts"]) / 1e6, "{:z.1f}"
    ),
    "Errors and stalls": count(lambda career: career["errors"]),
}


def main(folder):
    careers = {player: [read_career(path) for path in folder.glob(f"{player}-*")] for player in PLAYERS}
    print("| |", " | ".join(PLAYERS.values()), "|")
    print("|---" * (len(PLAYERS) + 1) + "|")
    for name, measure in ROWS.items():
        print(f"| {name} |", " | ".join(str(measure(careers[player])) for player in PLAYERS), "|")

    untried = Counter(activity for career in careers["good"] for activity in career["untried"])
    listed = ", ".join(f"{activity} ({times})" for activity, times in untried.most_common())
    print("\nLeft untried by the good player, and in how many careers:", listed or "nothing")
    return any(career["errors"] for played in careers.values() for career in played)


if __name__ == "__main__":
    sys.exit(main(Path(sys.argv[1])))

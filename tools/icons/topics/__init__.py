"""The emblems, as solids. A topic's is the function of its name, in the file of its theme."""

from icons.topics import creatures, genres, people, places, sport, things, vehicles

THEMES = (creatures, people, places, sport, things, vehicles)


def model(topic):
    name = topic.lower().replace(" ", "_")
    return next(getattr(theme, name) for theme in THEMES if hasattr(theme, name))

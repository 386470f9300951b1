"""Makes the pictures that the game asks for by name."""

import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

from icons import brand, covers, emblems, interface, machines, medals, portraits, streams, title  # noqa: E402

for generator in (interface, emblems, medals, machines, brand, title, portraits, covers, streams):
    generator.build()

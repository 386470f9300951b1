"""Makes the offices, the people in them, and the data that says where everything goes."""

import sys
from itertools import product
from multiprocessing import Pool
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

from office import catalogue, levels, scenes, staff  # noqa: E402
from office.rooms import OFFICES  # noqa: E402

if __name__ == "__main__":
    with Pool() as pool:
        sheets = [(front, *layer) for front, layer in product((True, False), staff.LAYERS)]
        jobs = [pool.apply_async(job) for job in (catalogue.build, staff.build_portraits, staff.build_preview)]
        levels.save_geometry(pool.map(levels.build_level, OFFICES))
        pool.starmap(staff.build_sheet, sheets)
        for job in jobs:
            job.get()
    scenes.build_slot_pictures()

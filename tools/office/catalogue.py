"""The sheets of the props and crews, and the catalogue of every animation in the order that the game relies on."""

import json
from functools import partial

from drawing.svg import WHITE
from office import labs, props, staff
from office.fittings import CORAL
from office.poses import FRAMES_PER_SECOND, LEAD_FRAMES, LOOP_FRAMES
from office.rooms import OFFICES
from office.sheets import Frame, save_atlas, save_data

PROP_BOUNDS = (-150, -150, 300, 300)
WORKER_BOUNDS = (-100, -150, 200, 270)
CREW_ORDER = """hwFrontFemale1 hwFrontFemale2 hwFrontFemale4 hwBackFemale1 hwBackFemale2 hwBackFemale3 hwBackFemale4
    hwFrontMale2 hwFrontMale3 hwFrontMale4 hwBackMale1 hwBackMale2 rndActor1 rndFemaleBoardBack1 rndMaleBoardFront1
    rndFemaleTypingBack1 rndMaleTypingBack1 rndOperator1 rndFemaleTableBack1 rndFemaleTableFront1_body
    rndFemaleTableFront1_pants rndMaleFrontTable1_body rndMaleFrontTable1_pants rndMaleFrontTable2_body
    rndMaleFrontTable2_pants rndMaleTableBack1 rndMaleTableBack2""".split()


def _frames(draw, count=LOOP_FRAMES):
    return [Frame(draw(frame)) for frame in range(count)]


def _crew(workers):
    return {name: clip for worker in workers for name, clip in labs.worker_clips(worker).items()}


def _sheets():
    """The clips of each atlas, grouped by when they are on show."""
    screens = {level: partial(props.monitor, level, office().computer.size) for level, office in OFFICES.items()}
    return {
        "desk": {f"typingScreenL{level}": _frames(draw) for level, draw in screens.items()}
        | {
            "notepadImage": [Frame(props.notepad())],
            "teaCupImage": [Frame(props.tea_cup(CORAL))],
            "teaCupImageLevel2": [Frame(props.tea_cup(WHITE))],
            "waterCooler": _frames(props.cooler_bubbles),
        },
        "garage": {"pong": _frames(props.table_tennis, props.RALLY_FRAMES)},
        "air_conditioner": {"airCon": _frames(props.air_conditioner)},
        "hardware_lab": {"hwLabScreenWall": _frames(props.screen_wall), "hwTV": _frames(props.lab_television)},
        "research_lab": {
            "printer": _frames(props.printer),
            "rndPrinterLeftScreen": _frames(props.model_screen),
            "rndPrinterRightScreen": _frames(props.chart_screen),
        },
        "hardware_crew": _crew(labs.HARDWARE_CREW),
        "research_crew": _crew(labs.RESEARCH_CREW),
    }


def _record(name, atlas, clip, count, animations):
    return {
        "name": name,
        "atlas": atlas,
        "clip": clip,
        "count": count,
        "animations": animations,
        "fps": FRAMES_PER_SECOND,
    }


def _staff_block(pose, front):
    loop_end = LEAD_FRAMES + LOOP_FRAMES
    count = loop_end + LEAD_FRAMES
    ranges = {"start": [0, LEAD_FRAMES - 1], "loop": [LEAD_FRAMES, loop_end - 1], "end": [loop_end, count - 1]}
    prefix = pose + ("Front" if front else "Back")
    return [
        _record(f"{prefix}C{look}_{layer}", staff.atlas_name(front, layer, look), pose, count, ranges)
        for layer, look in staff.LAYERS
    ]


def build():
    records = {}
    for sheet, clips in _sheets().items():
        atlas = f"office/{sheet}"
        save_atlas(atlas, clips, WORKER_BOUNDS if sheet.endswith("crew") else PROP_BOUNDS)
        for name, frames in clips.items():
            plays_once = len(frames) == 1 or name in ("pong", "waterCooler")
            records[name] = _record(
                name, atlas, name, len(frames), {"all" if plays_once else "loop": [0, len(frames) - 1]}
            )

    def named(*names):
        return [records[name] for name in names]

    ordered = named(*(f"typingScreenL{level}" for level in OFFICES), "hwLabScreenWall", "hwTV", *CREW_ORDER)
    ordered += _staff_block("notepad", False) + named("notepadImage") + _staff_block("notepad", True)
    ordered += named("teaCupImage", "teaCupImageLevel2", "pong")
    for pose, facings in (("idle", (False, True)), ("typing", (False, True)), ("thinking", (True, False))):
        ordered += [record for front in facings for record in _staff_block(pose, front)]
    ordered += named("airCon", "waterCooler", "printer", "rndPrinterLeftScreen", "rndPrinterRightScreen")
    save_data("animations", '{"records": [\n' + ",\n".join(f"  {json.dumps(record)}" for record in ordered) + "\n]}")

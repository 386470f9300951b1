"""How people move. A joint is (forward, towards the viewer's side, up); a pose is a function of its loop's phase."""

import math
from typing import NamedTuple

DESK_HEIGHT = 66
LEAD_FRAMES, LOOP_FRAMES = 4, 12
FRAMES_PER_SECOND = 12


class Stance(NamedTuple):
    lean: float = 0
    tilt: float = 0
    nod: float = 0
    near_elbow: tuple = (14, 23, 75)
    near_hand: tuple = (39, 13, 72)
    far_elbow: tuple = (16, -20, 75)
    far_hand: tuple = (39, -12, 72)
    mood: str = "calm"
    # The arms ("near", "far") that pass in front of the head.
    raised: tuple = ()
    pencil: bool = False


REST = Stance()
ARMS_DOWN = Stance(near_elbow=(0, 27, 68), near_hand=(2, 27, 30), far_elbow=(0, -25, 46), far_hand=(2, -25, 10))


def _wave(phase, cycles=1, delay=0):
    return round(math.sin(2 * math.pi * (phase * cycles - delay)), 2) + 0.0


def typing(phase, _front):
    tap, drift = _wave(phase, 3), _wave(phase)
    return Stance(
        lean=3,
        nod=0.7 * _wave(phase, 2),
        near_elbow=(18, 22, 76 + tap * 0.6),
        near_hand=(44, 10 + 2 * drift, 74 + 2.6 * tap),
        far_elbow=(19, -20, 76 - tap * 0.6),
        far_hand=(44, -11 + 2 * drift, 74 - 2.6 * tap),
        mood="busy",
    )


def idle(phase, front):
    """Leaning back with the hands behind the head, or at the nape where they would pass for a pair of eyes."""
    rock = _wave(phase)
    back = -6 - rock
    return Stance(
        lean=back,
        tilt=-5,
        near_elbow=(back + 3, 39, 126 + rock) if front else (back - 4, 41, 128 + rock),
        near_hand=(back - 8, 13, 128) if front else (back - 6, 6, 108),
        far_elbow=(back + 3, -38, 106 + rock) if front else (back + 2, -38, 87 + rock),
        far_hand=(back - 8, -13, 116) if front else (back - 6, 0, 105),
        mood="blinking" if 0.7 < phase < 0.8 else "calm",
        raised=() if front else ("near", "far"),
    )


def thinking(phase, front):
    """A hand at the chin, or scratching the head where the chin cannot be seen."""
    rub = _wave(phase, 2 if front else 3)
    hand = (17, 9 + 1.5 * rub, 112) if front else (9, 15, 130 + 3 * rub)
    elbow = (18, 23, 84) if front else (14, 29, 101)
    return Stance(lean=1, tilt=-7, near_elbow=elbow, near_hand=hand, mood="pondering", raised=("near",))


def notepad(phase, _front):
    hand = (43 + 2.5 * _wave(phase, 3), 35 + 5 * _wave(phase), 73 + _wave(phase, 3, 0.25))
    return Stance(lean=5, tilt=7, nod=2, near_elbow=(19, 30, 76), near_hand=hand, mood="busy", pencil=True)


def pointing(phase, _front):
    hand = (34, 22 + 7 * _wave(phase), 116 + 5 * _wave(phase, 2))
    arm = {"near_elbow": (16, 26, 96), "near_hand": hand, "far_elbow": (0, -21, 76), "far_hand": (5, -20, 56)}
    return Stance(tilt=-3, nod=0.6 * _wave(phase), mood="glad", pencil=True, **arm)


def talking(phase, _front):
    sway = _wave(phase)
    hand = (34, -18 - 4 * sway, 90 + 6 * sway)
    return Stance(lean=1, nod=_wave(phase, 2), far_hand=hand, mood="glad" if _wave(phase, 2) > 0 else "calm")


def dancing(phase, _front):
    swing = _wave(phase)
    near = {"near_elbow": (0, 35, 100 + 12 * swing), "near_hand": (4, 50, 112 + 30 * swing)}
    far = {"far_elbow": (0, -35, 86 - 12 * swing), "far_hand": (4, -48, 88 - 30 * swing)}
    return Stance(lean=4 * swing, mood="glad", **near, **far)


def _between(start, end, share):
    def mix(first, second):
        if isinstance(first, (int, float)) and not isinstance(first, bool):
            return round(first + (second - first) * share, 2)
        if isinstance(first, tuple) and first and not isinstance(first[0], str):
            return tuple(mix(*pair) for pair in zip(first, second))
        return second if share > 0.3 else first

    return Stance(*(mix(*pair) for pair in zip(start, end)))


def loop(pose, front):
    return [pose(frame / LOOP_FRAMES, front) for frame in range(LOOP_FRAMES)]


def from_rest_to_rest(pose, front):
    lead = [_between(REST, pose(0, front), share) for share in (0, 0.2, 0.55, 0.85)]
    return lead + loop(pose, front) + lead[::-1]


DESK_POSES = {"typing": typing, "thinking": thinking, "idle": idle, "notepad": notepad}

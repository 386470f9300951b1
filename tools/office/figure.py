"""A person in one stance, layer by layer. Everything is drawn round the figure's origin, at a sitter's chest."""

import math

from drawing import iso
from drawing.svg import AMBER, INK, RED, WHITE, circle, ellipse, group, placed, rect, shade, stroke
from office import garments, heads
from office.poses import DESK_HEIGHT
from office.sheets import Frame

ORIGIN_HEIGHT = 80
FLOOR = ORIGIN_HEIGHT * iso.HEIGHT_SCALE
NECK_HEIGHT, TORSO_LENGTH, HEAD_ABOVE_NECK = 97, 48, 24
STANDING_LIFT = 24
SLEEVE, HAND = 11.5, 6.2
CHAIR, STEEL = "#4a5068", "#30344a"
TROUSERS = {1: ("#3a4778", "#f4f1ea"), 9: ("#4a3f5c", "#e2574c")}


def on_floor(drawing):
    """Takes a drawing made round the point on the floor beneath the figure."""
    return placed(drawing, 0, FLOOR)


def line(points, colour, width):
    return stroke("M" + "L".join(f"{x:.1f} {y:.1f}" for x, y in points), colour, width)


def desk_notepad(front):
    lines = stroke("M5 6V20M9 6V17M13 6V20M17 6V13", "#9db4d6", 1)
    sheet = rect(0, 0, 24, 25, "#d9c98f", 1.5) + rect(-0.6, -0.6, 24, 25, "#fff6c9", 1.5) + lines
    return iso.on_top(36 if front else -60, 27, DESK_HEIGHT + 1, sheet + rect(20 if front else -1, -0.6, 4, 25, RED, 1))


class Figure:
    def __init__(self, front, stance):
        self.front, self.stance = front, stance
        self.ahead = 1 if front else -1
        self.neck = self.point((stance.lean, 0, NECK_HEIGHT))

    def point(self, joint):
        forward, side, up = joint
        return iso.project(forward * self.ahead, side, up - ORIGIN_HEIGHT)

    # Furniture and legs

    def backrest(self):
        x = -24 if self.front else 17 - self.stance.lean * 0.5
        cushion = rect(0, 0, 40, 30 if not self.front else 38, CHAIR, 9)
        top = 98 if self.front else 86
        layers = [iso.on_right(x + step, 20, top, cushion.replace(CHAIR, STEEL)) for step in range(6)]
        face = iso.on_right(x + 6, 20, top, cushion + stroke("M9 9H31M9 15H31", shade(CHAIR, 1.2), 1.6))
        spine = line([iso.project(x + 6, 0, 64), iso.project(x + 6, 0, 42), iso.project(x / 2, 0, 38)], STEEL, 5)
        behind, before = (spine, "") if self.front else ("", spine)
        return on_floor(behind + "".join(layers) + face + before)

    def chair(self):
        drawing = ellipse(0, 0, 42, 21, "#000000", fill_opacity=iso.SHADOW)
        for spoke in range(5):
            angle = math.radians(72 * spoke + 10)
            x, y = iso.project(22 * math.cos(angle), 22 * math.sin(angle), 6)
            drawing += circle(x, y + 4, 3.8, "#1f2233") + line([(0, -12), (x, y)], STEEL, 4.6)
        drawing += line([(0, -13), (0, -42)], "#8d94a8", 6) + iso.box(-19, -20, 38, 38, 40, 7, CHAIR, 10)
        return on_floor(drawing) + (self.backrest() if self.front else "")

    def _leg(self, joints, colour, shoe):
        forward, side, _ = joints[-1]
        heel, toe = self.point((forward - 1, side, 5)), self.point((forward + 9, side, 5))
        sole = line([(x, y + 2) for x, y in (heel, toe)], shade(shoe, 0.7), 11)
        return sole + line([heel, toe], shoe, 11) + line([self.point(joint) for joint in joints], colour, 14.5)

    def _legs(self, pants, joints):
        colour, shoe = TROUSERS[pants]
        sides = ((-9, shade(colour, 0.82)), (9, colour))
        return "".join(self._leg([(ahead, side, up) for ahead, up in joints], tone, shoe) for side, tone in sides)

    def seated_legs(self, pants):
        hips = ellipse(*self.point((0, 0, 53)), 20.5, 13, TROUSERS[pants][0])
        return self._legs(pants, [(2, 52), (27, 51), (28, 15)]) + hips

    def standing_legs(self, pants):
        shadow = ellipse(0, FLOOR, 32, 15, "#000000", fill_opacity=iso.SHADOW)
        return shadow + self._legs(pants, [(0, 72), (1, 42), (0, 14)])

    # Arms

    def _joints(self, arm):
        """Shoulder, elbow, wrist and hand."""
        across, down = (-15, 13) if arm == "near" else (14, 7)
        elbow, hand = (self.point(getattr(self.stance, f"{arm}_{joint}")) for joint in ("elbow", "hand"))
        share = max(0, 1 - 9 / math.dist(elbow, hand))
        wrist = tuple(start + (end - start) * share for start, end in zip(elbow, hand))
        return (self.neck[0] + across, self.neck[1] + down), elbow, wrist, hand

    def sleeve(self, arm, garment):
        joints = self._joints(arm)[:3]
        colour = shade(garment.sleeves or garment.colour, 1 if arm == "near" else 0.88)
        lit = [(x - 0.4, y - 1) for x, y in joints]
        return line(joints, shade(colour, 0.8), SLEEVE) + line(lit, colour, SLEEVE - 2.4)

    def hand(self, arm, skin):
        _, _, wrist, (x, y) = self._joints(arm)
        holds_pencil = self.stance.pencil and arm == "near"
        pencil = line([(x - 3, y + 9), (x - 2, y + 6)], INK, 1.8) + line([(x - 2, y + 5), (x + 5, y - 14)], AMBER, 3.2)
        palm = line([wrist, (x, y)], shade(skin, 0.9), 8) + circle(x, y, HAND, shade(skin, 0.88))
        palm += circle(x - 0.3, y - 0.8, HAND - 0.9, skin) + circle(x + 4 * self.ahead, y - 3, 2.5, skin)
        return (pencil if holds_pencil else "") + palm

    def hands(self, skin):
        return self.hand("far", skin) + self.hand("near", skin)

    def _raised_hands(self):
        return "".join(circle(*self._joints(arm)[3], HAND - 0.6, WHITE) for arm in self.stance.raised)

    # Body and head

    def torso(self, garment):
        x, y = self.neck
        return group(garments.torso(garment, self.front), f"matrix(1 0 {-x / TORSO_LENGTH:.3f} 1 {x:.1f} {y:.1f})")

    def body(self, garment):
        far, torso, near = self.sleeve("far", garment), self.torso(garment), self.sleeve("near", garment)
        if self.front:
            return Frame(far + torso + near, cut=self._raised_hands())
        # The chair is the lowest layer, so the backrest that hides the sitter's back has to come with the body.
        drawing = torso + far + near if "far" in self.stance.raised else far + near + torso
        return Frame(drawing + self.backrest(), cut=self._raised_hands())

    def head(self, head):
        x, y = self.neck[0] + self.stance.lean * 0.3 * self.ahead, self.neck[1] - HEAD_ABOVE_NECK + self.stance.nod
        face = heads.front(head, self.stance.mood) if self.front else heads.back(head)
        drawing = group(face, f"rotate({self.stance.tilt * self.ahead} 0 22)")
        forearms = "".join(line(self._joints(arm)[1:3], WHITE, SLEEVE - 1.2) for arm in self.stance.raised)
        cut = placed(forearms + self._raised_hands(), -x, -y) if self.stance.raised else ""
        return Frame(drawing, (x, y), cut)

    def upper_half(self, head, garment):
        """Everything above the hips in one drawing, for people whose looks are fixed."""
        face = self.head(head)
        far, near = (self.hand(arm, head.skin) + self.sleeve(arm, garment) for arm in ("far", "near"))
        trunk = self.torso(garment) + placed(face.drawing, *face.shift)
        return far + trunk + near if self.front else far + near + trunk

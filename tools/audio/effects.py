"""Synthesises the sound effects. The pitched ones share one pentatonic scale, so any that overlap still agree.

The keys of the office music hold that scale too: the bubbles sound over it for hours.
"""

import numpy as np

import waves
from waves import RATE

PEAK = waves.level(-3)
SEMITONES = {"C": -9, "D": -7, "E": -5, "F": -4, "G": -2, "A": 0, "B": 2}

# Timbres, as partials of (multiple of the pitch, strength, how much faster it dies away).
WOOD = [(1, 1, 1), (3.9, 0.18, 3), (9.2, 0.03, 6)]
BELL = [(1, 1, 1), (2, 0.3, 1.6), (3.01, 0.12, 2.4), (5.4, 0.04, 4)]
PURE = [(1, 1, 1), (2, 0.08, 2)]
CHIP = [(1, 1, 1), (3, 0.3, 1), (5, 0.14, 1), (7, 0.06, 1)]


def hertz(note):
    return 440 * 2 ** ((SEMITONES[note[0]] + 12 * (int(note[1]) - 4)) / 12)


def timeline(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def envelope(time, speed=1.0, attack=0.003):
    """Rises without a click and has died away by the end."""
    progress = time / time[-1]
    return np.minimum(time / attack, 1) * np.exp(-4.5 * speed * progress) * np.minimum((1 - progress) * 8, 1)


def tone(note, seconds, timbre=WOOD, slide_from=None):
    time = timeline(seconds)
    pitch = np.full_like(time, hertz(note))
    if slide_from:
        pitch += (hertz(slide_from) - hertz(note)) * np.exp(-5 * time / seconds)
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    audible = [partial for partial in timbre if partial[0] * pitch.max() < RATE / 2]
    return sum(strength * np.sin(multiple * phase) * envelope(time, speed) for multiple, strength, speed in audible)


def tap(centre, seconds, seed=0, attack=0.0007):
    """A burst of noise around a frequency."""
    time = timeline(seconds)
    spectrum = np.fft.rfft(np.random.RandomState(seed).normal(size=len(time)))
    octaves = np.log2(np.maximum(np.fft.rfftfreq(len(time), 1 / RATE), 1) / centre)
    noise = np.fft.irfft(spectrum * np.exp(-2 * octaves**2), len(time)) * envelope(time, attack=attack)
    return noise / waves.peak(noise)


def mix(*entries, seconds=0.0):
    """Lays sounds over each other; each entry is (start in seconds, strength, samples)."""
    length = max(int(seconds * RATE), *(int(start * RATE) + len(samples) for start, _, samples in entries))
    result = np.zeros(length)
    for start, strength, samples in entries:
        result[int(start * RATE) :][: len(samples)] += strength * samples
    return result


def run(notes, step, ring, timbre=BELL):
    return mix(*((index * step, 1, tone(note, ring, timbre)) for index, note in enumerate(notes.split())))


def chord(notes, ring):
    return run(notes, 0.012, ring)


def bubble(low, high):
    return tone(high, 0.11, PURE, slide_from=low)


def typing():
    """Soft keys in words of uneven length. Loops, so it ends in the gap after a word."""
    chance = np.random.RandomState(3)
    keys, start = [], 0
    for word in (5, 3, 7, 4, 6, 2, 8, 4):
        for _ in range(word):
            key = mix((0, 1, tap(chance.uniform(900, 1500), 0.07, len(keys), 0.002)), (0, 0.5, tone("A3", 0.07)))
            keys.append((start, chance.uniform(0.7, 1), key / waves.peak(key)))
            start += chance.uniform(0.065, 0.085)
        start += 0.06
    return np.tanh(2 * mix(*keys, seconds=start))


def purse():
    """Coins settling in a purse. It is heard every week, so it is soft, low and has no pitch to clash with the music."""
    return mix((0, 0.7, tap(900, 0.06, 1, 0.004)), (0.06, 1, tap(550, 0.11, 2, 0.004)))


def counting():
    notes = [name + str(octave) for octave in (4, 5, 6) for name in "CDEGA"][3:13]
    return mix(*((index * 0.07, 1, tone(notes[index // 2], 0.06)) for index in range(20)))


EFFECTS = {
    "clickSound": lambda: mix((0, 1, tone("A5", 0.05, slide_from="D6")), (0, 0.25, tap(2500, 0.012))),
    "newNotification": lambda: run("G5 C6", 0.11, 0.6),
    "notificationTyping": typing,
    "pointCount": counting,
    "designSpawn": lambda: bubble("G4", "E5"),
    "techSpawn": lambda: bubble("E4", "C5"),
    "researchSpawn": lambda: bubble("C5", "A5"),
    "bugSpawn": lambda: tone("A3", 0.13, CHIP, slide_from="E4"),
    "designSpawnEnd": lambda: tone("G5", 0.16),
    "techSpawnEnd": lambda: tone("D5", 0.16),
    "researchSpawnEnd": lambda: tone("A5", 0.16),
    "bugSpawnEnd": lambda: tone("G3", 0.14),
    "levelUp": lambda: mix((0, 1, run("C5 E5 G5", 0.08, 0.3)), (0.24, 0.7, chord("G5 C6 E6", 0.8))),
    "tack": lambda: mix((0, 1, tone("D6", 0.09)), (0, 0.4, tap(3000, 0.01))),
    "bugDecrease": lambda: mix((0, 1, tone("G5", 0.09, PURE, slide_from="G4")), (0, 0.3, tap(1800, 0.015))),
    "trainingProgress": lambda: run("E5 A5", 0.06, 0.22, WOOD),
    "flipflap": lambda: mix((0, 0.7, tap(1500, 0.018, 1)), (0.022, 1, tap(900, 0.025, 2))),
    "reviewTack": lambda: mix((0, 1, tone("G5", 0.08)), (0, 0.3, tap(2200, 0.008))),
    "boost": lambda: mix((0, 0.5, tap(1200, 0.5, attack=0.2)), (0, 1, tone("C5", 0.5, CHIP, slide_from="C3"))),
    "research": lambda: run("A5 D6 E6 A6", 0.07, 0.55),
    "reviewStar": lambda: run("C6 G6", 0.04, 0.45),
    "newRecord": lambda: mix((0, 1, run("G5 G5 A5", 0.1, 0.2)), (0.32, 0.7, chord("C5 E5 G5 C6", 1.0))),
    "ping": lambda: tone("A5", 0.08, CHIP),
    "pong": lambda: tone("D5", 0.08, CHIP),
    "popupOpen": lambda: mix((0, 1, tone("G5", 0.16, PURE, slide_from="G4")), (0, 0.2, tap(2000, 0.14, attack=0.05))),
    "gameReady": lambda: mix((0, 1, run("E5 G5 A5", 0.12, 0.4)), (0.36, 0.8, chord("E5 C6", 1.1))),
    "cash": purse,
    "achievement1": lambda: mix((0, 1, run("C5 G5 C6 D6 E6", 0.09, 0.5)), (0.5, 0.6, chord("C5 G5 E6 G6", 1.4))),
}

# In decibels, for what is heard hundreds of times a game, is harsh by nature, or is played louder than the rest.
QUIETER = {
    "bugSpawn": 15,
    "designSpawn": 7,
    "techSpawn": 7,
    "researchSpawn": 7,
    "designSpawnEnd": 13,
    "techSpawnEnd": 13,
    "researchSpawnEnd": 13,
    "cash": 5,
    "ping": 6,
    "pong": 6,
    "newNotification": 6,
    "pointCount": 7,
    "newRecord": 7,
    "research": 3,
}


def build():
    for name, make in EFFECTS.items():
        samples = make()
        loudest = PEAK * waves.level(-QUIETER.get(name, 0))
        waves.write_ogg(waves.ASSETS / "effects" / f"{name}.ogg", samples * loudest / waves.peak(samples), quality=5)

"""Renders the pieces in music/ and evens out their loudness."""

import re
import subprocess
import tempfile
from pathlib import Path

import numpy as np

import waves
from waves import RATE

SCORES = Path(__file__).parent / "music"
SOUND_FONT = "/usr/share/sounds/sf2/FluidR3_GM.sf2"
LOUDNESS = waves.level(-19)
CEILING = waves.level(-3)
KNEE = 0.6  # The share of the ceiling from which peaks are rounded off.
SILENCE = waves.level(-60)
LOWEST_SOUND = "20"  # Hertz


def check_chords(score):
    """Where a pattern plays more notes than a chord has, abc2midi silently adds one of an earlier chord."""
    _, order, *parts = score.read_text().split("\nP:")
    parts = {part[0]: part for part in parts}
    pattern = ""
    for command, chord in re.findall(r'gchord (\S+)|"(.+?)"', "".join(parts[name] for name in order.split()[0])):
        pattern = command or pattern
        notes = 4 if chord.endswith(("6", "7")) else 3
        if chord and set(pattern.lower()) & set("ghijkl"[notes:]):
            raise ValueError(f"{score.name}: {chord} has {notes} notes, too few for the pattern {pattern}")


def render(score):
    check_chords(score)
    with tempfile.TemporaryDirectory() as folder:
        midi, wave = Path(folder) / "piece.mid", Path(folder) / "piece.wav"
        report = subprocess.run(["abc2midi", score, "-o", midi], check=True, capture_output=True, text=True).stdout
        if re.search("Error|Warning", report):
            raise ValueError(f"{score.name}:\n{report}")
        settings = ["-g", "0.4", "-r", str(RATE), "-O", "float", "-o", "synth.reverb.room-size=0.55"]
        subprocess.run(["fluidsynth", "-niq", *settings, "-F", wave, SOUND_FONT, midi], check=True)
        # Some instruments lean to one side of zero, which costs loudness and thumps where they start and stop.
        return waves.read(wave, 2, "highpass", LOWEST_SOUND)


def loop_length(score):
    """The length in samples of a piece marked '% loops after N beats', else None."""
    text = score.read_text()
    beats = re.search(r"^% loops after (\d+) beats", text, re.MULTILINE)
    tempo = int(re.search(r"^Q:.*=(\d+)", text, re.MULTILINE)[1])
    return round(int(beats[1]) * 60 / tempo * RATE) if beats else None


def close_loop(samples, length):
    """What still rings at the end is heard over the beginning, as it would be if the band played on."""
    looped, tail = samples[:length].copy(), samples[length:]
    looped[: len(tail)] += tail * np.linspace(1, 0, len(tail))[:, None]
    return looped


def end_softly(samples):
    last_sound = np.flatnonzero(np.abs(samples).max(axis=1) > SILENCE)[-1]
    samples = samples[:last_sound].copy()
    samples[-RATE:] *= np.linspace(1, 0, RATE)[:, None]
    return samples


def master(samples):
    """Brings the piece to the common loudness and rounds off the few peaks that would clip."""
    wave = samples * LOUDNESS / waves.rms(samples) / CEILING
    size = np.abs(wave)
    above = np.maximum(size - KNEE, 0) / (1 - KNEE)
    return CEILING * np.sign(wave) * (np.minimum(size, KNEE) + (1 - KNEE) * np.tanh(above))


def build():
    for score in sorted(SCORES.glob("*.abc")):
        samples, length = render(score), loop_length(score)
        samples = close_loop(samples, length) if length else end_softly(samples)
        waves.write_ogg(waves.ASSETS / "music" / f"{score.stem}.ogg", master(samples), quality=2)

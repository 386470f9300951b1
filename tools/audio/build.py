"""Makes assets/audio/ and prints what can be measured of the music."""

import numpy as np

import effects
import music
import waves
from waves import RATE, decibels


def report(path):
    samples = waves.read(path, channels=2)
    loudness = waves.loudness(path, seconds=10)
    print(
        f"{path.stem:22} {len(samples) / RATE:5.0f} s  peak {decibels(waves.peak(samples)):5.1f} dB"
        f"  any ten seconds {min(loudness):5.1f} to {max(loudness):5.1f} LUFS"
        f"  step from end to start {np.abs(samples[0] - samples[-1]).max():.4f}"
    )


if __name__ == "__main__":
    effects.build()
    music.build()
    for piece in sorted((waves.ASSETS / "music").glob("*.ogg")):
        report(piece)

"""Reading, measuring and encoding sound, as arrays of samples from -1 to 1."""

import subprocess
from pathlib import Path

import numpy as np

RATE = 44100
# What the ear makes of each frequency, by ITU-R BS.1770.
HEARING = (
    "rate 48k biquad 1.53512486 -2.69169619 1.19839281 1 -1.69065929 0.73248077 biquad 1 -2 1 1 -1.99004745 0.99007225"
)
ASSETS = Path(__file__).resolve().parents[2] / "assets" / "audio"


def decibels(level):
    return 20 * np.log10(max(level, 1e-9))


def level(decibel):
    return 10 ** (decibel / 20)


def rms(samples):
    return float(np.sqrt(np.mean(samples**2)))


def peak(samples):
    return float(np.max(np.abs(samples)))


def read(path, channels, *effects):
    """Decodes a file, through any of sox's effects."""
    command = ["sox", "-V1", str(path), "-t", "f32", "-r", str(RATE), "-c", str(channels), "-", *effects]
    raw = subprocess.run(command, check=True, capture_output=True).stdout
    return np.frombuffer(raw, dtype=np.float32).reshape(-1, channels).astype(np.float64)


def loudness(path, seconds):
    """Of every stretch of a stereo file that is this long, in LUFS, which adds up the two sides."""
    heard, length = read(path, 2, *HEARING.split()), seconds * RATE
    return [decibels(rms(heard[start:][:length])) + 2.32 for start in range(0, len(heard) - length + 1, RATE)]


def write_ogg(path, samples, quality):
    """Encodes with a fixed serial number, so that the same sound gives the same file."""
    path.parent.mkdir(parents=True, exist_ok=True)
    channels = 1 if samples.ndim == 1 else samples.shape[1]
    command = ["oggenc", "--quiet", "--raw", f"--raw-chan={channels}", f"--raw-rate={RATE}", f"--quality={quality}"]
    pcm = np.round(samples * 32767).astype("<i2").tobytes()
    subprocess.run([*command, "--serial=1", f"--output={path}", "-"], input=pcm, check=True)

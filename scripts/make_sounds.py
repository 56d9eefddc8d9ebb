#!/usr/bin/env python3
"""Makes every sound of the game: assets/Sounds/*.wav, 16 bits, one channel. Needs nothing but Python.

Everything is in C major and played by the same small band (marimba, kalimba, bells, pad, bass, bubbles, air), so that
effects fit the music they are heard over. Times are in seconds, levels in dB of the loudest twentieth of a second.
usage: scripts/make_sounds.py [name ...]
"""
import array
import functools
import math
import pathlib
import random
import sys
import wave

RATE = 22050
FOLDER = pathlib.Path(__file__).parent.parent / "assets/Sounds"
SOUNDS = {}


def hertz(name):
    """The frequency of "C4"."""
    semitone = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}[name[0]]
    return 440 * 2 ** (int(name[-1]) - 4 + (semitone - 9) / 12)


# ---- The instruments. Each returns a list of samples from -1 to 1.

def ring(frequency, partials, seconds, attack=0.002):
    """A struck sound that dies away. Partials are (multiple of the frequency, loudness, seconds until a third is left)."""
    samples = [0.0] * int(seconds * RATE)
    for multiple, loudness, decay in partials:
        step = 2 * math.pi * frequency * multiple / RATE
        if step > math.pi * 0.9:
            continue
        fading = math.exp(-1 / (decay * RATE))
        for i in range(min(len(samples), int(decay * 7 * RATE))):
            samples[i] += loudness * math.sin(step * i)
            loudness *= fading
    return shape(samples, attack, min(0.05, seconds / 3))


def shape(samples, attack, release):
    """Fades in and out, so that nothing clicks."""
    begin, end = max(1, int(attack * RATE)), max(1, int(release * RATE))
    last = len(samples)
    for i in range(min(begin, last)):
        samples[i] *= 0.5 - 0.5 * math.cos(math.pi * i / begin)
    for i in range(min(end, last)):
        samples[last - 1 - i] *= i / end
    return samples


@functools.cache
def marimba(note, seconds=0.9):
    low = min(1.6, (440 / hertz(note)) ** 0.5)      # low bars ring longer
    return ring(hertz(note), [(1, 0.8, 0.2 * low), (3.93, 0.16, 0.045), (9.6, 0.04, 0.012)], seconds)


@functools.cache
def kalimba(note, seconds=1.4):
    return ring(hertz(note), [(1, 0.75, 0.4), (2, 0.14, 0.2), (5.4, 0.05, 0.05), (0.5, 0.06, 0.1)], seconds, 0.004)


@functools.cache
def bell(note, seconds=1.8):
    return ring(hertz(note), [(1, 0.6, 0.55), (2.003, 0.2, 0.35), (2.99, 0.08, 0.2), (4.1, 0.05, 0.1)], seconds, 0.003)


@functools.cache
def bass(note, seconds=0.6):
    return ring(hertz(note), [(1, 0.7, 0.35), (2, 0.3, 0.2), (3, 0.12, 0.1), (4, 0.04, 0.06)], seconds, 0.008)


@functools.cache
def pad(notes, seconds):
    """Soft strings: every note twice, a little out of tune."""
    samples = [0.0] * int(seconds * RATE)
    for note in notes.split():
        for detune in (0.9985, 1.0015):
            step = 2 * math.pi * hertz(note) * detune / RATE
            for i in range(len(samples)):
                phase = step * i
                samples[i] += math.sin(phase) + 0.3 * math.sin(2 * phase) + 0.08 * math.sin(3 * phase)
    loudest = max(map(abs, samples))
    return shape([sample / loudest for sample in samples], seconds * 0.35, seconds * 0.4)


def bubble(start, end, seconds):
    """A round pop whose pitch glides from start to end (in Hz)."""
    samples, phase = [], 0.0
    for i in range(int(seconds * RATE)):
        t = i / (seconds * RATE)
        phase += 2 * math.pi * start * (end / start) ** t / RATE
        samples.append(math.sin(phase) * (1 - t) ** 2)
    return shape(samples, 0.004, 0.01)


def air(start, end, seconds, seed=1, width=0.5, peak=0.5):
    """Breath, water, sand: noise around a pitch that glides from start to end, loudest at `peak` of its length."""
    noise, low, band, samples = random.Random(seed), 0.0, 0.0, []
    for i in range(int(seconds * RATE)):
        t = i / (seconds * RATE)
        cut = math.tan(math.pi * start * (end / start) ** t / RATE)
        through = (band + cut * (noise.uniform(-1, 1) - low)) / (1 + cut * (cut + width))
        band = 2 * through - band
        low += 2 * cut * through
        swell = t / peak if t < peak else (1 - t) / (1 - peak)
        samples.append(through * swell * swell * width)
    return shape(samples, 0.002, 0.01)


@functools.cache
def shaker():
    return air(5200, 4200, 0.07, 5, 0.9, 0.15)


@functools.cache
def kick():
    return bubble(120, 52, 0.22)


@functools.cache
def tap():
    """A fingertip on wood."""
    return ring(680, [(1, 0.6, 0.018), (1.52, 0.4, 0.012), (2.7, 0.15, 0.006)], 0.12, 0.001)


# ---- The mix of the instruments

class Mix:
    def __init__(self, seconds, isLoop=False):
        self.samples = [0.0] * round(seconds * RATE)
        self.isLoop = isLoop

    def add(self, at, samples, loudness=1.0):
        """Adds samples from the second `at` on. What goes past the end of a loop is heard at its beginning."""
        start, length = round(at * RATE), len(self.samples)
        for i, sample in enumerate(samples, start):
            if i >= length:
                if not self.isLoop:
                    break
                i %= length
            self.samples[i] += sample * loudness

    def play(self, instrument, notes, step, loudness=1.0, at=0.0):
        """`notes` has a word for each step: a note, notes at once (C4+E4), or a dot for none. Bars (|) are for the reader."""
        for i, word in enumerate(notes.replace("|", " ").split()):
            for note in word.split("+") if word != "." else ():
                # The loudness varies, as with people who play.
                self.add(at + i * step, instrument(note), loudness * (1 - 0.12 * (i % 2) - 0.05 * (i * 7 % 3)))

    def room(self, wet=0.15):
        """Adds the echo of a small room. A loop is played twice for it, so that the end echoes in the beginning."""
        combs, damped, late = [[0.0] * size for size in (691, 773, 839, 907)], [0.0] * 4, [0.0] * 223
        echo = []
        for i, sample in enumerate(self.samples * 2 if self.isLoop else self.samples):
            total = 0.0
            for n, comb in enumerate(combs):
                place = i % len(comb)
                heard = comb[place]
                damped[n] += 0.45 * (heard - damped[n])
                comb[place] = sample + 0.74 * damped[n]
                total += heard
            place = i % len(late)
            spread = total + 0.5 * late[place]
            echo.append(late[place] - 0.5 * spread)
            late[place] = spread
        self.samples = [sample + wet * heard for sample, heard in zip(self.samples, echo[-len(self.samples):])]
        return self

    def save(self, name, level):
        window = RATE // 20
        loudest = max(sum(x * x for x in self.samples[i:i + window]) / window for i in range(0, len(self.samples), window // 2))
        gain = min(10 ** (level / 20) / math.sqrt(loudest), 0.9 / max(map(abs, self.samples)))
        samples = [sample * gain for sample in self.samples]
        if not self.isLoop:
            shape(samples, 0.0005, 0.3 * len(samples) / RATE)
        FOLDER.mkdir(exist_ok=True)
        with wave.open(str(FOLDER / f"{name}.wav"), "wb") as file:
            file.setnchannels(1)
            file.setsampwidth(2)
            file.setframerate(RATE)
            file.writeframes(array.array("h", (round(sample * 32767) for sample in samples)).tobytes())


def sound(level, seconds, isLoop=False, wet=0.15):
    """Marks a function that fills a mix of this length. The mix is saved under the name of the function."""
    def register(build):
        def make():
            mix = Mix(seconds, isLoop)
            build(mix)
            mix.room(wet).save(build.__name__, level)
        SOUNDS[build.__name__] = make
    return register


# ---- Music. Eight steps are a bar; the loops end where they begin.

def backing(mix, step, chords, basses, beat):
    for bar, (chord, low) in enumerate(zip(chords, basses)):
        at = bar * 8 * step
        mix.add(at - 8 * step * 0.3 if bar else len(mix.samples) / RATE - 8 * step * 0.3, pad(chord, 8 * step * 1.6), 0.2)
        mix.play(bass, low, step, 0.38, at)
        for i, stroke in enumerate(beat):
            if stroke in "kK":
                mix.add(at + i * step, kick(), 0.32 if stroke == "K" else 0.2)
            if stroke in "sKt":
                mix.add(at + i * step, tap() if stroke == "t" else shaker(), 0.16 if stroke == "t" else 0.15)


MAIN_STEP = 60 / 96 / 2


@sound(-11, 12 * 8 * MAIN_STEP, isLoop=True)
def main_loop(mix):
    """On the main pages: calm and slow."""
    backing(mix, MAIN_STEP,
            ["E4 G4 B4", "E4 G4 C5", "E4 A4 C5", "D4 G4 B4", "E4 G4 B4", "E4 G4 C5", "F4 A4 C5", "D4 G4 B4",
             "E4 A4 C5", "D4 G4 B4", "F4 A4 C5", "D4 F4 B4"],
            ["C3 . . C3 . . G2 .", "A2 . . A2 . . E3 .", "F2 . . F2 . . C3 .", "G2 . . G2 . . D3 ."] * 2
            + ["F2 . . F2 . . C3 .", "E3 . . E3 . . B2 .", "D3 . . D3 . . A2 .", "G2 . . G2 . . G2 ."],
            "K.s.ts.s")
    mix.play(marimba, """C4 . G4 . E4 . B4 .  | A3 . E4 . C4 . G4 .  | F3 . C4 . A3 . E4 .  | G3 . D4 . B3 . G4 .
                         C4 . G4 . E4 . B4 .  | A3 . E4 . C4 . G4 .  | D4 . A4 . F4 . C5 .  | G3 . D4 . B3 . G4 .
                         F3 . C4 . A3 . E4 .  | E4 . B4 . G4 . D5 .  | D4 . A4 . F4 . C5 .  | G3 . D4 . B3 . F4 .""", MAIN_STEP, 0.34)
    mix.play(kalimba, """E5 . . G5 . . D5 .   | C5 . . . E5 . . .    | A4 . C5 . . E5 . .   | D5 . . . . . . .
                         E5 . . G5 . . A5 .   | G5 . . . E5 . . .    | F5 . E5 . . D5 . C5  | D5 . . . . . . .
                         A5 . . G5 . . E5 .   | G5 . . . D5 . . .    | F5 . . E5 . . C5 .   | D5 . . . G4 . . .""", MAIN_STEP, 0.42)


GAME_STEP = 60 / 104 / 2


@sound(-11, 10 * 8 * GAME_STEP, isLoop=True)
def game_loop(mix):
    """In a match: a steady pulse that distracts nobody."""
    backing(mix, GAME_STEP, ["E4 A4 C5", "E4 A4 C5", "F4 A4 C5", "F4 A4 C5", "E4 G4 C5", "E4 G4 C5", "D4 G4 B4", "D4 G4 B4", "F4 A4 D5", "E4 G4 B4"],
            ["A2 . . A2 . . A2 ."] * 2 + ["F2 . . F2 . . F2 ."] * 2 + ["C3 . . C3 . . C3 ."] * 2 + ["G2 . . G2 . . G2 ."] * 2
            + ["D3 . . D3 . . D3 .", "E3 . . E3 . . E3 ."],
            "K.skt.ss")
    mix.play(marimba, """A3 E4 A4 E4 C5 E4 A4 E4 | A3 E4 A4 E4 C5 E4 B4 E4 | F3 C4 F4 C4 A4 C4 F4 C4 | F3 C4 F4 C4 A4 C4 G4 C4
                         C4 G4 C5 G4 E5 G4 C5 G4 | C4 G4 C5 G4 D5 G4 C5 G4 | G3 D4 G4 D4 B4 D4 G4 D4 | G3 D4 G4 D4 C5 D4 B4 D4
                         D4 A4 D5 A4 F5 A4 D5 A4 | E4 B4 E5 B4 D5 B4 G4 E4""", GAME_STEP, 0.26)
    mix.play(bell, """E5 . . . . . . . | . . . . C5 . D5 . | C5 . . . . . . . | . . . . . . . .
                      G5 . . . . . . . | . . . . E5 . G5 . | D5 . . . . . . . | . . . . . . . .
                      F5 . . . E5 . . . | D5 . . . B4 . . .""", GAME_STEP, 0.26)


SEARCH_STEP = 60 / 112 / 2


@sound(-14, 8 * 8 * SEARCH_STEP, isLoop=True)
def opponent_search(mix):
    """While rivals are sought: light and curious."""
    backing(mix, SEARCH_STEP, ["F4 A4 C5", "D4 G4 B4", "E4 G4 B4", "E4 A4 C5", "F4 A4 C5", "D4 G4 B4", "E4 G4 C5", "E4 G4 C5"],
            ["F2 . C3 . F2 . C3 .", "G2 . D3 . G2 . D3 .", "E3 . B2 . E3 . B2 .", "A2 . E3 . A2 . E3 .",
             "F2 . C3 . F2 . C3 .", "G2 . D3 . G2 . D3 .", "C3 . G2 . C3 . G2 .", "C3 . G2 . C3 . . ."],
            "k.s.t.s.")
    mix.play(marimba, """. F4 A4 C5 . A4 C5 F5 | . G4 B4 D5 . B4 D5 G5 | . E4 G4 B4 . G4 B4 E5 | . A4 C5 E5 . C5 E5 A5
                         . F4 A4 C5 . A4 C5 F5 | . G4 B4 D5 . B4 D5 G5 | . C5 E5 G5 . E5 C5 G4 | . C5 . G4 . E4 . .""", SEARCH_STEP, 0.36)
    for at, start in ((15, 500), (31, 600), (47, 500), (62, 420), (63, 560)):
        mix.add(at * SEARCH_STEP, bubble(start, start * 1.7, 0.09), 0.22)


# ---- Buttons and pages

@sound(-14, 0.14, wet=0.05)
def button_click(mix):
    mix.add(0, bubble(620, 430, 0.07), 0.7)
    mix.add(0, tap(), 0.5)


@sound(-16, 0.5)
def panel_open(mix):
    mix.add(0, air(500, 1500, 0.28, 2), 0.9)
    mix.play(marimba, "G4 C5", 0.07, 0.5, 0.05)


@sound(-15, 0.6)
def popup_open(mix):
    mix.add(0, bubble(330, 700, 0.09), 0.7)
    mix.play(marimba, "E4+G4 C5", 0.08, 0.5, 0.04)


@sound(-18, 0.3, wet=0.05)
def swish_low(mix):
    mix.add(0, air(380, 900, 0.28, 3, 0.7, 0.4))


@sound(-18, 0.3, wet=0.05)
def swish_high(mix):
    mix.add(0, air(700, 1700, 0.28, 4, 0.7, 0.4))


# ---- The match

@sound(-13, 0.25, wet=0.08)
def timer(mix):
    mix.add(0, tap())
    mix.play(marimba, "C5", 1, 0.5)


@sound(-13, 0.45)
def game_starting(mix):
    mix.play(marimba, "G4+G5", 1, 0.7)
    mix.add(0, tap(), 0.3)


@sound(-20, 1.1)
def correct_answer(mix):
    mix.play(marimba, "G4 C5 E5", 0.075, 0.6)
    mix.play(bell, "G5+C6", 1, 0.32, 0.225)


@sound(-21, 0.8)
def wrong_answer(mix):
    mix.play(marimba, "A4 F4", 0.16, 0.7)
    mix.play(bass, "F3 D3", 0.16, 0.4)


@sound(-19, 2.6)
def win(mix):
    mix.play(marimba, "G4 C5 E5 G5 . E5 G5 C6", 0.11, 0.6)
    mix.play(kalimba, "C4+E4 . . . F4+A4 . . C4+G4+E5", 0.11, 0.45)
    mix.play(bell, "E5+G5 C6", 0.12, 0.3, 0.8)
    mix.add(0.7, pad("C4 E4 G4 C5", 1.8), 0.3)


@sound(-20, 2.3)
def lose(mix):
    mix.play(kalimba, "E5 D5 C5 A4", 0.24, 0.5)
    mix.play(marimba, "C4 B3 A3 F3", 0.24, 0.4)
    mix.add(0.5, pad("F3 A3 C4 E4", 1.7), 0.3)


# ---- Chat and rewards

@sound(-12, 0.3, wet=0.08)
def send_emoji(mix):
    mix.add(0, bubble(380, 760, 0.08), 0.7)
    mix.add(0.09, bubble(520, 1000, 0.07), 0.6)


@sound(-12, 0.6)
def send_sticker(mix):
    mix.add(0, bubble(300, 640, 0.1), 0.7)
    mix.play(kalimba, "E5 A5", 0.08, 0.5, 0.08)


@sound(-11, 1.1)
def claim_gem(mix):
    mix.play(bell, "E5 G5 B5 D6", 0.06, 0.45)


@sound(-13, 1.3)
def claim_trophy(mix):
    mix.play(kalimba, "C4+G4 E5 G5", 0.09, 0.5)
    mix.play(bell, "C5+E5", 1, 0.3, 0.27)


@sound(-11, 0.8)
def claim_coin(mix):
    mix.play(kalimba, "E5 A5", 0.075, 0.6)
    mix.add(0, tap(), 0.25)


# ---- Boosters

@sound(-16, 0.9)
def booster_common_negative(mix):
    mix.play(marimba, "A4 F4 D4", 0.09, 0.6)
    mix.add(0, air(900, 300, 0.4, 6), 0.5)


@sound(-12, 0.9)
def booster_common_positive(mix):
    mix.play(marimba, "D4 G4 A4 D5", 0.07, 0.6)


@sound(-17, 1.3, wet=0.25)
def booster_ice(mix):
    mix.play(bell, "B5 G5 E6 D5 A5 E5 B4", 0.07, 0.35)
    mix.add(0, air(2600, 900, 0.7, 7), 0.5)


@sound(-16, 1.1)
def booster_joker(mix):
    mix.play(marimba, "C5 E5 G5 E5 . C5 . C6", 0.075, 0.6)
    mix.add(0.42, bubble(300, 800, 0.12), 0.4)


@sound(-16, 0.8, wet=0.08)
def booster_mud(mix):
    for at, start, end in ((0, 150, 330), (0.11, 210, 130), (0.2, 120, 290), (0.34, 190, 420), (0.45, 140, 240)):
        mix.add(at, bubble(start, end, 0.14), 0.7)
    mix.add(0, air(400, 250, 0.6, 8), 0.6)


@sound(-16, 0.6)
def booster_remove_answer(mix):
    mix.add(0, bubble(700, 260, 0.14), 0.6)
    mix.add(0.03, air(1400, 400, 0.35, 9), 0.7)
    mix.play(marimba, "G4", 1, 0.4, 0.02)


@sound(-16, 0.8, wet=0.08)
def booster_shake(mix):
    for i in range(9):
        mix.add(i * 0.06, shaker(), 0.5 + 0.5 * (i % 2))
        mix.play(marimba, ("D4", "F4")[i % 2], 1, 0.4, i * 0.06)


@sound(-17, 1.2)
def booster_2X(mix):
    mix.play(marimba, "C4 D4 E4 G4 A4 C5 D5 E5", 0.07, 0.5)
    mix.play(bell, "G5", 1, 0.3, 0.56)


@sound(-16, 0.9)
def booster_bomb(mix):
    mix.add(0, air(2200, 3000, 0.45, 10, 0.8), 0.35)
    mix.add(0.4, bubble(160, 60, 0.4), 0.9)
    mix.play(marimba, "A3", 1, 0.5, 0.4)


@sound(-17, 1.4)
def booster_mirror(mix):
    mix.play(bell, "C5 E5 G5 . G5 E5 C5", 0.085, 0.45)
    mix.play(kalimba, "C4 . . . C5", 0.085, 0.3)


@sound(-11, 1.2, wet=0.25)
def bomb_explosion(mix):
    mix.add(0, bubble(150, 42, 0.6))
    mix.add(0, air(900, 120, 0.8, 11, 0.9, 0.04), 0.9)


@sound(-14, 0.35, wet=0.2)
def ice_hit(mix):
    mix.play(bell, "B5", 1, 0.3)
    mix.add(0, air(2400, 1500, 0.09, 12, 0.6, 0.05), 0.8)


@sound(-14, 0.9, wet=0.2)
def ice_break(mix):
    chance = random.Random(13)
    for i in range(9):
        at = 0.5 * (i / 9) ** 1.4
        mix.play(bell, chance.choice(("E5", "G5", "B5", "D6", "E6")), 1, 0.3 - 0.02 * i, at)
        mix.add(at, air(2600 - 150 * i, 1200, 0.08, i, 0.6, 0.05), 0.7 - 0.05 * i)


@sound(-12, 0.4, wet=0.05)
def mud_clean(mix):
    mix.add(0, air(350, 800, 0.22, 14, 0.5, 0.5))
    mix.add(0.1, air(700, 400, 0.24, 15, 0.5, 0.4), 0.7)


if __name__ == "__main__":
    for name in sys.argv[1:] or SOUNDS:
        SOUNDS[name]()

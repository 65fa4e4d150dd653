// Synthesises what is heard with the workout dice: `node content/sounds/writeDiceSounds.ts` writes the files that the app
// ships. The music's last notes ring on over its beginning, so that nobody hears where it starts anew.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createMinimalDraws } from '@corvanta/shared/src/utils/minimalRandom';
import { root } from '../../scripts/tools.ts';
import { SAMPLE_RATE, toWaveOf } from './wave.ts';

const FOLDER = join(root, 'mobile/features/games/dice/sounds/files');

const draw = createMinimalDraws(23);
const noise = () => 2 * draw() - 1;

const tone = (pitch: number, time: number) => Math.sin(2 * Math.PI * pitch * time);

/** A block of wood on a felted tray: a dull body, a click, and a little of the felt. */
const thud = (pitch: number) => (time: number) =>
  tone(pitch, time) * Math.exp(-42 * time) +
  0.5 * tone(pitch * 2.7, time) * Math.exp(-80 * time) +
  0.35 * noise() * Math.exp(-160 * time);

/** Both dice at once, with a low tone under them. */
const land = (time: number) =>
  thud(150)(time) +
  (time > 0.035 ? 0.8 * thud(190)(time - 0.035) : 0) +
  0.7 * tone(74 - 40 * time, time) * Math.exp(-9 * time) +
  0.16 * tone(1176, time) * Math.exp(-12 * time);

const BEAT = 60 / 112;
const BARS = 16;
const LENGTH = Math.round(BARS * 4 * BEAT * SAMPLE_RATE);
const track = new Float32Array(LENGTH);

/** Adds a sound from a beat on. What lies behind the end goes to the beginning. */
function add(beat: number, seconds: number, wave: (time: number) => number) {
  const start = Math.round(beat * BEAT * SAMPLE_RATE);
  for (let index = 0; index < seconds * SAMPLE_RATE; index++) {
    const at = (start + index) % LENGTH;
    track[at] = (track[at] ?? 0) + wave(index / SAMPLE_RATE) * Math.min(1, index / 40);
  }
}

const pitchOf = (note: number) => 440 * 2 ** ((note - 69) / 12);

const marimba = (note: number, loudness: number) => (time: number) =>
  loudness *
  (tone(pitchOf(note), time) * Math.exp(-6 * time) +
    0.35 * tone(pitchOf(note) * 4, time) * Math.exp(-22 * time));
const bass = (note: number) => (time: number) =>
  0.5 *
  (tone(pitchOf(note), time) + 0.3 * tone(pitchOf(note) * 2, time)) *
  Math.exp(-3.2 * time) *
  Math.min(1, time / 0.01);
const pad = (note: number, seconds: number) => (time: number) =>
  0.07 * tone(pitchOf(note), time) * Math.sin((Math.PI * time) / seconds) ** 0.7;
const kick = (time: number) => 0.7 * tone(50 + 70 * Math.exp(-30 * time), time) * Math.exp(-14 * time);
const shaker = (loudness: number) => (time: number) => loudness * noise() * Math.exp(-60 * time);

/** The root and the chord above it, for two bars each. */
const CHORDS = [
  { root: 45, notes: [57, 60, 64, 67] },
  { root: 41, notes: [57, 60, 65, 69] },
  { root: 48, notes: [55, 60, 64, 67] },
  { root: 43, notes: [55, 59, 62, 67] },
] as const;
/** Which note of the chord comes on which half beat of two bars. */
const FIRST_TUNE = [
  [0, 2],
  [1.5, 3],
  [3, 1],
  [4, 2],
  [5.5, 0],
  [6.5, 1],
  [7, 3],
] as const;
const SECOND_TUNE = [
  [0, 3],
  [1, 2],
  [1.5, 1],
  [3, 3],
  [4.5, 2],
  [5, 0],
  [6, 1],
  [7.5, 2],
] as const;

for (let part = 0; part < BARS / 2; part++) {
  const chord = CHORDS[part % CHORDS.length] ?? CHORDS[0];
  const from = part * 8;
  for (const note of chord.notes) add(from, 8 * BEAT, pad(note, 8 * BEAT));
  for (const [beat, place] of part % 4 < 2 === part < 4 ? FIRST_TUNE : SECOND_TUNE) {
    add(from + beat, 0.9, marimba((chord.notes[place] ?? 60) + 12, 0.3));
  }
  for (const beat of [0, 1.5, 4, 5.5, 7]) add(from + beat, 1.1, bass(chord.root));
  for (let beat = 0; beat < 8; beat++) {
    if (beat % 2 === 0) add(from + beat, 0.4, kick);
    add(from + beat + 0.5, 0.1, shaker(0.12));
    add(from + beat, 0.1, shaker(0.05));
  }
}

const sounds = {
  'thud-1': toWaveOf(0.16, thud(205)),
  'thud-2': toWaveOf(0.16, thud(238)),
  'thud-3': toWaveOf(0.16, thud(176)),
  land: toWaveOf(0.5, land),
  music: toWaveOf(LENGTH / SAMPLE_RATE, (time) => track[Math.round(time * SAMPLE_RATE)] ?? 0),
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, file] of Object.entries(sounds)) writeFileSync(join(FOLDER, `${name}.wav`), file);

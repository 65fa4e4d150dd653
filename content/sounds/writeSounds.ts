// Synthesises the workout's sounds: `node content/sounds/writeSounds.ts` writes the files that the app ships.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { SAMPLE_RATE, toFile, toWaveOf } from './wave.ts';

const FOLDER = join(root, 'mobile/lib/workout-sounds/files');
const SILENCE = join(root, 'mobile/platform/audio/files/silence.wav');

/** A struck bar: its pitch in hertz, and when and how long it sounds in seconds. */
interface Note {
  pitch: number;
  at: number;
  seconds: number;
}

const C4 = 261.63;
const [C5, E5, G5, C6, E6, A5] = [523.25, 659.26, 783.99, 1046.5, 1318.51, 880];

const sounds: Record<string, Note[]> = {
  beep: [{ pitch: A5, at: 0, seconds: 0.16 }],
  begin: [
    { pitch: G5, at: 0, seconds: 0.2 },
    { pitch: C6, at: 0.11, seconds: 0.45 },
  ],
  keepGoing: [
    { pitch: C6, at: 0, seconds: 0.14 },
    { pitch: C6, at: 0.16, seconds: 0.24 },
  ],
  rest: [
    { pitch: G5, at: 0, seconds: 0.2 },
    { pitch: C5, at: 0.11, seconds: 0.5 },
  ],
  chime: [{ pitch: C5, at: 0, seconds: 0.5 }],
  done: [
    { pitch: C5, at: 0, seconds: 0.3 },
    { pitch: E5, at: 0.1, seconds: 0.3 },
    { pitch: G5, at: 0.2, seconds: 0.3 },
    { pitch: C6, at: 0.3, seconds: 0.9 },
    { pitch: E6, at: 0.3, seconds: 0.7 },
  ],
};

/** Struck strings, which are played faster to make them higher. */
const strings: Record<string, number[]> = { 'piano-c4': [C4], 'piano-bad': [C4 / 2, (C4 / 2) * 1.06] };

for (const [name, pitches] of Object.entries(strings)) {
  writeFileSync(
    join(FOLDER, `${name}.wav`),
    toWaveOf(1.2, (time) => pitches.reduce((sum, pitch) => sum + stringAt(pitch, time), 0)),
  );
}
for (const [name, notes] of Object.entries(sounds)) writeFileSync(join(FOLDER, `${name}.wav`), toWave(notes));
writeFileSync(SILENCE, toFile(Buffer.alloc(SAMPLE_RATE * 2)));

function toWave(notes: Note[]): Buffer {
  const seconds = Math.max(...notes.map((note) => note.at + note.seconds));
  return toWaveOf(seconds, (time) => notes.reduce((sum, note) => sum + sampleOf(note, time), 0));
}

/** The second tone makes the sound wooden, and fades first. */
function sampleOf({ pitch, at, seconds }: Note, time: number): number {
  const since = time - at;
  if (since < 0 || since > seconds) return 0;
  const attack = Math.min(1, since / 0.004);
  const fade = Math.exp((-5 * since) / seconds) * Math.min(1, (seconds - since) / 0.01);
  const partial = (times: number) => Math.sin(2 * Math.PI * pitch * times * since);
  return attack * fade * (partial(1) + 0.35 * partial(4) * Math.exp(-30 * since));
}

/** A string rings in many tones, of which the higher ones fade first. */
function stringAt(pitch: number, time: number): number {
  const attack = Math.min(1, time / 0.006);
  const tones = [1, 0.5, 0.32, 0.18, 0.1, 0.06].map(
    (loudness, place) =>
      loudness * Math.sin(2 * Math.PI * pitch * (place + 1) * time) * Math.exp(-(3 + 2 * place) * time),
  );
  return attack * tones.reduce((sum, tone) => sum + tone, 0);
}

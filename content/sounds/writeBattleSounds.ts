// Synthesises what is heard in push-up battles: `node content/sounds/writeBattleSounds.ts` writes the files that the
// app ships. Nobody reads a screen from a push-up, so each sound has to be told from the others by itself.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createMinimalDraws } from '@corvanta/shared/src/utils/minimalRandom';
import { root } from '../../scripts/tools.ts';
import { toWaveOf } from './wave.ts';

const FOLDER = join(root, 'mobile/features/games/pushup-battles/sounds/files');
const [C4, E4, G4, A4] = [261.63, 329.63, 392, 440];

type Wave = (time: number) => number;

const sine = (pitch: number, time: number) => Math.sin(2 * Math.PI * pitch * time);
const fade = (time: number, seconds: number) => Math.min(1, time / 0.004) * Math.exp((-5 * time) / seconds);

/** A bright tone, as of a struck glass. */
const bell =
  (pitch: number, at: number, seconds: number): Wave =>
  (time) => {
    const since = time - at;
    if (since < 0) return 0;
    return (
      fade(since, seconds) * (sine(pitch, since) + 0.4 * sine(pitch * 2.76, since) * Math.exp(-14 * since))
    );
  };

/** A soft tone that is held, as of a small organ. */
const reed =
  (pitch: number, at: number, seconds: number): Wave =>
  (time) => {
    const since = time - at;
    if (since < 0 || since > seconds) return 0;
    const edge = Math.min(1, since / 0.02, (seconds - since) / 0.06);
    return edge * (sine(pitch, since) + 0.5 * sine(pitch * 2, since) + 0.25 * sine(pitch * 3, since));
  };

/** A tone that slides from one pitch to another. */
const slide =
  (from: number, to: number, seconds: number): Wave =>
  (time) => {
    const share = Math.min(1, time / seconds);
    const turns = from * time + ((to - from) * share * time) / 2;
    return fade(time, seconds * 2) * Math.sin(2 * Math.PI * turns);
  };

const draw = createMinimalDraws(11);
const noise = () => 2 * draw() - 1;

const together =
  (...waves: Wave[]): Wave =>
  (time) =>
    waves.reduce((sum, wave) => sum + wave(time), 0);

const BEAT = 0.3;
const MELODY = [C4, G4, E4, G4, A4, G4, E4, G4];

const sounds: Record<string, { seconds: number; wave: Wave }> = {
  rep: { seconds: 0.32, wave: together(bell(G4 * 2, 0, 0.3), bell(C4 * 4, 0.06, 0.26)) },
  tick: { seconds: 0.12, wave: bell(A4 * 2, 0, 0.1) },
  go: { seconds: 0.7, wave: together(reed(C4 * 2, 0, 0.6), reed(G4 * 2, 0, 0.6)) },
  over: {
    seconds: 1.5,
    wave: together(reed(G4, 0, 0.35), reed(E4, 0.35, 0.35), reed(C4, 0.7, 0.8), bell(C4 * 4, 0.7, 0.8)),
  },
  pass: { seconds: 0.3, wave: together(bell(E4 * 4, 0, 0.14), bell(A4 * 4, 0.07, 0.22)) },
  crash: { seconds: 0.5, wave: (time) => slide(220, 50, 0.4)(time) + 0.9 * noise() * Math.exp(-12 * time) },
  ko: { seconds: 0.45, wave: slide(880, 220, 0.4) },
  music: {
    seconds: BEAT * MELODY.length,
    wave: together(
      ...MELODY.map((pitch, beat) => bell(pitch, beat * BEAT, 0.28)),
      ...[0, 4].map((beat) => reed(beat === 0 ? C4 / 2 : A4 / 4, beat * BEAT, BEAT * 3.5)),
    ),
  },
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, { seconds, wave }] of Object.entries(sounds)) {
  writeFileSync(join(FOLDER, `${name}.wav`), toWaveOf(seconds, wave));
}

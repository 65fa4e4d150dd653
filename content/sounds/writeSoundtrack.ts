// Synthesises what is heard with a replay: `node content/sounds/writeSoundtrack.ts`. It needs ffmpeg.
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { toWaveOf } from './wave.ts';

const FILE = join(root, 'mobile/features/activity/replay/stage/soundtrack.mp3');
/** Four beats at 120 a minute. The last chord falls on the finish, after twelve seconds. */
const BAR = 2;
const BEAT = BAR / 4;
const FINISH = 6 * BAR;
const SECONDS = FINISH + 2.6;

const pitchOf = (semitonesFromA4: number) => 440 * 2 ** (semitonesFromA4 / 12);

/** A bar each: the bass note, and the three above it that the strings play. */
const CHORDS = [
  { bass: -24, notes: [-12, -9, -5] },
  { bass: -28, notes: [-16, -12, -9] },
  { bass: -21, notes: [-9, -5, -2] },
  { bass: -26, notes: [-14, -10, -7] },
  { bass: -28, notes: [-12, -9, -4] },
  { bass: -26, notes: [-10, -7, -2] },
  { bass: -21, notes: [-9, -5, 3] },
] as const;
/** Which of a chord's notes is played on each eighth, the fourth an octave higher. */
const PATTERN = [0, 1, 2, 3, 2, 1, 2, 3];

const chordAt = (bar: number) => CHORDS[Math.min(bar, CHORDS.length - 1)] ?? CHORDS[0];
const sine = (pitch: number, time: number) => Math.sin(2 * Math.PI * pitch * time);
/** The same hiss in every run. */
const noise = (time: number) => {
  const wave = Math.sin(Math.round(time * 22_050) * 12.9898) * 43_758.5453;
  return 2 * (wave - Math.floor(wave)) - 1;
};

function pluck(pitch: number, since: number): number {
  const attack = Math.min(1, since / 0.004);
  const tones = [1, 0.45, 0.25, 0.12];
  return tones.reduce(
    (sum, loudness, place) =>
      sum + attack * loudness * sine(pitch * (place + 1), since) * Math.exp(-(5 + 4 * place) * since),
    0,
  );
}

/** Each string rings on while the next two are played. */
function strings(time: number): number {
  let sum = 0;
  const latest = Math.floor(time / (BEAT / 2));
  for (let eighth = Math.max(0, latest - 2); eighth <= latest; eighth += 1) {
    const start = (eighth * BEAT) / 2;
    if (start >= FINISH) continue;
    const { notes } = chordAt(Math.floor(start / BAR));
    const place = PATTERN[eighth % PATTERN.length] ?? 0;
    const note = place === 3 ? notes[0] + 12 : (notes[place] ?? notes[0]);
    sum += pluck(pitchOf(note + 12), time - start);
  }
  return sum;
}

function drums(time: number): number {
  const beat = Math.floor(time / BEAT);
  const [since, sinceEighth] = [time % BEAT, time % (BEAT / 2)];
  const kick = sine(48 + 60 * Math.exp(-40 * since), since) * Math.exp(-9 * since);
  const clap = beat % 2 === 1 ? noise(time) * Math.exp(-24 * since) : 0;
  const hat = noise(time) * Math.exp(-70 * sinceEighth);
  return (time >= BAR ? kick * 1.1 : 0) + (time >= 2 * BAR ? clap * 0.3 + hat * 0.16 : 0);
}

const bass = (time: number) => {
  const { bass: note } = chordAt(Math.floor(time / BAR));
  const since = time % BEAT;
  return (sine(pitchOf(note), time) + 0.3 * sine(pitchOf(note + 12), time)) * (0.4 + 0.6 * (since / BEAT));
};

function pad(time: number): number {
  const bar = Math.floor(time / BAR);
  const swell = Math.min(1, (time % BAR) / 0.3, (BAR - (time % BAR)) / 0.1);
  return (
    swell *
    chordAt(bar).notes.reduce(
      (sum, note) => sum + sine(pitchOf(note), time) + sine(pitchOf(note) * 1.004, time),
      0,
    )
  );
}

/** The last chord, struck once. */
function finish(since: number): number {
  const { bass: low, notes } = chordAt(CHORDS.length);
  const chord = [...notes, notes[0] + 12].reduce((sum, note, place) => {
    const own = since - place * 0.04;
    return own < 0 ? sum : sum + pluck(pitchOf(note + 12), own / 2.2);
  }, 0);
  const boom = sine(46 + 50 * Math.exp(-30 * since), since) * Math.exp(-4 * since);
  return (
    0.45 *
    (chord + 1.2 * boom + sine(pitchOf(low), since) * Math.exp(-2 * since)) *
    Math.min(1, (2.6 - since) / 0.8)
  );
}

const wave = toWaveOf(SECONDS, (time) =>
  time >= FINISH
    ? finish(time - FINISH)
    : 0.55 * strings(time) + drums(time) + 0.1 * pad(time) + (time >= BAR ? 0.5 * bass(time) : 0),
);
execFileSync('ffmpeg', ['-v', 'error', '-y', '-i', '-', '-b:a', '80k', FILE], { input: wave });

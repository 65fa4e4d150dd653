// Speaks the run coach's lines into content/media: `node content/voice/writeRunCoach.ts`. It needs espeak-ng and ffmpeg.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  RUN_COACH_PROFILE,
  RUN_COACH_SCRIPTS,
} from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import { root } from '../../scripts/tools.ts';
import { measureClip, speak } from './speak.ts';

const FOLDER = join(root, 'content/media/run-coach');
const TABLE = join(root, 'mobile/features/activity/run-plans/coach/runCoachClips.table.ts');

/** Of these the recorder puts its announcements together. */
const WORDS = {
  start: 'Recording started.',
  autoPaused: 'Auto paused.',
  distance: 'Distance',
  time: 'Time',
  averagePace: 'Average pace',
  averageSpeed: 'Average speed',
  point: 'point',
  hour: 'hour',
  hours: 'hours',
  minute: 'minute',
  minutes: 'minutes',
  second: 'second',
  seconds: 'seconds',
  kilometre: 'Kilometre',
  mile: 'Mile',
  kilometres: 'kilometres',
  miles: 'miles',
  perKilometre: 'per kilometre',
  perMile: 'per mile',
  kilometresPerHour: 'kilometres per hour',
  milesPerHour: 'miles per hour',
};

const upTo = (count: number, step: number) =>
  Array.from({ length: count }, (_value, place) => (place + 1) * step);
const NUMBERS = [0, ...upTo(20, 1), ...upTo(9, 10).slice(2), ...upTo(9, 100)];

const lines: [key: string, text: string][] = [
  ...Object.entries(RUN_COACH_SCRIPTS),
  ...Object.entries(WORDS).map(([word, text]): [string, string] => [`recorder-${word}`, text]),
  ...NUMBERS.map((number): [string, string] => [`recorder-${number}`, String(number)]),
  ...upTo(60, 1).map((minutes): [string, string] => [
    `for-${minutes}-minutes`,
    minutes === 1 ? 'For one minute.' : `For ${minutes} minutes.`,
  ]),
];

const clips = join(FOLDER, RUN_COACH_PROFILE.version);
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(clips, { recursive: true });
const rows = lines.map(([key, text]) => {
  const file = join(clips, `${key}.m4a`);
  speak(text, 'female', file);
  return `  '${key}': ${measureClip(file).bytes},\n`;
});
mkdirSync(join(TABLE, '..'), { recursive: true });
writeFileSync(
  TABLE,
  `// Written by content/voice/writeRunCoach.ts.\n/** How many bytes each clip has. */\nexport const RUN_COACH_CLIPS: Readonly<Record<string, number>> = {\n${rows.join('')}};\n`,
);

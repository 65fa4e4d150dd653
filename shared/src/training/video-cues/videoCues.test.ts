import { describe, expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { cueTime } from './cueTimes.ts';
import { followAlongForGroup } from './followAlongForGroup.ts';
import { readProgress } from './followSeek.ts';
import { normalizeVideoCues, readVideoCues } from './normalizeVideoCues.ts';
import type { VideoCue } from './VideoCue.ts';
import { videoCueIssues } from './videoCueIssues.ts';
import {
  isLiveCueTransition,
  videoCueAt,
  videoCueLabel,
  videoCuePhaseDuration,
  videoCueSeekTarget,
} from './videoCuePosition.ts';

const cue = (startSeconds: number, endSeconds: number, restEndSeconds: number, more = {}): VideoCue => ({
  id: String(startSeconds),
  startSeconds,
  endSeconds,
  restEndSeconds,
  exerciseName: 'Lunge',
  ...more,
});
const [a, b] = [cue(10, 40, 55), cue(55, 85, 100)];
const cues = [a, b];

test.each([
  [5, 'ready', 5, 0],
  [39.2, 'work', 1, 0],
  [40, 'rest', 15, 0],
  [60, 'work', 25, 1],
  [100, 'complete', 0, 2],
  [Number.NaN, 'ready', 10, 0],
])('at %d s the video is in "%s", %i s before the next phase', (seconds, phase, remainingSeconds, index) => {
  expect(videoCueAt(cues, seconds)).toMatchObject({ phase, remainingSeconds, index });
});

test.each([
  ['next', [5, 20, 60, 100], [10, 55, 100, 10]],
  ['previous', [100, 41, 56, 58], [55, 10, 10, 55]],
] as const)('"%s" leads from %j to %j', (direction, from, to) => {
  expect(from.map((seconds) => videoCueSeekTarget(cues, seconds, direction))).toEqual(to);
});

test('the time to get ready is short', () => {
  expect(videoCuePhaseDuration(videoCueAt(cues, 2), cues)).toBe(5);
  expect(videoCuePhaseDuration(videoCueAt([cue(3, 9, 9)], 1), [cue(3, 9, 9)])).toBe(3);
});

test.each([
  [39.5, 40.2, true],
  [39.5, 41.6, false],
  [40.2, 39.5, false],
])('from %d to %d is a live change: %s', (from, to, isLive) => {
  expect(isLiveCueTransition(from, to, videoCueAt(cues, from), videoCueAt(cues, to))).toBe(isLive);
});

test('cues are sorted, and used whole or not at all', () => {
  expect(normalizeVideoCues([b, a])).toEqual(cues);
  const wrong = [
    cue(60, 60, 70),
    cue(50, 90, 95),
    cue(0, 9, 7203),
    cue(100, 110, 120, { exerciseName: ' ' }),
  ];
  for (const one of wrong) expect(normalizeVideoCues([a, one])).toEqual([]);
  expect(
    normalizeVideoCues(Array.from({ length: 1001 }, (_, index) => cue(index, index + 1, index + 1))),
  ).toEqual([]);
  expect(normalizeVideoCues([cue(0, 9, 7202)])).toHaveLength(1);
  expect(normalizeVideoCues('cues')).toEqual([]);
  expect(readVideoCues([{ startSeconds: 60, exerciseName: 7 }, b, a, null])).toEqual([
    a,
    b,
    { id: '0', startSeconds: 60, endSeconds: Number.NaN, restEndSeconds: Number.NaN, exerciseName: '' },
  ]);
});

test.each([
  ['where the video was before a jump', 95, null],
  ['just before its aim', 119.95, 120],
  ['after it', 121, 121],
  ['far beyond it', 140, null],
  ['nowhere', Number.NaN, null],
])('a report from %s counts as it should', (_, reported, position) => {
  expect(readProgress(reported, { seconds: 120, requestedAt: 0 }, 600)).toBe(position);
});

test('each cue is told the first thing that is wrong with it', () => {
  const list = [
    a,
    cue(50, 60, 70),
    cue(80, Number.NaN, 90, { exerciseName: '' }),
    cue(100, 110, 120, { exerciseName: 'x'.repeat(220), instruction: 'x'.repeat(401) }),
  ];
  expect(videoCueIssues(list).map(({ index, message }) => [index, message.source])).toEqual([
    [1, 'Overlaps the previous cue'],
    [2, 'Times must be numbers'],
    [3, 'Keep the instruction under 400 characters'],
  ]);
});

test.each([
  [65.25, '1:05.3'],
  [59.97, '1:00.0'],
  [Number.NaN, '-'],
])('%d s read as %s', (seconds, text) => {
  expect(cueTime(seconds)).toBe(text);
});

test('a label names the side', () => {
  expect(
    [cue(0, 1, 1, { side: 'left' }), cue(0, 1, 1, { side: 'both' })].map((one) =>
      videoCueLabel(one, inEnglish),
    ),
  ).toEqual(['Lunge · left', 'Lunge']);
});

describe('the video of a group', () => {
  const exercise = (exerciseCode: string): WorkoutDataEntry => ({ exerciseCode, exerciseData: [] });
  const video = (exerciseLink: string): WorkoutDataEntry => ({
    workoutDataType: 'ExerciseVideo',
    exerciseCode: '_VIDEO_1',
    additionalData: {
      exerciseLink,
      videoCues: [
        cue(0, 10, 15, { exerciseCode: 'LUNGE' }),
        cue(15, 20, 20),
        cue(20, 30, 35, { exerciseCode: 'plank ' }),
        cue(35, 40, 40, { exerciseCode: 'BURPEE' }),
      ],
    },
  });
  const film = video('https://example.com/film.mp4');

  test('has the cues of its exercises and what lies between them', () => {
    const group = [exercise('PLANK'), exercise('lunge')];
    const source = followAlongForGroup([film, ...group], group);
    expect(source?.cues.map(({ startSeconds }) => startSeconds)).toEqual([0, 15, 20]);
  });

  test('is its own whole video, if it holds one', () => {
    expect(followAlongForGroup([film], [film, exercise('SQUAT')])?.cues).toHaveLength(4);
  });

  test('is missing when an exercise is not shown, and for addresses that are no web pages', () => {
    const group = [exercise('LUNGE'), exercise('SQUAT')];
    expect(followAlongForGroup([film, ...group], group)).toBeNull();
    expect(followAlongForGroup([video('file:///film.mp4')], [exercise('LUNGE')])).toBeNull();
  });
});

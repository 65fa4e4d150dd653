/*
 * Checks which sounds a timed-training event makes and at what second the cues of a phase fall.
 * The table compares schedules that a helper has turned into short strings.
 */
import { expect, test } from 'vitest';
import { buildIntervalPhaseCueSchedule, resolveIntervalCueActions } from './intervalCues.ts';

const plank = { name: 'Plank', exerciseCode: 'PLANK' };

test('a rest is announced with what comes after it, and the name only where it is wanted', () => {
  const event = { kind: 'restBegin', workCompleted: true, exercise: plank } as const;
  expect(resolveIntervalCueActions(event, { mode: 'voice', speaksNames: true })).toEqual([
    { kind: 'clip', sound: 'rest' },
    { kind: 'name', exercise: plank },
  ]);
  expect(resolveIntervalCueActions(event, { mode: 'tones', speaksNames: false })).toEqual([
    { kind: 'tone', sound: 'rest' },
  ]);
});

/**
 * End and length are equal, so the phase begins at 0 and cue times read as seconds into it.
 */
const cuesOf = (phase: 'exercise' | 'rest', seconds: number, { elapsed = 0, keepsGoing = true } = {}) =>
  buildIntervalPhaseCueSchedule(
    { phase, phaseEndAtMs: seconds * 1000, phaseTargetMs: seconds * 1000 },
    { nowMs: elapsed * 1000, keepsGoing },
  ).map(({ atMs, cue }) => `${cue} ${atMs / 1000}`);

test.each([
  [
    'long work',
    cuesOf('exercise', 100),
    ['keepGoing 30', 'keepGoing 60', 'keepGoing 90', 'tick 97', 'tick 98', 'tick 99'],
  ],
  ['short work', cuesOf('exercise', 30), ['tick 27', 'tick 28', 'tick 29']],
  ['a rest', cuesOf('rest', 90), ['tick 87', 'tick 88', 'tick 89']],
  ['work that goes on', cuesOf('exercise', 45, { elapsed: 43.5 }), ['tick 44']],
  ['a phase of two seconds', cuesOf('rest', 2), ['tick 1']],
  ['silence', cuesOf('exercise', 100, { keepsGoing: false }), ['tick 97', 'tick 98', 'tick 99']],
])('%s is cued', (_, cues, expected) => {
  expect(cues).toEqual(expected);
});

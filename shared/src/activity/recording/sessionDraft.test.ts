import { expect, test } from 'vitest';
import { toDanceRequest } from '../sessionRequests.ts';
import {
  countTimeAway,
  elapsedMs,
  finishSession,
  pauseAfterRestart,
  pauseIfForgotten,
  pauseSession,
  resumeSession,
  startSession,
} from './SessionDraft.ts';
import { toDanceSession, toSwimSession } from './toRecordedSession.ts';

const START = Date.parse('2026-03-10T18:00:00Z');
const minutes = (count: number) => count * 60_000;
const yoga = startSession('yoga', 'yoga-1', START);

test('the clock leaves pauses out', () => {
  const paused = pauseSession(yoga, START + minutes(10));
  expect(elapsedMs(paused, START + minutes(30))).toBe(minutes(10));
  const resumed = resumeSession(paused, START + minutes(30));
  const finished = finishSession(resumed, START + minutes(35));
  expect(elapsedMs(finished, START + minutes(90))).toBe(minutes(15));
  expect(elapsedMs(finishSession(paused, START + minutes(90)), START + minutes(99))).toBe(minutes(10));
});

test('a session that the closed app left running counts up to its last sign of life', () => {
  const left = { ...yoga, aliveAt: START + minutes(7) };
  const found = pauseAfterRestart(left, START + minutes(127));
  expect(found).toMatchObject({ phase: 'paused', accumMs: minutes(7), pausedBecause: 'app_closed' });
  expect(pauseAfterRestart(found, START + minutes(500))).toBe(found);
  const goneOn = countTimeAway(found, START + minutes(127));
  expect([goneOn.phase, elapsedMs(goneOn, START + minutes(130))]).toEqual([
    'recording',
    elapsedMs(left, START + minutes(130)),
  ]);
  expect(countTimeAway(found, START + minutes(500))).toBe(found);
  expect(pauseAfterRestart(left, START + minutes(128)).pausedBecause).toBe('background_timeout');
  expect(resumeSession(found, START + minutes(60)).pausedBecause).toBeUndefined();
});

test('a session goes on for two hours without anybody looking', () => {
  const left = START + minutes(5);
  expect(pauseIfForgotten(yoga, left, left + minutes(120))).toBe(yoga);
  expect(pauseIfForgotten(yoga, left, left + minutes(121))).toMatchObject({
    phase: 'paused',
    accumMs: minutes(125),
    pausedBecause: 'background_timeout',
  });
});

test('a dance keeps its moments, and shows others only what its owner lets them see', () => {
  const draft = {
    ...finishSession(startSession('dance', 'dance-1', START), START + 90_400),
    moments: [
      { offsetSeconds: 12, label: ' the lift ' },
      { offsetSeconds: 40, label: '' },
    ],
    showMomentsInFeed: false,
    rpe: 7,
    notes: '  ',
  };
  const dance = toDanceSession(draft);
  expect(dance.id).toBe(`${START}-2`);
  expect(dance).not.toHaveProperty('notes');
  expect(toDanceRequest(dance)).toMatchObject({
    durationSeconds: 90,
    endedAt: '2026-03-10T18:01:30.400Z',
    moments: [
      { offsetSeconds: 12, label: null },
      { offsetSeconds: 40, label: null },
    ],
    privateMoments: [
      { offsetSeconds: 12, label: 'the lift' },
      { offsetSeconds: 40, label: null },
    ],
    rpe: null,
    privateRpe: 7,
    showInFeed: true,
  });
});

test('a swim is as long as its laps', () => {
  const swim = toSwimSession({ ...startSession('swimming', 'a', START), lapCount: 8, poolLengthMeters: 25 });
  expect(swim).toMatchObject({ distanceMeters: 200, lapCount: 8, activityId: 'swimming' });
});

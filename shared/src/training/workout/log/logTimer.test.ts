import { expect, test } from 'vitest';
import {
  finishLog,
  getElapsedSeconds,
  getLogState,
  keepTimeOver,
  pauseLog,
  resumeLog,
  startLog,
} from './logTimer.ts';
import { resolveRestoredDraftTimer } from './resolveRestoredDraftTimer.ts';

const START = Date.UTC(2026, 0, 5, 12);
const after = (seconds: number) => START + seconds * 1000;
const iso = (seconds: number) => new Date(after(seconds)).toISOString();

test('the timer keeps its seconds over a pause and after the finish', () => {
  const running = startLog({ workoutType: 'Log' }, START);
  expect(getElapsedSeconds(running, after(95.9))).toBe(95);
  const paused = pauseLog(running, after(95));
  expect(paused).toMatchObject({ workoutLogTimerStartedAt: null, workoutLogDuration: 95 });
  const resumed = resumeLog(paused, after(695));
  expect(getElapsedSeconds(resumed, after(695))).toBe(95);
  const finished = finishLog(resumed, after(700));
  expect(finished).toMatchObject({ workoutLogDuration: 100, workoutLogEndedAt: iso(700) });
  expect([running, paused, resumed, finished].map(getLogState)).toEqual([
    'running',
    'paused',
    'running',
    'finished',
  ]);
  expect(finishLog(finished, after(900))).toBe(finished);
  expect(resumeLog(finished, after(900))).toBe(finished);
});

test('a clock that was set back takes no seconds away', () => {
  expect(getElapsedSeconds({ workoutLogDuration: 40, workoutLogTimerStartedAt: iso(0) }, after(-60))).toBe(
    40,
  );
});

test('a log never ends before it has lasted its time, though the clock was set back', () => {
  const paused = pauseLog(startLog({ workoutType: 'Log' }, START), after(300));
  expect(finishLog(paused, after(-3600)).workoutLogEndedAt).toBe(iso(300));
});

const restore = {
  fallbackElapsed: 40,
  hasStartedAt: true,
  nowMs: after(600),
  autoPauseThresholdSeconds: 900,
};
const running = { elapsed: 100, isTimerRunning: true, savedAt: iso(0) };

test.each([
  ['a running session runs on', running, {}, { elapsed: 700, isRunning: true, autoPaused: false }],
  [
    'one left alone for too long stops where it was saved',
    running,
    { autoPauseThresholdSeconds: 600 },
    { elapsed: 100, isRunning: false, autoPaused: true },
  ],
  [
    'a threshold of 0 never pauses',
    running,
    { autoPauseThresholdSeconds: 0 },
    { elapsed: 700, isRunning: true, autoPaused: false },
  ],
  [
    'a paused session stays paused',
    { ...running, isTimerRunning: false, autoPaused: true },
    {},
    { elapsed: 100, isRunning: false, autoPaused: true },
  ],
  [
    'a log started elsewhere has no snapshot and runs by its own start',
    null,
    { timerStartedAt: iso(540) },
    { elapsed: 100, isRunning: true, autoPaused: false },
  ],
  [
    'a workout not started yet',
    null,
    { hasStartedAt: false, fallbackElapsed: 0 },
    { elapsed: 0, isRunning: false, autoPaused: false },
  ],
])('%s', (_name, saved, options, timer) => {
  expect(resolveRestoredDraftTimer(saved, { ...restore, ...options })).toEqual(timer);
});

test('a clock that is set back during a workout takes no time away', () => {
  const started = startLog({ workoutType: 'Log' }, Date.parse('2026-03-01T10:00:00Z'));
  const nowMs = Date.parse('2026-03-01T08:20:00Z');
  const kept = keepTimeOver(started, { oldClockMs: Date.parse('2026-03-01T10:20:00Z'), nowMs });
  expect(getElapsedSeconds(kept, nowMs + 60_000)).toBe(21 * 60);
  const paused = pauseLog(kept, nowMs);
  expect(keepTimeOver(paused, { oldClockMs: nowMs, nowMs: 0 })).toBe(paused);
});

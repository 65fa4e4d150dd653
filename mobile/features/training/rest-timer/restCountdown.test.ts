import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { enterAppPhase } from '#/platform/app-state/appState.node';
import { takePlayedSounds } from '#/platform/audio/audio.node';
import { answerSchedulingWith, waitingNotifications } from '#/platform/notifications/notifications.node';
import { startRestCountdown } from './startRestCountdown';

const T = 1_000_000;
let close = () => {};
let seen: number[] = [];
let finished = 0;

beforeEach(() => {
  vi.useFakeTimers({ now: T });
  enterAppPhase('active');
  answerSchedulingWith(Promise.resolve(true));
  seen = [];
  finished = 0;
});
afterEach(() => {
  close();
  vi.useRealTimers();
});

async function rest(ms: number) {
  close = startRestCountdown({
    endsAtMs: T + ms,
    label: 'Bench press, set 2',
    onSeconds: (seconds) => seen.push(seconds),
    onFinished: () => (finished += 1),
  });
  await vi.advanceTimersByTimeAsync(0);
  takePlayedSounds();
}

/** The names of the sounds since the last call. */
const heard = () => takePlayedSounds().map((file) => /(\w+)\.wav/.exec(String(file))?.[1]);

test('the last three seconds and the end are heard', async () => {
  await rest(4500);
  await vi.advanceTimersByTimeAsync(1499);
  expect(heard()).toEqual([]);
  await vi.advanceTimersByTimeAsync(3001);
  expect(seen).toEqual([5, 4, 3, 2, 1, 0]);
  expect(heard()).toEqual(['beep', 'beep', 'beep', 'begin']);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(finished).toBe(1);
});

test('a notification waits for the end, and goes with the rest', async () => {
  await rest(60_000);
  expect(waitingNotifications()).toMatchObject([{ atMs: T + 60_000, title: 'Bench press, set 2' }]);
  close();
  await vi.advanceTimersByTimeAsync(0);
  expect(waitingNotifications()).toEqual([]);
});

test('a rest that outlives the app is told of once', async () => {
  await rest(60_000);
  const closeFirst = close;
  await rest(60_000);
  expect(waitingNotifications()).toHaveLength(1);
  closeFirst();
});

test('a rest that is closed before the phone has answered leaves no notification', async () => {
  const { promise, resolve } = Promise.withResolvers<boolean>();
  answerSchedulingWith(promise);
  await rest(60_000);
  close();
  resolve(true);
  await vi.advanceTimersByTimeAsync(0);
  expect(waitingNotifications()).toEqual([]);
});

test('a rest that is renamed while the phone still answers keeps its notification', async () => {
  const { promise, resolve } = Promise.withResolvers<boolean>();
  answerSchedulingWith(promise);
  await rest(60_000);
  close();
  answerSchedulingWith(Promise.resolve(true));
  await rest(60_000);
  resolve(true);
  await vi.advanceTimersByTimeAsync(0);
  expect(waitingNotifications()).toHaveLength(1);
});

test.each([
  [true, []],
  [false, ['begin']],
])(
  'an end while the app is away is heard only if no notification told of it (%s)',
  async (isTaken, sounds) => {
    answerSchedulingWith(Promise.resolve(isTaken));
    await rest(30_000);
    enterAppPhase('background');
    await vi.advanceTimersByTimeAsync(45_000);
    expect(seen).toEqual([30]);
    enterAppPhase('active');
    await vi.advanceTimersByTimeAsync(0);
    expect(seen).toEqual([30, 0]);
    expect(finished).toBe(1);
    expect(heard()).toEqual(sounds);
  },
);

test('a rest that is over already ends at once and schedules nothing', async () => {
  await rest(-1);
  expect(finished).toBe(1);
  expect(waitingNotifications()).toEqual([]);
});

import { expect, it } from 'vitest';
import { pauseThrone, readThroneClock, spentSeconds, startThrone } from './throneTimer';

it.each([
  ['within its time', 60],
  ['over its time', 400],
])('keeps the time spent when it is paused %s, also twice, and goes on from there', (_, seconds) => {
  const timer = startThrone(null, 1, 0);
  const paused = pauseThrone(pauseThrone(timer, seconds * 1000), 900_000);
  expect(spentSeconds(paused, readThroneClock(paused, 1, 1_000_000))).toBe(seconds);
  const again = startThrone(paused, 1, 1_000_000);
  expect(spentSeconds(again, readThroneClock(again, 1, 1_005_000))).toBe(seconds + 5);
});

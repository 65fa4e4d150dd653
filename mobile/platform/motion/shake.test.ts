import { expect, test } from 'vitest';
import { addReading, becameShake, STILL } from './shake';

/** How many shakes are felt when the phone swings every so often, read fifty times a second. */
function shakesOf(swingEveryMs: number, strength: number, seconds: number) {
  let [swings, shakes] = [STILL, 0];
  for (let now = 1000; now < 1000 + seconds * 1000; now += 20) {
    const next = addReading(swings, now % swingEveryMs < 40 ? strength : 3, now);
    if (becameShake(swings, next)) shakes += 1;
    swings = next;
  }
  return shakes;
}

test.each([
  ['a hand that shakes the phone', 120, 30, 1],
  ['steps in a pocket', 340, 28, 0],
  ['a ride on a rough road', 100, 12, 0],
])('%s', (_, everyMs, strength, shakes) => {
  expect(shakesOf(everyMs, strength, 3)).toBe(shakes);
});

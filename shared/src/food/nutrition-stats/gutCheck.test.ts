import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { averageFiberG, gutCheckSummary, splitByFiber } from './gutCheck.ts';

const NOTHING = { avgNextDayDrops: null, avgFiberG: null, idealBristolShare: null };
const HIGH = { avgNextDayDrops: 1.4, avgFiberG: 32, idealBristolShare: 0.62 };
const LOW = { avgNextDayDrops: 0.8, avgFiberG: 11.5, idealBristolShare: 0.4 };

test.each([
  [HIGH, LOW, '1.4 drops after high-fiber days (~32g), 0.8 after low-fiber (~11.5g) · 62% vs 40% ideal'],
  [HIGH, NOTHING, '1.4 drops after high-fiber days (~32g), – after low-fiber (~–g)'],
])('the gut check of %o and %o in one line', (high, low, line) =>
  expect(inEnglish(gutCheckSummary(high, low))).toBe(line),
);

test('days are compared by halves, without those that were started and forgotten', () => {
  const days = [10, 40, 20].map((fiberG) => ({ fiberG, kcal: 1800 }));
  const { high, low } = splitByFiber([...days, { fiberG: 0, kcal: 70 }], 2000);
  expect([averageFiberG(high), averageFiberG(low), averageFiberG([])]).toEqual([30, 10, null]);
});

import { expect, test } from 'vitest';
import {
  EMPTY_INTERVAL_TARGETS,
  getExerciseIntervalTargets,
  hasIntervalTargets,
  normalizeHeartRateTarget,
  setExerciseIntervalTargets,
} from './intervalTargets.ts';

test.each([
  [
    { minPercent: 50, maxPercent: 50 },
    { minPercent: 50, maxPercent: 50 },
  ],
  [
    { minPercent: '60', maxPercent: '70' },
    { minPercent: 60, maxPercent: 70 },
  ],
  [{ minPercent: 60, maxPercent: 50 }, null],
  [{ minPercent: -5, maxPercent: 80 }, null],
  [{ minPercent: 70, maxPercent: 110 }, null],
  [{ maxPercent: 80 }, null],
  ['60-70', null],
  [null, null],
])('a heart-rate target of %j reads as %j', (stored, target) => {
  expect(normalizeHeartRateTarget(stored)).toEqual(target);
});

test('targets are stored where they differ from the default, beside other data', () => {
  const zone = { minPercent: 60, maxPercent: 70 };
  const entry = { exerciseCode: 'ROW', additionalData: { caption: 'Easy', restLabel: 'Walk' } };
  const targeted = setExerciseIntervalTargets(entry, {
    phase: 'Work',
    heartRateTarget: zone,
    restHeartRateTarget: { minPercent: 90, maxPercent: 10 },
    restLabel: ' Rest ',
  });
  expect(targeted.additionalData).toEqual({ caption: 'Easy', intervalPhase: 'Work', heartRateTarget: zone });
  expect(getExerciseIntervalTargets(targeted)).toEqual({
    ...EMPTY_INTERVAL_TARGETS,
    phase: 'Work',
    heartRateTarget: zone,
  });
  const cleared = setExerciseIntervalTargets(targeted, EMPTY_INTERVAL_TARGETS);
  expect(cleared.additionalData).toEqual({ caption: 'Easy' });
  expect([targeted, cleared, undefined].map(hasIntervalTargets)).toEqual([true, false, false]);
});

test('an unknown phase and a blank label read as none', () => {
  const additionalData = { intervalPhase: 'Sprint', restLabel: '  ' };
  expect(getExerciseIntervalTargets({ additionalData })).toEqual(EMPTY_INTERVAL_TARGETS);
});

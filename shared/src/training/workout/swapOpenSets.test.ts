import { expect, test } from 'vitest';
import { swapOpenSets } from './swapOpenSets.ts';
import { setOf } from './testing/setOf.ts';

test('another choice of a list is not planned with the weight of the one before', () => {
  const sets = [setOf({}, { WEIGHT: 202.5, REPS: 8 }, { setCompleted: false })];
  const [swapped] = swapOpenSets({ exerciseData: sets }, (entry) => entry, String);
  expect(swapped?.exerciseData).toEqual([setOf({}, { WEIGHT: null, REPS: 8 }, { setCompleted: false })]);
});

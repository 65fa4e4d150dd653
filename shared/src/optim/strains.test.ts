import { expect, test } from 'vitest';
import { STRAINS, UNSUPPORTED } from './strains.table.ts';

test.each<[string, string, boolean, boolean]>([
  ['Hip pain', 'Barbell Squat', true, false],
  ['Hip pain', 'Barbell Hip Thrust', false, false],
  ['Elbow pain', 'Goblet Squat', false, true],
  ['Elbow pain', 'Barbell Hip Thrust', false, false], // the hips hold the bar
  ['Elbow pain', 'Leg Press', false, false],
  ['Lower back pain', 'Barbell Deadlift', true, false],
  ['Lower back pain', 'Dumbbell Shoulder Press', false, true],
  ['Lower back pain', 'Seated Dumbbell Shoulder Press', false, false],
])('%s: %s strains it (%s), or only where machines are there (%s)', (sore, name, isStrained, isBeside) => {
  expect(STRAINS[sore]?.test(name) ?? false).toBe(isStrained);
  expect(UNSUPPORTED[sore]?.test(name) ?? false).toBe(isBeside);
});

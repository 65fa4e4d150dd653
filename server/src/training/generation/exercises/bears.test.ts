import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { getCatalogue } from '../../exercises/catalogue.ts';
import { CALLED, isDoubtful, isFelt, isStraining } from './bears.ts';

const lines = readFileSync(new URL('bears.txt', import.meta.url), 'utf8')
  .trimEnd()
  .split('\n')
  .map((line) => line.split(' | '));

test('each exercise of the catalogue is rated once, and no other', () => {
  const names = [...getCatalogue().values()].map(({ exerciseName }) => exerciseName);
  expect(lines.map(([name = '']) => name).toSorted()).toEqual(names.toSorted());
});

/** What else than pain limits people, as it is read from their words. */
const LIMITS = 'disc,new hip,late pregnancy,heart,breath,dizzy,unsteady,floor,seated,old,heavy,woman'.split(
  ',',
);

test('the ratings name what somebody can have, and nothing else', () => {
  const told = lines.flatMap(([, ...grades]) => grades);
  expect(told.filter((one) => !/^(?:never|rarely|light): /.test(one))).toEqual([]);
  const named = new Set(told.flatMap((one) => one.replace(/^\w+: /, '').split(', ')));
  expect([...named].toSorted()).toEqual([...Object.values(CALLED), ...LIMITS].toSorted());
});

test.each<[string, string, boolean]>([
  ['Lower back pain', 'Rack Pull', true],
  ['Knee pain', 'Sprint', true],
  ['Ankle pain', 'Single-Leg Romanian Deadlift', true],
  ['Wrist pain', 'Floor Dip', true],
  ['Wrist pain', 'Wall Walk', true],
  ['Neck pain', 'Dumbbell Shoulder Press', true],
  ['Shoulder pain', 'Dumbbell Fly', true],
  ['Shoulder pain', 'Dumbbell Reverse Fly', false],
  ['Hand pain', 'Dumbbell Biceps Curl', true],
  ['Pregnancy', 'Reverse Snow Angel', true],
  ['Hand pain', 'Seated Leg Curl', false],
  ['Chest strain', 'Butterfly Sit-Up', false],
  ['Ankle pain', 'Crunch', false],
  ['Calf strain', 'Rope Triceps Pushdown', false],
  ['Groin strain', 'Wide-Grip Lat Pulldown', false],
  ['Elbow pain', 'Medicine Ball Rotational Throw', true],
  ['Elbow pain', 'Barbell Deadlift', true],
  ['Elbow pain', 'Seated Cable Row', false],
  ['Elbow pain', 'Seated Leg Curl', false],
  ['Hip pain', 'Barbell Squat', true],
  ['Hip pain', 'Barbell Hip Thrust', false],
  ['Elbow pain', 'Barbell Hip Thrust', false], // the hips hold the bar
  ['Elbow pain', 'Leg Press', false],
  ['Lower back pain', 'Barbell Deadlift', true],
  ['Lower back pain', 'Seated Dumbbell Shoulder Press', false],
])('with %s, that a careful coach has people do something else than %s is %s', (injury, name, isSpared) => {
  expect(isStraining([injury], name) || isDoubtful([injury], name)).toBe(isSpared);
});

test('what mends a sore part has to be light all the same', () => {
  expect(isFelt(['Shoulder pain'], 'Cable External Rotation')).toBe(true);
  expect(isFelt(['Knee pain'], 'Cable External Rotation')).toBe(false);
});

/*
 * Checks that the tables of muscles and groups fit together, and that usage per muscle adds up to
 * usage per group.
 */
import { expect, test } from 'vitest';
import { getMusclesFromMuscleGroup } from './getMusclesFromMuscleGroup.ts';
import { findMuscleGroup, getMuscleGroupUsageFromMuscleData } from './muscleGroups.ts';
import { MUSCLES } from './muscles.table.ts';

test('every muscle has a group', () => {
  expect(MUSCLES.filter(({ muscleCode }) => !findMuscleGroup(muscleCode))).toEqual([]);
});

test.each([
  ['without percentages', [undefined, undefined, undefined], [2 / 3, 1 / 3], [1, 0.5]],
  ['with one percentage', [30, undefined, undefined], [1, 0], [1, 0]],
  ['with nothing done', [1, -1, 0], [], []],
])('usage %s', (_name, [a, b, c], shares, relatives) => {
  // A missing percentage is left out as a field. With none given, biceps and brachialis make 2 of
  // 3 equal parts, and quads, with 1, reach half of the largest group.
  const usage = getMuscleGroupUsageFromMuscleData([
    { muscleCode: 'BICEPS_BRACHII', ...(a !== undefined && { targetPercentage: a }) },
    { muscleCode: 'BRACHIALIS', ...(b !== undefined && { targetPercentage: b }) },
    { muscleCode: 'QUADRICEPS', ...(c !== undefined && { targetPercentage: c }) },
  ]);
  // Amounts of 1, -1 and 0 leave nothing to share out, so no group is listed.
  expect(usage.map(({ share }) => share)).toEqual(shares);
  expect(usage.map(({ relative }) => relative)).toEqual(relatives);
});

test('the muscles of a group are listed once, with those of the groups below', () => {
  const codes = getMusclesFromMuscleGroup('CHEST', true).map(({ muscleCode }) => muscleCode);
  // CHEST and its three parts name the same three muscles, so six codes shrink to three.
  expect(codes).toHaveLength(3);
  expect(getMusclesFromMuscleGroup('NONE', true)).toEqual([]);
});

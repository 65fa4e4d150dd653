import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { listWorkoutGroups } from './workoutGroups';

test('groups are named after themselves or their kind, and told apart', () => {
  const entry = (entryKey: string, exerciseGroupId: number | null, more: object = {}) => ({
    entryKey,
    exerciseGroupId,
    ...more,
  });
  const circuit = { exerciseGroupType: 'CIRCUIT', exerciseGroupName: ' Finisher ' };
  const entries = [entry('a', 3), entry('b', 3), entry('c', null), entry('d', 1), entry('e', 7, circuit)];
  expect(listWorkoutGroups(entries, ['red', 'blue'], inEnglish)).toMatchObject([
    { groupId: 3, groupLabel: 'Superset A', groupColor: 'red', entryKeys: ['a', 'b'] },
    { groupId: 1, groupLabel: 'Superset B', groupColor: 'blue' },
    { groupId: 7, groupLabel: 'Finisher', groupColor: 'red' },
  ]);
});

/*
 * Turns a muscle group's code into muscle records by collecting codes down the tree of groups,
 * dropping repeats and looking each one up. Codes without a record are left out.
 */
import { MUSCLE_GROUPS } from './muscleGroups.table.ts';
import { muscleGroupOf } from './muscleGroups.ts';
import { type Muscle, MUSCLES } from './muscles.table.ts';

const muscleByCode = new Map<string, Muscle>(MUSCLES.map((muscle) => [muscle.muscleCode, muscle]));

/** The muscles of a group, and of the groups below it when asked, each once. */
export const getMusclesFromMuscleGroup = (muscleGroupCode: string, withSubGroups = false): Muscle[] =>
  [...new Set(muscleCodesOf(muscleGroupCode, withSubGroups))].flatMap((code) => muscleByCode.get(code) ?? []);

function muscleCodesOf(muscleGroupCode: string, withSubGroups: boolean): string[] {
  const group = muscleGroupOf(muscleGroupCode);
  // Unknown groups and filter groups give an empty list, also when reached from a group above.
  if (!group || group.muscleGroupType === 'filter_group') return [];
  // Children are found by their parent's code. Parent links must not form a circle, or this would
  // never end.
  const below = withSubGroups
    ? MUSCLE_GROUPS.filter(({ muscleGroupParent }) => muscleGroupParent === muscleGroupCode)
    : [];
  return [
    ...(group.muscleGroupMuscles ?? []),
    ...below.flatMap((row) => muscleCodesOf(row.muscleGroupCode, true)),
  ];
}

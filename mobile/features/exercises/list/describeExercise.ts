import { getEquipmentFromCodes } from '@corvanta/shared/src/equipment/equipment';
import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { getMuscleGroupsFromMuscleData } from '@corvanta/shared/src/muscles/muscleGroups';

const MOST_NAMED = 2;

/** What an exercise mainly works and needs, in one line: "Chest · Barbell, Flat Bench". */
export function describeExercise(
  { exerciseMuscles, exerciseEquipment }: ExerciseListItem,
  t: (source: string) => string,
): string {
  const muscles = exerciseMuscles ?? [];
  const primary = muscles.filter(({ isPrimary }) => isPrimary);
  const groups = getMuscleGroupsFromMuscleData(primary.length > 0 ? primary : muscles);
  // Each list holds alternatives: the first is the usual one.
  const equipment = getEquipmentFromCodes(
    (exerciseEquipment?.required ?? []).flatMap(([usual]) => usual ?? []),
  );
  const join = (names: readonly string[]) => names.slice(0, MOST_NAMED).map(t).join(', ');
  return [
    join(groups.map(({ muscleGroupName }) => toShortLabel(muscleGroupName))),
    join(equipment.map(({ equipmentName }) => equipmentName)),
  ]
    .filter(Boolean)
    .join(' · ');
}

export const toShortLabel = (name: string) => name.replace(/\s*\(.*\)/, '');

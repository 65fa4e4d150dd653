import { type Phrase, phraseFromData, type Translate } from '@corvanta/shared/src/localization/phrase';
import { getEquipmentFromCodes } from '@corvanta/shared/src/training/equipment/equipment';
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import type { MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { getMuscleGroupsFromMuscleData } from '@corvanta/shared/src/body/muscles/muscleGroups';

const MOST_NAMED = 2;

/** The groups that an exercise is done for, the most trained first. */
export function mainMuscleGroups({ exerciseMuscles }: ExerciseListItem): readonly MuscleGroup[] {
  const muscles = exerciseMuscles ?? [];
  const primary = muscles.filter(({ isPrimary }) => isPrimary);
  return getMuscleGroupsFromMuscleData(primary.length > 0 ? primary : muscles);
}

/** What an exercise mainly works and needs, in one line: "Chest · Barbell, Flat Bench". */
export function describeExercise(exercise: ExerciseListItem, t: Translate): string {
  // Each list holds alternatives: the first is the usual one.
  const equipment = getEquipmentFromCodes(
    (exercise.exerciseEquipment?.required ?? []).flatMap(([usual]) => usual ?? []),
  );
  const join = (names: readonly Phrase[]) =>
    names
      .slice(0, MOST_NAMED)
      .map((name) => t(name))
      .join(', ');
  return [
    join(mainMuscleGroups(exercise).map(muscleLabel)),
    join(equipment.map(({ equipmentName }) => phraseFromData(equipmentName))),
  ]
    .filter(Boolean)
    .join(' · ');
}

/** A muscle group's name without what it says in brackets: "Abductors (Outer Hip)". */
export const muscleLabel = ({ muscleGroupName, muscleGroupCode }: MuscleGroup) =>
  phraseFromData((muscleGroupName || muscleGroupCode).replace(/\s*\(.*\)/, ''), 'muscle');

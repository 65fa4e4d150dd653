import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import {
  createWorkoutData,
  createWorkoutDataFromExercises,
  type CatalogueExercise,
} from '@corvanta/shared/src/training/workout/createWorkoutData';
import { replaceExercise } from '@corvanta/shared/src/training/workout/replaceExercise';
import { swapOpenSets } from '@corvanta/shared/src/training/workout/swapOpenSets';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  findWorkoutEntry,
  nextExerciseGroupId,
  takeUpEntries,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import type { PickedExercises } from '#/shell/navigation/rootStackParams';
import type { HolderPurpose } from './EntriesHolder';

/**
 * The workout after a visit to the picker: one exercise replaced, or others added, as a group where one was asked for.
 * While people train, only the open sets are replaced.
 */
export function applyPickedExercises(
  entries: WorkoutDataEntry[],
  picked: PickedExercises,
  createId: () => string,
  purpose: HolderPurpose,
): WorkoutDataEntry[] {
  const exercises = (picked.selectedExercises ?? []).filter(hasCode);
  const [first, ...others] = exercises;
  if (!first) return entries;
  if ((picked.replacingEntryKey || picked.replacingExerciseCode) && others.length === 0) {
    const replaced = findReplaced(entries, picked);
    const swap = (entry: WorkoutDataEntry) => replaceExercise(entry, first);
    return settleEntries(
      entries.flatMap((entry) => {
        if (entry !== replaced) return entry;
        return purpose === 'log' ? swapOpenSets(entry, swap, createId) : swap(entry);
      }),
    );
  }
  const added =
    picked.groupType && others.length > 0
      ? exercises.map((exercise, index) =>
          createWorkoutData({
            exercise,
            exerciseOrder: entries.length + index,
            exerciseGroupId: nextExerciseGroupId(entries),
            exerciseGroupType: picked.groupType,
            exerciseGroupName: picked.groupName,
          }),
        )
      : createWorkoutDataFromExercises(exercises, entries);
  return settleEntries([...entries, ...takeUpEntries(added, createId)]);
}

/** Which exercise followed which, for suggestions. Only added ones tell that. */
export function pickedSequence(
  entries: readonly WorkoutDataEntry[],
  { selectedExercises = [], groupType, replacingExerciseCode, replacingEntryKey }: PickedExercises,
): [from: string, to: string][] {
  if (groupType || replacingExerciseCode || replacingEntryKey) return [];
  const codes = selectedExercises.filter(hasCode).map((exercise) => exercise.exerciseCode);
  return codes.flatMap((to, index) => {
    const from = index === 0 ? entries.at(-1)?.exerciseCode : codes[index - 1];
    return from ? [[from, to] as [string, string]] : [];
  });
}

/** The exercise that another one has replaced. */
export function findReplaced(
  entries: readonly WorkoutDataEntry[],
  { replacingEntryKey, replacingExerciseCode }: PickedExercises,
): WorkoutDataEntry | undefined {
  if (replacingEntryKey) return findWorkoutEntry(entries, replacingEntryKey);
  return replacingExerciseCode
    ? entries.find((entry) => entry.exerciseCode === replacingExerciseCode)
    : undefined;
}

const hasCode = (exercise: ExerciseListItem): exercise is ExerciseListItem & CatalogueExercise =>
  Boolean(exercise.exerciseCode);

import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import {
  addForgottenSet,
  correctMeasurement,
  toggleLoggedSet,
} from '@corvanta/shared/src/workout/correctLog';
import { changeSet, withTarget } from '@corvanta/shared/src/workout/editSets';
import { changeEntry } from '@corvanta/shared/src/workout/workoutEntries';
import { createExerciseEditor } from '#/features/training/active-workout/createExerciseEditor';
import type { EntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import type { ExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';

/** What typing and ticking mean outside the open workout: a plan has targets, a finished workout has results. */
export function createSetsEditor(holder: EntriesHolder): Omit<ExerciseEditor, 'handleReplaceExercise'> {
  const change = (entryKey: string, changed: (entry: WorkoutDataEntry) => WorkoutDataEntry) =>
    holder.update((entries) => changeEntry(entries, entryKey, changed));
  const common = createExerciseEditor(holder);
  if (holder.purpose === 'plan') {
    return {
      ...common,
      handleUpdateSet: (entryKey, setNumber, code, target) =>
        change(entryKey, (entry) => changeSet(entry, setNumber, (set) => withTarget(set, code, target))),
      handleToggleSetComplete: () => {},
    };
  }
  return {
    ...common,
    handleUpdateSet: (entryKey, setNumber, code, value) =>
      change(entryKey, (entry) => correctMeasurement(entry, setNumber, code, value)),
    handleAddSet: (entryKey) => change(entryKey, addForgottenSet),
    handleToggleSetComplete: (entryKey, setNumber) =>
      change(entryKey, (entry) => toggleLoggedSet(entry, setNumber)),
  };
}

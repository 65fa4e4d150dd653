import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withWeightHeld, writeTarget } from '@corvanta/shared/src/training/progression/writeTargets';
import {
  addForgottenSet,
  correctMeasurement,
  toggleLoggedSet,
} from '@corvanta/shared/src/training/workout/log/correctLog';
import { changeSetType } from '@corvanta/shared/src/training/workout/sets/editSets';
import { takeBackChange } from '@corvanta/shared/src/training/workout/joining/takeBackChange';
import { changeEntry } from '@corvanta/shared/src/training/workout/workoutEntries';
import { createExerciseEditor } from '#/features/training/active-workout/createExerciseEditor';
import type { EntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import type { ExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';

/**
 * What typing and ticking mean outside the open workout: a plan has targets, a finished workout has results. `offerUndo`
 * is called after an exercise was removed.
 */
export function createSetsEditor(
  holder: EntriesHolder,
  offerUndo: (undo: () => void) => void,
): Omit<ExerciseEditor, 'handleReplaceExercise'> {
  const change = (entryKey: string, changed: (entry: WorkoutDataEntry) => WorkoutDataEntry) =>
    holder.update((entries) => changeEntry(entries, entryKey, changed));
  const editor = createExerciseEditor(holder);
  const common = {
    ...editor,
    handleRemoveExercise: (entryKey: string) => {
      const before = holder.getSnapshot();
      editor.handleRemoveExercise(entryKey);
      const after = holder.getSnapshot();
      if (after !== before) offerUndo(() => holder.update((now) => takeBackChange(before, after, now)));
    },
  };
  if (holder.purpose === 'plan') {
    return {
      ...common,
      handleUpdateSet: (entryKey, setNumber, code, target) =>
        change(entryKey, (entry) => writeTarget(entry, setNumber, code, target)),
      handleUpdateSetType: (entryKey, setNumber, setType) =>
        change(entryKey, (entry) => withWeightHeld(changeSetType(entry, setNumber, setType), setNumber)),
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

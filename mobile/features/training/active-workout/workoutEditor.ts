import { planNextSet } from '@corvanta/shared/src/training/workout/sets/editSets';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { askedRemovalStore, getActiveEntries, getActiveEntry, workoutViewStore } from './activeWorkoutStore';
import { createExerciseEditor } from './createExerciseEditor';
import type { ExerciseEditor } from './ExerciseEditor';
import { hasUserLoggedContent } from './hasUserLoggedContent';
import { toggleSetComplete } from './setCompletion';
import { focusEntry, updateEntries } from './workoutActions';

/** A change to the sets may leave another one to do next, which is planned as those above were done. */
const editor = createExerciseEditor({ update: updateEntries, purpose: 'log' }, planNextSet);

/** The open workout's own editor. Only the screen can open the picker, so it adds that. */
export const workoutEditor: Omit<ExerciseEditor, 'handleReplaceExercise'> = {
  ...editor,
  handleToggleSetComplete: toggleSetComplete,
  handleRemoveExercise: (entryKey) => {
    const entry = getActiveEntry(entryKey);
    if (entry && hasUserLoggedContent([entry])) askedRemovalStore.set(entryKey);
    else removeExercise(entryKey);
  },
};

/** Its neighbour comes into view in its place. */
export function removeExercise(entryKey: string) {
  const keys = getActiveEntries().map(getWorkoutEntryKey);
  const index = keys.indexOf(entryKey);
  if (workoutViewStore.getSnapshot().focusedEntryKey === entryKey) {
    focusEntry(keys[index + 1] ?? keys[index - 1] ?? null);
  }
  editor.handleRemoveExercise(entryKey);
}

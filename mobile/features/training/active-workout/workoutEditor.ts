import { toReadableCode } from '@corvanta/shared/src/exercises/toReadableCode';
import { moveEntry, settleEntries, ungroupEntry } from '@corvanta/shared/src/workout/arrangeEntries';
import {
  addSet,
  changeSetType,
  enterMeasurement,
  removeSet,
  setDropsetStart,
} from '@corvanta/shared/src/workout/editSets';
import { applyHistoryTargets, mergeHistoryPlaceholders } from '@corvanta/shared/src/workout/historyTargets';
import { setExerciseIntervalTargets } from '@corvanta/shared/src/workout/intervalTargets';
import {
  toggleWorkoutInterval,
  toggleWorkoutMeasurement,
} from '@corvanta/shared/src/measurements/measurementToggles';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import {
  getExerciseListAdditionalData,
  parseAdditionalData,
} from '@corvanta/shared/src/workout/workoutDataTypes';
import { getWorkoutEntryKey, isMatchingWorkoutEntry } from '@corvanta/shared/src/workout/workoutEntries';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { askedRemovalStore, getActiveEntries, getActiveEntry, workoutViewStore } from './activeWorkoutStore';
import type { ExerciseEditor } from './ExerciseEditor';
import { hasUserLoggedContent } from './hasUserLoggedContent';
import { toggleSetComplete } from './setCompletion';
import { focusEntry, updateEntries, updateEntry, updateSets } from './workoutActions';

/** The open workout's own editor. Only the screen can open the picker, so it adds that. */
export const workoutEditor = {
  handleUpdateSet: (entryKey, setNumber, code, value) =>
    updateSets(entryKey, (entry) => enterMeasurement(entry, setNumber, code, value)),
  handleAddSet: (entryKey) => updateSets(entryKey, addSet),
  handleRemoveSet: (entryKey, setNumber) => updateSets(entryKey, (entry) => removeSet(entry, setNumber)),
  handleToggleSetComplete: toggleSetComplete,
  handleRemoveExercise: (entryKey) => {
    const entry = getActiveEntry(entryKey);
    if (entry && hasUserLoggedContent([entry])) askedRemovalStore.set(entryKey);
    else removeExercise(entryKey);
  },
  handleUpdateSetType: (entryKey, setNumber, setType) =>
    updateSets(entryKey, (entry) => changeSetType(entry, setNumber, setType)),
  handleSetDropsetStart: (entryKey, setNumber, isStart) =>
    updateSets(entryKey, (entry) => setDropsetStart(entry, setNumber, isStart)),
  handleUpdateNotes: (entryKey, exerciseNotes) =>
    updateEntry(entryKey, (entry) => ({ ...entry, exerciseNotes: exerciseNotes || null })),
  handleUpdateIntervalTargets: (entryKey, targets) =>
    updateEntry(entryKey, (entry) => setExerciseIntervalTargets(entry, targets)),
  handleToggleMeasurement: (entryKey, code) =>
    updateEntry(entryKey, (entry) =>
      code === 'DURATION' ? toggleWorkoutInterval(entry) : toggleWorkoutMeasurement(entry, code),
    ),
  handleUngroupExercise: (entryKey) => updateEntries((entries) => ungroupEntry(entries, entryKey)),
  handleMoveExercise: (entryKey, direction) =>
    updateEntries((entries) => moveEntry(entries, entryKey, direction)),
  handleMergeHistoryPlaceholders: (entryKey, sets) =>
    updateEntry(entryKey, (entry) =>
      withSets(entry, mergeHistoryPlaceholders(entry.exerciseData ?? [], sets)),
    ),
  handleApplyHistoryTargets: (entryKey, sets) =>
    updateEntry(entryKey, (entry) => withSets(entry, applyHistoryTargets(entry.exerciseData ?? [], sets))),
  handleSetExcludeFromProgression: (entryKey, excludeFromProgression) =>
    updateEntry(entryKey, (entry) => ({
      ...entry,
      additionalData: { ...parseAdditionalData(entry), excludeFromProgression },
    })),
  handleSelectExerciseListOption: (entryKey, exerciseCode) => void selectOption(entryKey, exerciseCode),
} satisfies Omit<ExerciseEditor, 'handleReplaceExercise'>;

/** Its neighbour comes into view in its place. */
export function removeExercise(entryKey: string) {
  const keys = getActiveEntries().map(getWorkoutEntryKey);
  const index = keys.indexOf(entryKey);
  if (workoutViewStore.getSnapshot().focusedEntryKey === entryKey) {
    focusEntry(keys[index + 1] ?? keys[index - 1] ?? null);
  }
  updateEntries((entries) =>
    settleEntries(entries.filter((entry) => !isMatchingWorkoutEntry(entry, entryKey))),
  );
}

const withSets = (entry: WorkoutDataEntry, exerciseData: NonNullable<WorkoutDataEntry['exerciseData']>) =>
  exerciseData === entry.exerciseData ? entry : { ...entry, exerciseData };

async function selectOption(entryKey: string, exerciseCode: string) {
  const exercise = await getExerciseByCode(exerciseCode).catch(() => undefined);
  updateEntry(entryKey, (entry) => {
    const list = getExerciseListAdditionalData(entry);
    const option = list?.exerciseListOptions.find((one) => one.exerciseCode === exerciseCode);
    if (!option) return entry;
    return {
      ...entry,
      additionalData: {
        ...entry.additionalData,
        selectedExerciseCode: exerciseCode,
        selectedExerciseName: exercise?.exerciseName ?? toReadableCode(exerciseCode),
        selectedExerciseThumbnailUrl: option.exerciseThumbnailUrl,
      },
    };
  });
}

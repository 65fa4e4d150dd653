import { toReadableCode } from '@corvanta/shared/src/training/exercises/toReadableCode';
import { logLaps } from '@corvanta/shared/src/training/laps/lapSets';
import {
  toggleWorkoutInterval,
  toggleWorkoutMeasurement,
} from '@corvanta/shared/src/training/measurements/measurementToggles';
import { withRule } from '@corvanta/shared/src/training/progression/writeTargets';
import { moveEntry, settleEntries, ungroupEntry } from '@corvanta/shared/src/training/workout/arrangeEntries';
import {
  addSet,
  changeSetType,
  enterMeasurement,
  removeSet,
  restoreSet,
  setDropsetStart,
} from '@corvanta/shared/src/training/workout/sets/editSets';
import {
  applyHistoryTargets,
  mergeHistoryPlaceholders,
} from '@corvanta/shared/src/training/workout/historyTargets';
import { setExerciseIntervalTargets } from '@corvanta/shared/src/training/workout/intervalTargets';
import { planRest } from '@corvanta/shared/src/training/workout/sets/setRest';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  getExerciseListAdditionalData,
  parseAdditionalData,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { swapOpenSets } from '@corvanta/shared/src/training/workout/swapOpenSets';
import {
  changeEntry,
  findWorkoutEntry,
  isMatchingWorkoutEntry,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { createUuidV4 } from '#/lib/ids/recordIds';
import type { EntriesHolder } from './EntriesHolder';
import type { ExerciseEditor } from './ExerciseEditor';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Change = (entry: WorkoutDataEntry) => WorkoutDataEntry;

/**
 * What is done alike to every list of entries, logged or planned. `afterSets` completes each change to an exercise's
 * sets.
 */
export function createExerciseEditor(
  { update, purpose }: Pick<EntriesHolder, 'update' | 'purpose'>,
  afterSets: Change = (entry) => entry,
): Omit<ExerciseEditor, 'handleReplaceExercise' | 'handleToggleSetComplete'> {
  const updateEntry = (entryKey: string, change: Change) =>
    update((entries) => changeEntry(entries, entryKey, change));
  const updateSets = (entryKey: string, change: Change) =>
    updateEntry(entryKey, (entry) => {
      const changed = change(entry);
      return changed === entry ? entry : afterSets(changed);
    });
  return {
    handleUpdateSet: (entryKey, setNumber, code, value) =>
      updateSets(entryKey, (entry) => enterMeasurement(entry, setNumber, code, value)),
    handleAddSet: (entryKey) => updateSets(entryKey, addSet),
    handleRemoveSet: (entryKey, setNumber) => updateSets(entryKey, (entry) => removeSet(entry, setNumber)),
    handleRestoreSet: (entryKey, set, locked) =>
      updateSets(entryKey, (entry) => restoreSet(entry, set, locked)),
    handleRemoveExercise: (entryKey) =>
      update((entries) => settleEntries(entries.filter((entry) => !isMatchingWorkoutEntry(entry, entryKey)))),
    handleUpdateSetType: (entryKey, setNumber, setType) =>
      updateSets(entryKey, (entry) => changeSetType(entry, setNumber, setType)),
    handleSetDropsetStart: (entryKey, setNumber, isStart) =>
      updateSets(entryKey, (entry) => setDropsetStart(entry, setNumber, isStart)),
    handleUpdateNotes: (entryKey, exerciseNotes) =>
      updateEntry(entryKey, (entry) => ({ ...entry, exerciseNotes: exerciseNotes || null })),
    handlePlanRest: (entryKey, seconds) => updateEntry(entryKey, (entry) => planRest(entry, seconds)),
    handleUpdateIntervalTargets: (entryKey, targets) =>
      updateEntry(entryKey, (entry) => setExerciseIntervalTargets(entry, targets)),
    handleToggleMeasurement: (entryKey, code) =>
      updateEntry(entryKey, (entry) =>
        code === 'DURATION' ? toggleWorkoutInterval(entry) : toggleWorkoutMeasurement(entry, code),
      ),
    handleSetPerSide: (entryKey, isWeightPerSide) =>
      updateEntry(entryKey, (entry) => ({ ...entry, isWeightPerSide })),
    handleRecordLaps: (entryKey, setNumber, laps) =>
      updateSets(entryKey, (entry) => logLaps(entry, setNumber, laps)),
    handleUngroupExercise: (entryKey) => update((entries) => ungroupEntry(entries, entryKey)),
    handleMoveExercise: (entryKey, direction) => update((entries) => moveEntry(entries, entryKey, direction)),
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
    handleSetRule: (entryKey, rule) => updateEntry(entryKey, (entry) => withRule(entry, rule)),
    handleSelectExerciseListOption: (entryKey, exerciseCode) =>
      void findName(exerciseCode).then((name) =>
        update((entries) => {
          const listed = findWorkoutEntry(entries, entryKey);
          const chosen = listed && getExerciseListAdditionalData(listed)?.selectedExerciseCode;
          if (!listed || chosen === exerciseCode) return entries;
          const choose = (entry: WorkoutDataEntry) => withOption(entry, exerciseCode, name);
          const swapped =
            purpose === 'log' && chosen ? swapOpenSets(listed, choose, createUuidV4) : [choose(listed)];
          return settleEntries(entries.flatMap((entry) => (entry === listed ? swapped : entry)));
        }),
      ),
  };
}

const withSets = (entry: WorkoutDataEntry, exerciseData: ExerciseSet[]) =>
  exerciseData === entry.exerciseData ? entry : { ...entry, exerciseData };

const findName = async (exerciseCode: string) =>
  (await getExerciseByCode(exerciseCode).catch(reportUnexpected))?.exerciseName ??
  toReadableCode(exerciseCode);

function withOption(
  entry: WorkoutDataEntry,
  selectedExerciseCode: string,
  selectedExerciseName: string,
): WorkoutDataEntry {
  const options = getExerciseListAdditionalData(entry)?.exerciseListOptions;
  const option = options?.find((one) => one.exerciseCode === selectedExerciseCode);
  if (!option) return entry;
  return {
    ...entry,
    additionalData: {
      ...entry.additionalData,
      selectedExerciseCode,
      selectedExerciseName,
      selectedExerciseThumbnailUrl: option.exerciseThumbnailUrl,
    },
  };
}

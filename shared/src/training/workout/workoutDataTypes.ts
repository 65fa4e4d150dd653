import { isRecoveryWorkoutData } from './recoveryActivities.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { WorkoutDataEntry, WorkoutDataType } from '../measurements/WorkoutDataEntry.ts';

/** Codes that begin so stand for no catalogue exercise. */
export const INTERNAL_CODE_PREFIX = '_';

/** The kinds of special entries, and how their own codes begin. */
export const WORKOUT_DATA_TYPES = {
  ExerciseVideo: { prefix: '_VIDEO_' },
  Callout: { prefix: '_CALLOUT_' },
  ExerciseList: { prefix: '_LIST_' },
  PendingSync: { prefix: '_PENDING_' },
} as const satisfies Record<WorkoutDataType, { prefix: `${typeof INTERNAL_CODE_PREFIX}${string}` }>;

/** Also recognises a video that has lost its type. */
export const isExerciseVideo = ({ workoutDataType, exerciseCode }: WorkoutDataEntry) =>
  workoutDataType === 'ExerciseVideo' ||
  (!workoutDataType && Boolean(exerciseCode?.startsWith(WORKOUT_DATA_TYPES.ExerciseVideo.prefix)));
export const isCallout = (entry: WorkoutDataEntry) => entry.workoutDataType === 'Callout';
export const isExerciseList = (entry: WorkoutDataEntry) => entry.workoutDataType === 'ExerciseList';
export const isPendingSync = (entry: WorkoutDataEntry) => entry.workoutDataType === 'PendingSync';

/** A note for the person who imports the workout. The workout itself doesn't show it. */
export const isImportReviewNotice = (entry: WorkoutDataEntry) =>
  parseAdditionalData(entry)?.isImportReviewNotice === true;

const isOrdinaryExercise = ({ workoutDataType, exerciseCode }: WorkoutDataEntry) =>
  !workoutDataType && !exerciseCode?.startsWith(INTERNAL_CODE_PREFIX);

/** Ordinary exercises and exercise lists, whether or not something is picked from the list. */
export const isCountableWorkoutExercise = (entry: WorkoutDataEntry) =>
  isOrdinaryExercise(entry) || isExerciseList(entry);

export const getCountableWorkoutExercises = (entries: readonly WorkoutDataEntry[]) =>
  entries.filter(isCountableWorkoutExercise);

/** What a log tells of itself: exercises and recoveries, but no notes and videos. */
export const getTrainedEntries = (entries: readonly WorkoutDataEntry[]) =>
  entries.filter((entry) => isCountableWorkoutExercise(entry) || isRecoveryWorkoutData(entry));

/** With 0 there is nothing to save or log. */
export const getNetExerciseCount = (entries: readonly WorkoutDataEntry[] | null | undefined) =>
  getCountableWorkoutExercises(entries ?? []).length;

/**
 * The code of the exercise that the entry logs. Null for special entries, and while nothing is picked from a choice
 * list.
 */
export function getResolvedWorkoutExerciseCode(entry: WorkoutDataEntry): string | null {
  if (!isCountableWorkoutExercise(entry)) return null;
  const code = isExerciseList(entry)
    ? getExerciseListAdditionalData(entry)?.selectedExerciseCode
    : entry.exerciseCode;
  return code?.trim() ? code : null;
}

/** The same as codes are compared; empty instead of null. */
export const exerciseCodeOf = (entry: WorkoutDataEntry): string =>
  normalizeCode(getResolvedWorkoutExerciseCode(entry));

/** The name under which the entry is shown and announced. */
export function workoutExerciseDisplayName(entry: WorkoutDataEntry, fallback: string): string {
  const list = getExerciseListAdditionalData(entry);
  const names = [list?.selectedExerciseName, entry.exerciseName, list?.exerciseListName];
  return names.find((name) => name?.trim()) ?? fallback;
}

export function parseAdditionalData({ additionalData }: WorkoutDataEntry): Record<string, unknown> | null {
  return isRecord(additionalData) ? additionalData : null;
}

export interface ExerciseListOption {
  exerciseCode: string;
  exerciseThumbnailUrl: string | null;
  creatorProfileId: string | null;
}

/** A choice among several exercises, and what was picked. */
export interface ExerciseListData {
  exerciseListId: string | null;
  exerciseListName: string | null;
  exerciseListSlotCode: string | null;
  exerciseListOptions: ExerciseListOption[];
  isImportedExerciseList: boolean;
  selectedExerciseCode: string | null;
  selectedExerciseName: string | null;
  selectedExerciseThumbnailUrl: string | null;
}

export function getExerciseListAdditionalData(entry: WorkoutDataEntry): ExerciseListData | null {
  const data = isExerciseList(entry) ? parseAdditionalData(entry) : null;
  return (
    data && {
      exerciseListId: textOf(data.exerciseListId),
      exerciseListName: textOf(data.exerciseListName),
      exerciseListSlotCode: textOf(data.exerciseListSlotCode),
      exerciseListOptions: readOptions(data.exerciseListOptions),
      isImportedExerciseList: data.isImportedExerciseList === true,
      selectedExerciseCode: textOf(data.selectedExerciseCode),
      selectedExerciseName: textOf(data.selectedExerciseName),
      selectedExerciseThumbnailUrl: textOf(data.selectedExerciseThumbnailUrl),
    }
  );
}

function readOptions(options: unknown): ExerciseListOption[] {
  if (!Array.isArray(options)) return [];
  return options.filter(isRecord).flatMap((option) => {
    const exerciseCode = textOf(option.exerciseCode);
    if (!exerciseCode) return [];
    return {
      exerciseCode,
      exerciseThumbnailUrl: textOf(option.exerciseThumbnailUrl),
      creatorProfileId: textOf(option.creatorProfileId),
    };
  });
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : null);

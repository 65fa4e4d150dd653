import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import { getBestSet } from '@corvanta/shared/src/training/workout/sets/setScore';
import type { MuscleUsage } from '@corvanta/shared/src/training/workout/Workout';
import {
  getExerciseListAdditionalData,
  getTrainedEntries,
  isExerciseList,
  workoutExerciseDisplayName,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import type { WorkoutContent } from './useResolvedWorkoutContent';

/** An exercise of a workout, with what was done. */
export interface ExerciseListEntry {
  workoutData: WorkoutDataEntry;
  exerciseName: string;
  exerciseCode: string;
  setCount: number;
  bestSet: ExerciseSet | null;
  sets: readonly ExerciseSet[];
  thumbnailUrl: string | null;
  creatorProfileId: string | null;
  /** How many exercises there were to choose from, where none was chosen. */
  listOptionCount: number | null;
  /** A personal record was set in it. */
  hasRecord: boolean;
}

export type WorkoutPageData = { key: string } & (
  | { kind: 'media'; asset: MediaAsset }
  | { kind: 'muscles'; muscles: readonly MuscleUsage[] }
  | { kind: 'exercise'; exercise: ExerciseListEntry }
  /** How many exercises have no page. */
  | { kind: 'more'; count: number }
);

const MOST_EXERCISES = 8;

export function toExerciseListEntry(
  entry: WorkoutDataEntry,
  records: ReadonlySet<string>,
): ExerciseListEntry {
  const sets = entry.exerciseData ?? [];
  const list = isExerciseList(entry) ? getExerciseListAdditionalData(entry) : null;
  const isOpen = isExerciseList(entry) && !list?.selectedExerciseCode;
  const exerciseCode = isOpen ? '' : (entry.exerciseCode ?? '');
  return {
    workoutData: entry,
    exerciseName: workoutExerciseDisplayName(entry, ''),
    exerciseCode,
    setCount: sets.length,
    bestSet: getBestSet(sets),
    sets,
    thumbnailUrl: entry.exerciseThumbnailUrl ?? null,
    creatorProfileId: entry.creatorProfileId ?? null,
    listOptionCount: isOpen ? (list?.exerciseListOptions?.length ?? 0) : null,
    hasRecord: records.has(normalizeCode(exerciseCode)),
  };
}

/** Photos first, then the muscles that worked, then each exercise: those with a record before the others. */
export function toWorkoutPages(content: WorkoutContent): WorkoutPageData[] {
  const { workoutData = [], muscleUsage, workoutMedia, workoutAchievements } = content;
  const records = new Set(
    workoutAchievements?.flatMap(({ exerciseCode }) => normalizeCode(exerciseCode) || []),
  );
  const done = doneSets(workoutData);
  const exercises = getTrainedEntries(done.length > 0 ? done : workoutData)
    .map((entry) => toExerciseListEntry(entry, records))
    .toSorted((a, b) => Number(b.hasRecord) - Number(a.hasRecord));
  const more = exercises.length - MOST_EXERCISES;
  return [
    ...(workoutMedia ?? [])
      .filter(({ fileUrl }) => fileUrl)
      .map((asset, index): WorkoutPageData => ({
        kind: 'media',
        key: asset.mediaAssetId ?? `media-${index}`,
        asset,
      })),
    ...(muscleUsage?.length ? [{ kind: 'muscles' as const, key: 'muscles', muscles: muscleUsage }] : []),
    ...exercises.slice(0, MOST_EXERCISES).map((exercise, index): WorkoutPageData => ({
      kind: 'exercise',
      key: `exercise-${index}`,
      exercise,
    })),
    ...(more > 0 ? [{ kind: 'more' as const, key: 'more', count: more }] : []),
  ];
}

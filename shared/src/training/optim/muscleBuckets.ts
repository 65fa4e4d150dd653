/*
 * Sorts muscles into six broad parts of the body and counts the working sets that each part had
 * within three time windows. Muscle codes lead to a group and the group to a bucket; exercises
 * collect their buckets from their muscles. The usage count doesn't look up muscles itself: its
 * caller passes a map from exercise code to buckets, built beforehand.
 */
import type { Exercise } from '../exercises/Exercise.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { findMuscleGroup } from '../../body/muscles/muscleGroups.ts';
import { countWorkingSetsServerRule } from '../workout/sets/countWorkingSets.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';

export type MuscleBucket = 'chest' | 'back' | 'shoulders' | 'arms' | 'legs' | 'core';

/** The parts of the body that a session is planned by. */
export const MUSCLE_BUCKETS: readonly { key: MuscleBucket; label: Phrase }[] = [
  { key: 'chest', label: phrase('Chest', 'muscle') },
  { key: 'back', label: phrase('Back', 'muscle') },
  { key: 'shoulders', label: phrase('Shoulders', 'muscle') },
  { key: 'arms', label: phrase('Arms', 'muscle') },
  { key: 'legs', label: phrase('Legs', 'muscle') },
  { key: 'core', label: phrase('Core', 'muscle') },
];

const BUCKET_BY_GROUP: Readonly<Record<string, MuscleBucket>> = {
  CHEST: 'chest',
  BACK: 'back',
  TRAPEZIUS: 'back',
  SHOULDERS: 'shoulders',
  BICEPS: 'arms',
  TRICEPS: 'arms',
  FOREARMS: 'arms',
  CORE: 'core',
  QUADS: 'legs',
  HAMSTRINGS: 'legs',
  GLUTES_AND_HIPS: 'legs',
  HIP_ABDUCTORS: 'legs',
  HIP_ADDUCTORS: 'legs',
  CALVES_SHINS: 'legs',
};

/**
 * A code without a known group, or with a group that the table lacks, gives null, and callers drop
 * it.
 */
export const getMuscleBucket = (muscleCode: string): MuscleBucket | null =>
  BUCKET_BY_GROUP[findMuscleGroup(muscleCode)?.muscleGroupCode ?? ''] ?? null;

/** With a smaller part of the work, a muscle only keeps the body steady. */
const LEAST_PERCENT = 15;

/** The parts of the body that an exercise trains, the one it is done for first. */
export function getExerciseBuckets(exercise: Pick<Exercise, 'exerciseMuscles'>): Set<MuscleBucket> {
  // A primary muscle stays whatever its percentage. The sort is stable and a Set keeps insertion
  // order, so primary chest with triceps at 20 and core at 10 gives chest, then arms.
  const muscles = (exercise.exerciseMuscles ?? [])
    .filter(({ isPrimary, targetPercentage }) => isPrimary || (targetPercentage ?? 0) >= LEAST_PERCENT)
    .toSorted((a, b) => Number(b.isPrimary ?? false) - Number(a.isPrimary ?? false));
  return new Set(muscles.flatMap(({ muscleCode }) => getMuscleBucket(muscleCode) ?? []));
}

export type BucketCounts = Record<MuscleBucket, number>;
export type MuscleUsageStats = Record<'7d' | '30d' | '6m', BucketCounts>;

/**
 * Returns a fresh object per call, because the counts are added to in place and the windows must
 * not share one.
 */
export const emptyMuscleUsageCounts = (): BucketCounts => ({
  chest: 0,
  back: 0,
  shoulders: 0,
  arms: 0,
  legs: 0,
  core: 0,
});

const DAY_MS = 86_400_000;
const WINDOW_DAYS = { '7d': 7, '30d': 30, '6m': 183 } as const;

/** How many working sets each part of the body has had lately. */
export function computeMuscleUsage(
  workouts: readonly Workout[],
  bucketsByCode: ReadonlyMap<string, ReadonlySet<MuscleBucket>>,
  nowMs: number,
): MuscleUsageStats {
  const stats = {
    '7d': emptyMuscleUsageCounts(),
    '30d': emptyMuscleUsageCounts(),
    '6m': emptyMuscleUsageCounts(),
  };
  for (const { workoutLogEndedAt, workoutData = [] } of workouts) {
    const age = (nowMs - Date.parse(workoutLogEndedAt ?? '')) / DAY_MS;
    // Written as a negation so that a missing or unreadable end date, whose age is NaN, is skipped
    // along with future and too old workouts.
    if (!(age >= 0 && age <= WINDOW_DAYS['6m'])) continue;
    for (const entry of workoutData) {
      const buckets = bucketsByCode.get(exerciseCodeOf(entry));
      // An exercise without known buckets adds nothing, so its sets aren't counted at all.
      const sets = buckets?.size ? countWorkingSetsServerRule(entry.exerciseData) : 0;
      for (const key of Object.keys(WINDOW_DAYS) as (keyof typeof WINDOW_DAYS)[]) {
        // The windows overlap: three sets from 10 days ago add 3 under 30d and 6m but not 7d.
        // Every bucket of the exercise gets the full number, so the sum over buckets can exceed
        // the sets done.
        if (age <= WINDOW_DAYS[key]) for (const bucket of buckets ?? []) stats[key][bucket] += sets;
      }
    }
  }
  return stats;
}

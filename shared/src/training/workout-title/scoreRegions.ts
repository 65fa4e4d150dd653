/*
 * Weighs a workout by body region, either from its muscle records or from the names of its
 * exercises. Both ways look regions up in the same table and sum through one helper. The title
 * code tries the muscles first and turns to the names only when no region came out.
 */
import { normalizeName } from '../exercises/search/normalizeName.ts';
import { findMuscleGroup } from '../../body/muscles/muscleGroups.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { MuscleUsage } from '../workout/Workout.ts';
import { getCountableWorkoutExercises, workoutExerciseDisplayName } from '../workout/workoutDataTypes.ts';
import { type RegionKey, TRAINED_REGIONS, type TrainedRegion } from './trainedRegions.table.ts';

/** How much of a workout went to each region. */
export type RegionScores = Partial<Record<RegionKey, number>>;

const REGIONS = Object.entries(TRAINED_REGIONS) as [RegionKey, TrainedRegion][];
const SECONDARY_WEIGHT = 0.5;

export function scoreMuscles(muscles: readonly MuscleUsage[]): RegionScores {
  const scores: RegionScores = {};
  for (const { muscleCode, isPrimary, targetPercentage } of muscles) {
    // A muscle that belongs to no listed region is skipped, so it cannot shift the shares.
    const group = findMuscleGroup(muscleCode)?.muscleGroupCode ?? '';
    const region = REGIONS.find(([, { groups }]) => groups.includes(group))?.[0];
    // A missing percentage counts as 1; a secondary muscle at 40 adds 20.
    if (region) add(scores, region, (targetPercentage ?? 1) * (isPrimary ? 1 : SECONDARY_WEIGHT));
  }
  return scores;
}

/** The same by the exercises' names, each of which counts alike. */
export function scoreExerciseNames(entries: readonly WorkoutDataEntry[]): RegionScores {
  const scores: RegionScores = {};
  for (const entry of getCountableWorkoutExercises(entries)) {
    const targets = targetsOf(normalizeName(workoutExerciseDisplayName(entry, '')));
    const total = targets.reduce((sum, [, weight]) => sum + weight, 0);
    // Dividing by the total lets each recognised exercise add 1 in all: "close grip bench press"
    // gives triceps and chest 0.5 each. Without targets the loop doesn't run, so nothing is
    // divided by 0.
    for (const [region, weight] of targets) add(scores, region, weight / total);
  }
  return scores;
}

function targetsOf(name: string): [RegionKey, number][] {
  // Must come before the patterns, which would find only the chest in it.
  if (name.includes('bench dip')) return BENCH_DIP;
  const isForCore = TRAINED_REGIONS.core.names.test(name);
  return REGIONS.flatMap(([region, { names, weight = 1, isBesideCore }]): [RegionKey, number][] => {
    if (!names.test(name) || (isBesideCore && isForCore)) return [];
    // The back's pattern also matches the "row" in "upright row", which is left to the shoulders.
    return region === 'back' && name.includes('upright row') ? [] : [[region, weight]];
  });
}

const BENCH_DIP: [RegionKey, number][] = [
  ['triceps', 0.45],
  ['chest', 0.25],
];

const add = (scores: RegionScores, region: RegionKey, score: number) =>
  (scores[region] = (scores[region] ?? 0) + score);

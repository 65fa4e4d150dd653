import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { makeWorkout } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { getViradDaySeed } from '@corvanta/shared/src/training/optim/planDay';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
} from '@corvanta/shared/src/training/optim/workoutFromOptim';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import { isBesideDay } from './exercises/isBesideDay.ts';
import { changeEffort, type EffortChange } from './words/changeEffort.ts';
import type { Maker } from './words/Maker.ts';
import { preferencesForWishes } from './preferencesForWishes.ts';
import { type PreferenceWords, toPreferences } from './toPreferences.ts';

/** The same words bring another workout on another day. */
export const make = (
  { sources, person, now }: Maker,
  wishes: WorkoutWishes,
  words: PreferenceWords,
  split: OptimSplit,
  alsoBuckets: readonly MuscleBucket[] = [],
) => {
  const { exercises } = sources;
  const parts = { ...words, buckets: [...words.buckets, ...alsoBuckets] };
  const beside = exercises.filter((one) => !words.wanted.includes(one) && isBesideDay(one, split, parts));
  const ofDay = { ...words, unwanted: [...words.unwanted, ...beside] };
  return makeWorkout(wishes, sources, person, {
    split,
    seed: getViradDaySeed(now),
    now,
    preferences: {
      ...toPreferences(exercises, ofDay, alsoBuckets),
      ...preferencesForWishes(wishes, words, split, exercises, person.privateMeta?.experienceLevel),
    },
  });
};

/** An exercise with the sets that the person would get of it. */
export const planOne = (maker: Maker, exercise: Exercise): WorkoutDataEntry =>
  findPlanned(maker, exercise, USUAL_WISHES, []) ?? createWorkoutData({ exercise });

function findPlanned(
  maker: Maker,
  exercise: Exercise,
  wishes: WorkoutWishes,
  unwanted: Exercise[],
): WorkoutDataEntry | undefined {
  const words = { wanted: [exercise], unwanted, unwantedNames: [], buckets: [], muscleGroups: [] };
  const { result } = make(maker, wishes, words, 'fullBody');
  const { workoutData } = buildWorkoutDataFromOptim(result, buildCatalogByCode(maker.sources.exercises));
  return workoutData.find(({ exerciseCode }) => exerciseCode === exercise.exerciseCode);
}

export const ease = ({ person, now }: Maker, entries: WorkoutDataEntry[], effort: EffortChange | null) =>
  effort
    ? entries.map((entry) => changeEffort(entry, effort, person.measurementSystem, now.getTime()))
    : entries;

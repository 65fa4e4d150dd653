import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { defaultOptimDemoInputs } from '@corvanta/shared/src/optim/defaultInputs';
import { collectEquipmentCodes } from '@corvanta/shared/src/optim/equipmentChoice';
import { generateOptimDemo } from '@corvanta/shared/src/optim/generateOptimDemo';
import { toOptimContext } from '@corvanta/shared/src/optim/makeWorkout';
import { getViradDaySeed } from '@corvanta/shared/src/optim/planDay';
import type { OptimDemoInputs } from '@corvanta/shared/src/optim/types';
import { buildCatalogByCode, buildWorkoutDataFromOptim } from '@corvanta/shared/src/optim/workoutFromOptim';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import type { Maker, Written } from './words/Maker.ts';
import type { Machine } from './words/readCallings.ts';
import { codesOf } from './toPreferences.ts';

/** Stretches, or one exercise for endurance: the parts that other sessions begin and end with, for the whole time. */
export function makeGentleSession(
  { sources, person, now }: Maker,
  kind: 'cardio' | 'mobility',
  { durationMinutes, gymChoice, cooldown }: WorkoutWishes,
  unwanted: readonly Exercise[],
  t: Translate,
  machine: Machine | null,
): Written {
  const isCardio = kind === 'cardio';
  const inputs: OptimDemoInputs = {
    ...defaultOptimDemoInputs({
      generationDate: now,
      equipmentCodes: collectEquipmentCodes(sources.exercises),
    }),
    bodyweightOnly: gymChoice === 'bodyweight' || !isCardio,
    seed: getViradDaySeed(now),
    excludedExerciseCodes: codesOf(unwanted),
    durationMinutes,
    nonCoreCountOverride: 0,
    coreCountOverride: 0,
    cardioEnabled: isCardio,
    selectedCardioExerciseCodes: machine ? [machine.exerciseCode] : [],
    mobilityWarmupEnabled: !isCardio,
    mobilityCooldownEnabled: !isCardio || cooldown,
  };
  const made = generateOptimDemo(inputs, toOptimContext(sources, person, now));
  const count = made.exercises.filter(({ phase }) => !isCardio || phase === 'cardio').length;
  const seconds = (durationMinutes * 60) / Math.max(1, count);
  const exercises = made.exercises.map((exercise) => ({
    ...exercise,
    sets: exercise.sets.flatMap((set) => {
      if (isCardio) return exercise.phase === 'cardio' ? { ...set, durationSeconds: seconds } : set;
      const rounds = clamp(Math.round(seconds / STRETCH_SECONDS), 1, MOST_ROUNDS);
      return Array.from({ length: rounds }, (_, index) => ({ ...set, setNumber: index + 1 }));
    }),
  }));
  const { workoutData } = buildWorkoutDataFromOptim(
    { ...made, exercises },
    buildCatalogByCode(sources.exercises),
  );
  return { workoutTitle: isCardio ? t('Cardio') : t('Stretching'), workoutData };
}

/** With the way into the next one. */
const STRETCH_SECONDS = 45;
const MOST_ROUNDS = 3;

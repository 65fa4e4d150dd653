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
import type { Maker, Written } from './words/Maker.ts';
import type { Machine } from './words/readCallings.ts';
import { codesOf } from './toPreferences.ts';

/** One exercise for endurance, for the whole time. */
export function makeCardioSession(
  { sources, person, now }: Maker,
  { durationMinutes, gymChoice, cooldown }: WorkoutWishes,
  unwanted: readonly Exercise[],
  t: Translate,
  machine: Machine | null,
): Written {
  const inputs: OptimDemoInputs = {
    ...defaultOptimDemoInputs({
      generationDate: now,
      equipmentCodes: collectEquipmentCodes(sources.exercises),
    }),
    bodyweightOnly: gymChoice === 'bodyweight',
    seed: getViradDaySeed(now),
    excludedExerciseCodes: codesOf(unwanted),
    durationMinutes,
    nonCoreCountOverride: 0,
    coreCountOverride: 0,
    cardioEnabled: true,
    selectedCardioExerciseCodes: machine ? [machine.exerciseCode] : [],
    mobilityWarmupEnabled: false,
    mobilityCooldownEnabled: cooldown,
  };
  const made = generateOptimDemo(inputs, toOptimContext(sources, person, now));
  const isEndurance = ({ phase }: (typeof made.exercises)[number]) => phase === 'cardio';
  const durationSeconds = (durationMinutes * 60) / Math.max(1, made.exercises.filter(isEndurance).length);
  const exercises = made.exercises.map((exercise) =>
    isEndurance(exercise)
      ? { ...exercise, sets: exercise.sets.map((set) => ({ ...set, durationSeconds })) }
      : exercise,
  );
  const { workoutData } = buildWorkoutDataFromOptim(
    { ...made, exercises },
    buildCatalogByCode(sources.exercises),
  );
  return { workoutTitle: t('Cardio'), workoutData };
}

import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { estimateOptimGuidedSessionMinutes } from '@corvanta/shared/src/training/optim/durationPolicy';
import { buildOptimPlanAggregates } from '@corvanta/shared/src/training/optim/planRecords';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import {
  buildCatalogByCode,
  buildWeightInsightsByCode,
  buildWorkoutDataFromOptim,
  generateOptimWorkoutTitle,
} from '@corvanta/shared/src/training/optim/workoutFromOptim';
import { getPlanMoment } from '@corvanta/shared/src/training/optim/planDay';
import {
  makeWorkout,
  type Person,
  type WorkoutSources,
} from '@corvanta/shared/src/training/optim/makeWorkout';
import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import type { MadeWorkout } from '../MadeWorkout';

interface PlanRequest {
  wishes: WorkoutWishes;
  sources: WorkoutSources;
  person: Person;
  split: OptimSplit;
  seed: number;
  now: Date;
}

/** Makes a workout that can be shown and started. It holds the thread for a moment. */
export function makePlan(
  { wishes, sources, person, split, seed, now }: PlanRequest,
  t: Translate,
): MadeWorkout {
  const { inputs, result, notices } = makeWorkout(wishes, sources, asFarAsKnown(person, sources), {
    split,
    seed,
    now: getPlanMoment(sources.completedWorkouts, now),
  });
  const { workoutData } = buildWorkoutDataFromOptim(result, buildCatalogByCode(sources.exercises));
  return {
    workout: {
      workoutTitle: generateOptimWorkoutTitle(result, t, { split }),
      workoutType: 'Template',
      workoutData,
    },
    minutes: Math.round(estimateOptimGuidedSessionMinutes(result) ?? wishes.durationMinutes),
    notices,
    insights: Object.fromEntries(buildWeightInsightsByCode(result)),
    aggregates: buildOptimPlanAggregates({ result, inputs, grouping: wishes.grouping, seed }),
  };
}

/** Whoever has told nothing and done nothing may never have lifted. */
function asFarAsKnown(person: Person, { completedWorkouts }: WorkoutSources): Person {
  if (person.privateMeta?.experienceLevel || completedWorkouts.length > 0) return person;
  return { ...person, privateMeta: { ...person.privateMeta, experienceLevel: 'Beginner' } };
}

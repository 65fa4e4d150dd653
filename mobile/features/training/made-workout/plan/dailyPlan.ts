import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { getViradDaySeed } from '@corvanta/shared/src/training/optim/planDay';
import type { Person } from '@corvanta/shared/src/training/optim/makeWorkout';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { readFinishedLogsSignature } from '#/db/workouts/finishedLogsSignature';
import {
  getBootstrapPhase,
  isExerciseCacheSeeded,
  subscribeBootstrapStatus,
} from '#/features/training/exercise-cache/exerciseCacheService';
import { reporter } from '#/lib/reporting/reporter';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import type { MadeWorkout } from '../MadeWorkout';
import { readMissingGymEquipment } from './gymEquipment';
import { makePlan } from './makePlan';
import { invalidateDailyPlan } from './planChanges';
import { readWorkoutSources } from './readWorkoutSources';
import { DAILY_PLAN_KEY } from './storedKeys';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface PlannedPerson extends Person {
  userId: string;
}

/** A plan, and everything that it follows from. */
interface KeyedPlan {
  key: string;
  plan: MadeWorkout;
}

let kept: KeyedPlan | null = null;
let hasRead = false;
let building: { key: string; plan: Promise<MadeWorkout> } | null = null;

// A device that has just got its exercises can make a workout.
subscribeBootstrapStatus(({ kind }) => {
  if (kind === 'complete') invalidateDailyPlan();
});

function hasNoExercises() {
  const phase = getBootstrapPhase();
  if (phase.kind === 'complete' && phase.result.status === 'failed')
    throw new Error('There are no exercises.');
  return null;
}

/** The workout of the day if it was made already, also before a restart. */
export async function findDailyViradPlan(person: PlannedPerson): Promise<MadeWorkout | null> {
  const { key } = await readDay(person);
  return kept?.key === key ? kept.plan : null;
}

/**
 * Today's workout, made at most once from the same wishes and logs. Null until the device has exercises; fails when they
 * can't be had. `onBuild` is told when a new one has to be made.
 */
export async function buildDailyViradPlan(
  person: PlannedPerson,
  t: Translate,
  onBuild?: () => void,
): Promise<MadeWorkout | null> {
  if (!(await isExerciseCacheSeeded())) return hasNoExercises();
  await readMissingGymEquipment();
  const { key, ...day } = await readDay(person);
  if (kept?.key === key) return kept.plan;
  if (building?.key === key) return building.plan;

  onBuild?.();
  const plan = readWorkoutSources().then((sources) =>
    makePlan({ ...day, sources, person, split: 'fresh' }, t),
  );
  const run = { key, plan };
  building = run;
  try {
    kept = { key, plan: await plan };
    void keyValueStore.set(DAILY_PLAN_KEY, JSON.stringify(kept)).catch(reportUnexpected);
    return kept.plan;
  } catch (error) {
    reporter.captureException(error, { tags: { feature: 'made-workout' } });
    throw error;
  } finally {
    if (building === run) building = null;
  }
}

/** What today's workout is made from, and a key that stands for all of it. */
async function readDay(person: PlannedPerson) {
  if (!hasRead) {
    const stored = await readStored();
    kept ??= stored;
    hasRead = true;
  }
  await workoutWishes.whenRead();
  const wishes = workoutWishes.getSnapshot();
  const now = new Date();
  const seed = getViradDaySeed(now);
  const key = JSON.stringify([seed, wishes, toProfile(person), await readFinishedLogsSignature()]);
  return { key, wishes, now, seed };
}

/** What a workout follows from, of all that is known of a person. */
function toProfile({ userId, privateMeta, measurementSystem }: PlannedPerson) {
  const { experienceLevel, fitnessGoals, weightKg, gender, age } = privateMeta ?? {};
  const { enabledItems } = getUserInjuryTracking(privateMeta);
  return [userId, experienceLevel, fitnessGoals, weightKg, gender, age, enabledItems, measurementSystem];
}

async function readStored(): Promise<KeyedPlan | null> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(DAILY_PLAN_KEY)) ?? 'null');
    const isPlan = isRecord(stored) && typeof stored['key'] === 'string' && isRecord(stored['plan']);
    return isPlan ? (stored as unknown as KeyedPlan) : null;
  } catch {
    return null;
  }
}

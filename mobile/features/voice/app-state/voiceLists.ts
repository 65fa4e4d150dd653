import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { LiveGoal } from '@corvanta/shared/src/voice/app-state/LiveSnapshot';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { localGoalInstance, localGoalProgress } from '#/db/goals/goalTables';
import { readRecentFoods } from '#/db/nutrition/recentFoods';
import { optional } from '#/db/optional';
import { where } from '#/db/record/clauses';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { getVoiceIdentity } from './voiceIdentity';

export interface VoiceGoal extends LiveGoal {
  id: string;
}

interface VoiceLists {
  goals: readonly VoiceGoal[];
  routines: readonly string[];
  foods: readonly string[];
}

const NOTHING: VoiceLists = { goals: [], routines: [], foods: [] };

/** What can be named: read when a conversation begins, and again after each change that it makes. */
export const voiceLists = createExternalStore<VoiceLists>({ initialValue: NOTHING });

export const forgetVoiceLists = () => void voiceLists.set(NOTHING);

/** The workouts that the person has saved. */
export const readRoutines = (): Promise<Workout[]> =>
  optional.queryLocalWorkouts({ includeTemplates: true, includeLogs: false });

export async function refreshVoiceLists(): Promise<void> {
  const identity = getVoiceIdentity();
  if (!identity) return forgetVoiceLists();
  const [goals, routines, foods] = await Promise.all([
    readVoiceGoals(identity.creatorProfileId),
    readRoutines(),
    readRecentFoods(identity.userId),
  ]);
  if (getVoiceIdentity()?.userId !== identity.userId) return;
  voiceLists.set({
    goals,
    routines: routines.flatMap(({ workoutTitle }) => workoutTitle || []),
    foods: [...new Set(foods.map(({ food }) => food.name))],
  });
}

/** The person's goals, with what was logged for them today. */
export async function readVoiceGoals(creatorProfileId: string): Promise<VoiceGoal[]> {
  const today = todayIso();
  const [goals, days] = await Promise.all([
    localGoalInstance.fetchWhere([]),
    localGoalProgress.fetchWhere([where('entry_date', '=', today)]),
  ]);
  return goals.map((goal) => {
    const ofGoal = days.filter(({ goalInstanceId }) => goalInstanceId === goal.goalInstanceId);
    const day = ofGoal.find(({ sourceKey }) => !sourceKey) ?? ofGoal[0];
    return toVoiceGoal(goal, creatorProfileId, day);
  });
}

const toVoiceGoal = (
  goal: GoalInstance,
  creatorProfileId: string,
  day: { value: number; sourceKey?: string | null } | undefined,
): VoiceGoal => ({
  id: goal.goalInstanceId,
  name: goal.name,
  type: goal.measurementType,
  unit: goal.unit ?? '',
  target: goal.target ?? null,
  today: day?.value ?? 0,
  sourceKey: day?.sourceKey ?? null,
  loggable: getGoalPermissions(goal, creatorProfileId).canLogProgress,
});

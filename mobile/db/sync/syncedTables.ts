import {
  applyDailyActivitySyncChanges,
  type DailyActivitySyncRecord,
  getPendingDailyActivitySyncChanges,
  markDailyActivitySynced,
} from '../dailyActivities';
import {
  applyLocalGoalInstanceSyncChanges,
  localGoalConfig,
  localGoalInstance,
  localGoalLayout,
  localGoalProgress,
  localQuickTask,
} from '../goals/goalTables';
import {
  localCustomFood,
  localDiaryEntry,
  localDietaryProfile,
  localMealPlan,
  localNutritionTarget,
  localRecipe,
  localShoppingList,
  localWeightLog,
} from '../nutrition/nutritionTables';
import {
  applyProgramProgressSyncChanges,
  getPendingProgramProgressSyncChanges,
  markProgramProgressSynced,
  type ProgressSyncRecord,
} from '../programs/programProgress';
import { applyPulledWorkouts } from '../workouts/applyPulledWorkouts';
import {
  getPendingWorkoutSyncChanges,
  markPendingWorkoutsSynced,
  type WorkoutSyncRecord,
} from '../workouts/workoutSync';
import { createNutritionTableSync } from './createNutritionTableSync';
import { createTableSync } from './createTableSync';
import type { ClassifyOverride } from './pushRejections';
import type { SyncAdaptor } from './types';

const workoutSync = createTableSync<WorkoutSyncRecord>({
  tableName: 'workouts',
  idOf: ({ workoutId }) => workoutId,
  toDto: (workout) => ({ ...workout }),
  getPendingSyncChanges: getPendingWorkoutSyncChanges,
  applySyncChanges: applyPulledWorkouts,
  markSynced: markPendingWorkoutsSynced,
});

const programProgressSync = createTableSync<ProgressSyncRecord>({
  tableName: 'user_program_progress',
  idOf: ({ workoutProgramId }) => workoutProgramId,
  toDto: (progress) => ({ ...progress }),
  getPendingSyncChanges: getPendingProgramProgressSyncChanges,
  applySyncChanges: applyProgramProgressSyncChanges,
  markSynced: markProgramProgressSynced,
  yieldsToNewer: true,
});

const dailyActivitySync = createTableSync<DailyActivitySyncRecord>({
  tableName: 'daily_activities',
  idOf: ({ dailyActivityId }) => dailyActivityId,
  toDto: (day) => ({ ...day }),
  getPendingSyncChanges: getPendingDailyActivitySyncChanges,
  applySyncChanges: applyDailyActivitySyncChanges,
  markSynced: markDailyActivitySynced,
});

/** An entry refused for a value of an older app is mended here, and then taken. */
const retryOldEntries: ClassifyOverride = ({ reasonCode }) =>
  reasonCode === 'invalid_payload' || reasonCode === 'missing_payload' ? 'retryable' : undefined;

const diaryEntrySync = createNutritionTableSync('diary_entries', localDiaryEntry, retryOldEntries);
const customFoodSync = createNutritionTableSync('custom_foods', localCustomFood);
const recipeSync = createNutritionTableSync('recipes', localRecipe);
const nutritionTargetSync = createNutritionTableSync('nutrition_targets', localNutritionTarget);
const weightLogSync = createNutritionTableSync('weight_log', localWeightLog);
const dietaryProfileSync = createNutritionTableSync('dietary_profiles', localDietaryProfile);
const shoppingListSync = createNutritionTableSync('shopping_lists', localShoppingList);
const mealPlanSync = createNutritionTableSync('meal_plans', localMealPlan);

const goalConfigSync = createNutritionTableSync('goal_configs', localGoalConfig);
const goalInstanceSync = createNutritionTableSync('goal_instances', {
  ...localGoalInstance,
  applySyncChanges: applyLocalGoalInstanceSyncChanges,
});
const goalProgressSync = createNutritionTableSync('goal_progress', localGoalProgress);
const quickTaskSync = createNutritionTableSync('quick_tasks', localQuickTask);
const goalLayoutSync = createNutritionTableSync('goal_layouts', localGoalLayout);

const GOALS_SYNC_TABLES = [goalConfigSync, goalInstanceSync, goalProgressSync];

/** The tables of each push. */
export const WORKOUTS_PUSH = [workoutSync];
export const GOALS_PUSH = [...GOALS_SYNC_TABLES, quickTaskSync, goalLayoutSync];
export const RECORDS_PUSH = [
  programProgressSync,
  dailyActivitySync,
  diaryEntrySync,
  customFoodSync,
  recipeSync,
  nutritionTargetSync,
  weightLogSync,
  dietaryProfileSync,
  shoppingListSync,
  mealPlanSync,
];

export const PUSHED_TABLES: readonly SyncAdaptor<unknown>[] = [
  ...WORKOUTS_PUSH,
  ...GOALS_PUSH,
  ...RECORDS_PUSH,
];

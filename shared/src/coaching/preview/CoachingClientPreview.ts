import type { GoalInstance } from '../../goals/GoalInstance.ts';
import type { GoalProgressEntry } from '../../goals/GoalProgressEntry.ts';
import type { MealPlanDocument } from '../../food/meal-plans/MealPlanDocument.ts';
import type { DiaryEntry } from '../../food/nutrition/diary/DiaryEntry.ts';
import type { NutritionTarget } from '../../food/nutrition/NutritionTarget.ts';
import type { ProgramTimeOff } from '../../training/programs/programTimeOff.ts';
import type { WorkoutProgram } from '../../training/programs/WorkoutProgram.ts';
import type { Workout } from '../../training/workout/Workout.ts';
import type { CoachingClientDetail } from '../CoachingRecords.ts';

/** A client's own app, as far as they share it with their coach. */
export interface CoachingClientPreview {
  detail: CoachingClientDetail;
  /** The client's calendar day, YYYY-MM-DD: "today" on every page about them. */
  day: string;
  /** Null until the client's phone has told where it is. */
  timeZone?: string | null;
  programs?: WorkoutProgram[];
  programProgress?: PreviewProgress[];
  /** Saved ones, and the logs of the last weeks. */
  workouts?: Workout[];
  runningPlans?: PreviewRunningPlan[];
  mealPlans?: MealPlanDocument[];
  diary?: DiaryEntry[];
  /** The first day of the diary that is shared. */
  diaryFrom?: string;
  nutritionTarget?: NutritionTarget | null;
  goals?: PreviewGoals;
}

export interface PreviewProgress {
  workoutProgramId: string;
  startedAt?: string | null;
  lastCompletedAt?: string | null;
  programTimeOff?: ProgramTimeOff | null;
  workoutsCompleted?: number;
  lastCompletedDay?: number;
}

export interface PreviewRunningPlan {
  userRunningPlanId: string;
  recipeToken?: string | null;
  /** Of the sessions that were run. */
  completedSessionIds?: readonly string[];
}

export interface PreviewGoals {
  instances?: Partial<GoalInstance>[];
  progress?: (Omit<GoalProgressEntry, 'creatorGoalProgressId'> & { creatorGoalProgressId?: string })[];
}

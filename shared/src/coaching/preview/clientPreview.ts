import { type GoalSummary, summarizeGoal } from '../../goals/goalMath.ts';
import type { GoalInstance } from '../../goals/GoalInstance.ts';
import type { GoalProgressEntry } from '../../goals/GoalProgressEntry.ts';
import { isGoalDueOn } from '../../goals/practiceDays.ts';
import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import type { MealPlanDocument } from '../../food/meal-plans/MealPlanDocument.ts';
import { dayIndexForDate } from '../../food/meal-plans/planDates.ts';
import type { DiaryEntry } from '../../food/nutrition/diary/DiaryEntry.ts';
import { type DayTotal, rollupDays } from '../../food/nutrition-stats/dayTotals.ts';
import { resolveProgramProgressNextWorkout } from '../../training/programs/advanceProgramProgress.ts';
import { countActionableProgramDays } from '../../training/programs/programDays.ts';
import type { ProgramProgress } from '../../training/programs/ProgramProgress.ts';
import type { WorkoutProgram } from '../../training/programs/WorkoutProgram.ts';
import { buildRunPlan } from '../../activity/run-plans/buildRunPlan.ts';
import type { RunPlan } from '../../activity/run-plans/RunPlan.ts';
import { decodeRunPlan } from '../../activity/run-plans/runPlanKey.ts';
import type { RunPlanDocument } from '../../activity/run-plans/runPlanSettings.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { addDaysYmd, daysBetween } from '../../utils/localDay.ts';
import type {
  CoachingClientPreview,
  PreviewGoals,
  PreviewProgress,
  PreviewRunningPlan,
} from './CoachingClientPreview.ts';

const REFUSED = [401, 403, 404];

/** The server shows nothing of this client any more, so that what is cached isn't to be shown either. */
export const isPreviewNotShared = (error: unknown) =>
  isRecord(error) && REFUSED.some((status) => status === error.status);

interface Viewed {
  preview: CoachingClientPreview | null | undefined;
  accountId: string | null;
  clientId: string;
  error: unknown;
}

/** The preview, if it is this coach's, of this client, and the coaching is under way. */
export function previewForAccount({ preview, accountId, clientId, error }: Viewed) {
  const relationship = preview?.detail.relationship;
  const isOwn =
    accountId !== null &&
    !isPreviewNotShared(error) &&
    relationship?.status === 'ACTIVE' &&
    relationship.coach.userId === accountId &&
    relationship.client.creatorProfileId === clientId;
  return isOwn ? preview : null;
}

/** Where the client stands in each program, what they trained last first. */
export function previewProgramProgress(
  programs: readonly WorkoutProgram[],
  rows: readonly PreviewProgress[],
): ProgramProgress[] {
  const byId = new Map(programs.map((program) => [program.workoutProgramId, program]));
  const activeAt = ({ lastCompletedAt, startedAt }: PreviewProgress) => lastCompletedAt ?? startedAt ?? '';
  return rows
    .toSorted((one, other) =>
      activeAt(one) < activeAt(other) ? 1 : activeAt(one) > activeAt(other) ? -1 : 0,
    )
    .flatMap((row) => {
      const program = byId.get(row.workoutProgramId);
      if (!program) return [];
      const totalWorkoutsCompleted = Math.max(0, row.workoutsCompleted ?? 0);
      const remainingWorkouts = Math.max(0, countActionableProgramDays(program) - totalWorkoutsCompleted);
      const progress: ProgramProgress = {
        workoutProgramId: row.workoutProgramId,
        workoutProgram: program,
        startedAt: row.startedAt ?? null,
        programTimeOff: row.programTimeOff ?? null,
        totalWorkoutsCompleted,
        lastCompletedDay: Math.max(0, row.lastCompletedDay ?? 0),
        remainingWorkouts,
        remainingDays: 0,
      };
      const nextWorkout = remainingWorkouts > 0 ? resolveProgramProgressNextWorkout(progress, program) : null;
      return nextWorkout
        ? { ...progress, nextWorkout, nextWorkoutId: nextWorkout.workoutId ?? null }
        : progress;
    });
}

/** The program that the client would go on with. */
export const continueProgram = (rows: readonly ProgramProgress[]): ProgramProgress | undefined =>
  rows.find(({ startedAt, nextWorkout }) => startedAt && nextWorkout);

export const mealPlansActiveFirst = (plans: readonly MealPlanDocument[]) =>
  plans.toSorted((one, other) => Number(other.isActive) - Number(one.isActive));

export interface MealPlanDayPick {
  plan: MealPlanDocument;
  dayIndex: number;
  /** The plan has a day on this date. */
  anchored: boolean;
}

export function selectedMealPlanDay(plans: readonly MealPlanDocument[], day: string): MealPlanDayPick | null {
  const ordered = mealPlansActiveFirst(plans.filter(({ days }) => days.length > 0));
  for (const plan of ordered) {
    const dayIndex = dayIndexForDate(plan, day);
    if (dayIndex !== null) return { plan, dayIndex, anchored: true };
  }
  const [plan] = ordered;
  return plan ? { plan, dayIndex: 0, anchored: false } : null;
}

export interface RunningPlanPreview {
  source: PreviewRunningPlan;
  document: RunPlanDocument | null;
  plan: RunPlan | null;
}

/** A damaged plan is there without its content. */
export function decodeRunningPlanSafe(source: PreviewRunningPlan): RunningPlanPreview {
  try {
    const document = source.recipeToken ? decodeRunPlan(source.recipeToken) : null;
    return { source, document, plan: document && buildRunPlan(document) };
  } catch {
    return { source, document: null, plan: null };
  }
}

export const PREVIEW_TODAY_SECTIONS = [
  { value: 'today', label: phrase('Today') },
  { value: 'progress', label: phrase('Progress') },
  { value: 'shared', label: phrase('Shared') },
  { value: 'insights', label: phrase('Insights') },
] as const;

export const PREVIEW_FUEL_SECTIONS = [
  { value: 'log', label: phrase('Log') },
  { value: 'today', label: phrase('Planner') },
  { value: 'history', label: phrase('History') },
  { value: 'recipes', label: phrase('Recipes') },
] as const;

export interface UnsharedSection {
  title: Phrase;
  message: Phrase;
}

const UNSHARED: Readonly<Record<string, UnsharedSection>> = {
  'today/shared': {
    title: phrase('Shared goals stay private'),
    message: phrase(
      'Goals they joined with friends are part of their social life, not what clients share with their coach.',
    ),
  },
  'today/insights': {
    title: phrase('Insights are worked out on their phone'),
    message: phrase(
      'Badges and long-run goal insights come from their full history on their device, so they are not shared.',
    ),
  },
  'fuel/recipes': {
    title: phrase('Their recipe box stays private'),
    message: phrase(
      'Saved recipes aren’t shared with a coach. Any recipe in a meal plan opens in place under Planner.',
    ),
  },
};

/** What stands in place of something that clients never share. */
export const unsharedSection = (tab: string, section: string): UnsharedSection | undefined =>
  UNSHARED[`${tab}/${section}`];

const MOST_HISTORY_DAYS = 62;

/** The days of a diary that is shared, the newest first. Null where nothing was logged. */
export function fuelHistoryDays(
  diary: readonly DiaryEntry[],
  diaryFrom: string | null | undefined,
  day: string,
): { date: string; rollup: DayTotal | null }[] {
  const totals = new Map(rollupDays(diary).map((total) => [total.date, total]));
  const first = diaryFrom && diaryFrom <= day ? diaryFrom : day;
  const count = Math.min(MOST_HISTORY_DAYS, daysBetween(first, day) + 1);
  return Array.from({ length: count }, (_none, index) => addDaysYmd(first, index))
    .toReversed()
    .map((date) => ({ date, rollup: totals.get(date) ?? null }));
}

/** A day within the diary that is shared. */
export function clampDiaryDay(date: string, diaryFrom: string | null | undefined, day: string): string {
  if (date > day) return day;
  return diaryFrom && diaryFrom <= day && date < diaryFrom ? diaryFrom : date;
}

export interface PreviewGoal {
  instance: GoalInstance;
  entries: GoalProgressEntry[];
  summary: GoalSummary;
}

/** The goals that are due on a day, with how they stand. */
export function previewGoals(goals: PreviewGoals | null | undefined, day: string): PreviewGoal[] {
  const entries = (goals?.progress ?? []).map((entry, index): GoalProgressEntry => ({
    ...entry,
    creatorGoalProgressId: entry.creatorGoalProgressId || `${entry.goalInstanceId}-${index}`,
    note: entry.note ?? null,
    sourceAttribution: entry.sourceAttribution ?? null,
  }));
  return (goals?.instances ?? []).flatMap((one) => {
    const { goalInstanceId, name } = one;
    if (!goalInstanceId || !name) return [];
    const instance: GoalInstance = {
      goalConfigId: '',
      iconKind: 'IONICON',
      measurementType: 'CHECKBOX',
      cadence: 'DAILY',
      trackingSource: 'MANUAL',
      visibility: 'PRIVATE',
      ...one,
      goalInstanceId,
      name,
    };
    if (!isGoalDueOn(instance, day)) return [];
    const own = entries.filter((entry) => entry.goalInstanceId === goalInstanceId);
    return { instance, entries: own, summary: summarizeGoal(instance, own, day) };
  });
}

/** How the day's goals stand, in a few words. */
export function goalsTodayStatus(
  goals: readonly PreviewGoal[],
  t: Translate,
): { line: string; done: boolean } {
  if (goals.length === 0) return { line: '', done: false };
  const open = goals.filter(({ summary }) => !summary.complete).length;
  if (open > 0) return { line: t('{count} left today', { count: open }), done: false };
  const streak = Math.max(...goals.map(({ summary }) => summary.streak));
  const line = streak > 0 ? t('All done today, {days}-day streak', { days: streak }) : t('All done today');
  return { line, done: true };
}

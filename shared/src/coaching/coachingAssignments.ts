import type { Translate } from '../localization/phrase.ts';
import { runPlanKey, decodeRunPlan } from '../activity/run-plans/runPlanKey.ts';
import type { ServerRunPlan } from '../activity/run-plans/ServerRunPlan.ts';
import { getEnergyUnitLabel } from '../units/energyUnit.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { wholeText } from '../units/numberText.ts';
import { isRecord } from '../utils/isRecord.ts';
import { formatAdherence } from './clientStatus.ts';
import { MY_COACH_TITLE, PLAN_KIND_ORDER } from './coachingCopy.ts';
import type { CoachingAssignment, CoachingLibraryItem, PlanKind } from './CoachingRecords.ts';

/** Kinds of which a client follows one of the coach's at a time. */
export const isExclusiveKind = (kind: PlanKind) => kind !== 'WORKOUT';

export type AssignmentSchedule = 'scheduled' | 'startsToday' | 'started';

/** Days are written YYYY-MM-DD. What has no start date has started. */
export function assignmentSchedule(startDate: string | null | undefined, today: string): AssignmentSchedule {
  if (!startDate || startDate < today) return 'started';
  return startDate === today ? 'startsToday' : 'scheduled';
}

type Scheduled = Pick<CoachingAssignment, 'kind' | 'status' | 'startDate'>;

const isAhead = ({ startDate }: Scheduled, today: string) =>
  assignmentSchedule(startDate, today) === 'scheduled';

const inKindOrder = <Entry extends Scheduled>(assignments: readonly Entry[]) =>
  assignments.toSorted(
    (one, other) => PLAN_KIND_ORDER.indexOf(one.kind) - PLAN_KIND_ORDER.indexOf(other.kind),
  );

/** Those in force, by their kind. */
export const currentAssignments = <Entry extends Scheduled>(assignments: readonly Entry[], today: string) =>
  inKindOrder(assignments.filter((one) => one.status === 'ACTIVE' && !isAhead(one, today)));

/** Those that begin later. */
export const scheduledAssignments = <Entry extends Scheduled>(assignments: readonly Entry[], today: string) =>
  inKindOrder(assignments.filter((one) => one.status === 'ACTIVE' && isAhead(one, today)));

export type AssignmentDestination =
  | { kind: 'program'; programId: string }
  | { kind: 'workout'; workoutId: string }
  | { kind: 'mealPlan'; mealPlanId: string }
  | { kind: 'runPlan'; runningPlanId: string };

/** Where a client opens it. A newer server may know more kinds. */
export function destinationForAssignment({
  kind,
  assignedId,
}: Pick<CoachingAssignment, 'kind' | 'assignedId'>): AssignmentDestination | null {
  switch (kind) {
    case 'PROGRAM':
      return { kind: 'program', programId: assignedId };
    case 'WORKOUT':
      return { kind: 'workout', workoutId: assignedId };
    case 'MEAL_PLAN':
      return { kind: 'mealPlan', mealPlanId: assignedId };
    case 'RUN_PLAN':
      return { kind: 'runPlan', runningPlanId: assignedId };
  }
  return null;
}

/** How the week goes, and what the coach has planned, in one line. */
export function coachCardLine(
  adherencePercent: number | null | undefined,
  assignments: readonly CoachingAssignment[] | null | undefined,
  today: string,
  t: Translate,
): string {
  const percent = formatAdherence(adherencePercent);
  const current = currentAssignments(assignments ?? [], today);
  const [only] = current;
  const parts = [
    percent && Math.round(adherencePercent ?? 0) > 0 && t('{percent} adherence this week', { percent }),
    current.length > 1 ? t('{count} assigned plans', { count: current.length }) : only?.title,
  ].filter(Boolean);
  return parts.join(' · ') || t('Open {place}', { place: MY_COACH_TITLE });
}

interface ReadyMadePlan {
  mealPlanId: string;
  name: string;
  dayCount?: number | null;
  averageKcal?: number | null;
  summary?: string | null;
}

/** A meal plan that comes with the app, as something to hand to clients. */
export function readyMadeMealPlanItem(
  { mealPlanId, name, dayCount, averageKcal, summary }: ReadyMadePlan,
  t: Translate,
  system: MeasurementSystem = 'metric',
): CoachingLibraryItem {
  const parts = [
    dayCount && (dayCount === 1 ? t('1 day') : t('{count} days', { count: dayCount })),
    averageKcal &&
      t('{energy} {unit} a day', {
        energy: wholeText(averageKcal),
        unit: getEnergyUnitLabel(system),
      }),
  ].filter(Boolean);
  return { id: mealPlanId, kind: 'MEAL_PLAN', name, description: parts.join(' · ') || (summary ?? null) };
}

interface NewAssignment {
  /** From the phone: a repeated request gives nothing twice. */
  assignmentId: string;
  kind: PlanKind;
  sourceId: string;
  startDate: string;
  notes?: string;
  /** Ends the client's plan of this kind that the coach has given. */
  replaceActive?: boolean;
}

export const buildAssignmentRequest = ({ notes = '', replaceActive = false, ...request }: NewAssignment) => ({
  ...request,
  replaceActive,
  ...(notes.trim() && { notes: notes.trim() }),
});

export const ALREADY_ON_PLAN = 'already_on_plan';

/** The code that the server names in what it answers to a request. */
export function refusalCode(failure: unknown): string | undefined {
  const body = isRecord(failure) && isRecord(failure.error) ? failure.error : undefined;
  const code = body?.code ?? (isRecord(failure) ? failure.code : undefined);
  return typeof code === 'string' ? code : undefined;
}

export const isAlreadyOnPlanError = (failure: unknown) => refusalCode(failure) === ALREADY_ON_PLAN;

type MealPlanAction = { kind: 'open' } | { kind: 'activate' } | { kind: 'missing' };

export function mealPlanOpenAction(
  assignedId: string,
  localPlans: readonly { mealPlanId: string }[],
  activePlanId: string | null,
): MealPlanAction {
  if (!localPlans.some(({ mealPlanId }) => mealPlanId === assignedId)) return { kind: 'missing' };
  return { kind: assignedId === activePlanId ? 'open' : 'activate' };
}

type RunPlanAction =
  | { kind: 'open'; token: string }
  | { kind: 'activate'; planId: string; revision: number; token: string }
  | { kind: 'broken' };

export function runPlanOpenAction(plan: ServerRunPlan | null | undefined): RunPlanAction {
  const token = plan && readToken(plan);
  if (!token) return { kind: 'broken' };
  if (plan.status === 'Active') return { kind: 'open', token };
  return { kind: 'activate', planId: plan.userRunningPlanId, revision: plan.revision, token };
}

function readToken({ recipeToken }: ServerRunPlan): string | null {
  try {
    return runPlanKey(decodeRunPlan(recipeToken));
  } catch {
    return null;
  }
}

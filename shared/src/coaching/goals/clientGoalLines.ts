import type { Translate } from '../../localization/phrase.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { clamp } from '../../utils/clamp.ts';
import type { CoachIntakeAnswers } from '../intake/coachIntake.ts';
import { COACHING_LABELS } from '../coachingCopy.ts';
import type { CoachingGoal, GoalMetric } from './CoachingGoal.ts';
import { currentAssignments, scheduledAssignments } from '../coachingAssignments.ts';
import type { CoachingAssignment } from '../CoachingRecords.ts';
import { goalProgressLine, suggestedGoalName } from './goalMetrics.ts';

/** For clients who haven't said how often they can train. */
export const DEFAULT_TRAINING_DAYS = 3;

export function countedGoalsLine(goals: readonly CoachingGoal[]) {
  const active = goals.filter(({ isActive }) => isActive);
  const counted = active.filter(({ countsTowardsAdherence }) => countsTowardsAdherence).length;
  return counted === 0
    ? COACHING_LABELS.noCountedGoals
    : COACHING_LABELS.countedGoals(counted, active.length);
}

export const clientGoalProgress = (goal: CoachingGoal, system: MeasurementSystem, t: Translate) =>
  [
    goalProgressLine(goal, system, t),
    ...(goal.countsTowardsAdherence ? [] : [t(COACHING_LABELS.notCounted)]),
  ].join(' · ');

/** For the client, among whose own goals it stands. */
export const clientGoalLine = (goal: CoachingGoal, system: MeasurementSystem, t: Translate) =>
  [clientGoalProgress(goal, system, t), t(COACHING_LABELS.setByCoach)].join(' · ');

/** The plans in force and those that begin later, by their kind. */
export const clientPlanRows = (assignments: readonly CoachingAssignment[], today: string) => ({
  current: currentAssignments(assignments, today),
  scheduled: scheduledAssignments(assignments, today),
});

export interface SuggestedCoachingGoal {
  metric: GoalMetric;
  cadence: 'WEEKLY';
  name: string;
  target: number;
  /** The client has said so themselves. */
  fromAnswers: boolean;
}

const FAMILIES: readonly (readonly [
  metric: GoalMetric,
  others: readonly GoalMetric[],
  target: number | null,
])[] = [
  ['WORKOUT_DAYS', ['WORKOUT_DAYS', 'WORKOUTS'], null],
  ['MEAL_LOGGING_DAYS', ['MEAL_LOGGING_DAYS', 'MEALS_LOGGED'], 5],
  ['ACTIVITY_DAYS', ['ACTIVITY_DAYS', 'ACTIVITY_DISTANCE_METERS'], 3],
];

/** Goals for a client who has none of their kind. */
export function suggestCoachingGoals(
  { intake }: { intake?: CoachIntakeAnswers | null | undefined },
  goals: readonly CoachingGoal[],
  t: Translate,
): SuggestedCoachingGoal[] {
  const told = intake?.trainingDaysPerWeek ?? null;
  const active = goals.filter(({ isActive }) => isActive).map(({ metric }) => metric);
  return FAMILIES.flatMap(([metric, family, usual]) => {
    if (active.some((one) => family.includes(one))) return [];
    const target = usual ?? clamp(told ?? DEFAULT_TRAINING_DAYS, 1, 7);
    const name = suggestedGoalName({ metric, cadence: 'WEEKLY', target });
    return {
      metric,
      cadence: 'WEEKLY' as const,
      target,
      name: name ? t(name) : '',
      fromAnswers: usual === null && told !== null,
    };
  });
}

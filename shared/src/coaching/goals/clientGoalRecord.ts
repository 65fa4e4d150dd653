import type { GoalInstance } from '../../goals/GoalInstance.ts';
import type { LoggedDay } from '../../goals/GoalProgressEntry.ts';
import { getEmojiOptions, buildEmojiTheme } from '../../goals/emojiTheme.ts';
import { summarizeGoal } from '../../goals/goalMath.ts';
import type { CoachedGoal } from '../coachingAdherence.ts';
import type { CoachingGoal, CoachingGoalRequest, GoalMetric } from './CoachingGoal.ts';
import { defaultGoalAccent, goalDisplayUnit, goalIcon } from './goalMetrics.ts';

type Tracking = Required<Pick<GoalInstance, 'trackingSource'>> & Pick<GoalInstance, 'trackingConfig'>;

/** How a coach's goal fills itself on the client's side. */
const TRACKING: Record<GoalMetric, Tracking> = {
  WORKOUT_DAYS: { trackingSource: 'WORKOUT', trackingConfig: { metric: 'DISTINCT_DAYS' } },
  WORKOUTS: { trackingSource: 'WORKOUT', trackingConfig: { metric: 'COUNT' } },
  WORKOUT_VOLUME_KG: { trackingSource: 'WORKOUT', trackingConfig: { metric: 'VOLUME_KG' } },
  ACTIVITY_DAYS: { trackingSource: 'ACTIVITY', trackingConfig: { metric: 'DISTINCT_DAYS' } },
  ACTIVITY_DISTANCE_METERS: { trackingSource: 'ACTIVITY', trackingConfig: { metric: 'DISTANCE_METERS' } },
  STEPS: { trackingSource: 'STEPS', trackingConfig: { metric: 'STEPS' } },
  MEAL_LOGGING_DAYS: { trackingSource: 'NUTRITION', trackingConfig: { metric: 'DISTINCT_DAYS' } },
  MEALS_LOGGED: { trackingSource: 'NUTRITION', trackingConfig: { metric: 'MEALS_LOGGED' } },
  NUTRITION_ADHERENCE: { trackingSource: 'NUTRITION', trackingConfig: { metric: 'COUNT' } },
  MANUAL: { trackingSource: 'MANUAL', trackingConfig: null },
};

function metricOf({ trackingSource = 'MANUAL', trackingConfig }: GoalInstance): GoalMetric {
  const counted = trackingConfig?.metric ?? 'COUNT';
  const metrics = Object.keys(TRACKING) as GoalMetric[];
  return (
    metrics.find((metric) => {
      const known = TRACKING[metric];
      return known.trackingSource === trackingSource && known.trackingConfig?.metric === counted;
    }) ?? 'MANUAL'
  );
}

/** A coach's goal among those of the client. */
export function toClientGoal(
  goalInstanceId: string,
  coachProfileId: string,
  request: CoachingGoalRequest,
): CoachedGoal {
  const { metric, practiceDays, emojis } = request;
  const { trackingSource, trackingConfig = null } = TRACKING[metric];
  const icon = goalIcon(request);
  return {
    goalInstanceId,
    ownerCreatorProfileId: coachProfileId,
    name: request.name,
    measurementType: request.measurementType ?? 'GOAL_COUNT',
    cadence: request.cadence,
    target: request.target || null,
    unit: goalDisplayUnit(request),
    iconKind: icon.kind,
    iconValue: icon.value,
    accentColor: request.accentColor ?? defaultGoalAccent(metric),
    theme: emojis?.length ? buildEmojiTheme(emojis) : null,
    trackingSource,
    trackingConfig: practiceDays?.length
      ? { ...trackingConfig, practiceDays: [...practiceDays] }
      : trackingConfig,
    visibility: 'PRIVATE',
    allowJoin: false,
    startDate: request.startDate,
    endDate: request.endDate ?? null,
    isOwner: false,
    isMember: true,
    isCoachAssigned: true,
    countsTowardAdherence: request.countsTowardsAdherence,
  };
}

/** The same goal as the coach reads it, with how it stands on the client's day. */
export function fromClientGoal(
  goal: GoalInstance & { countsTowardAdherence?: boolean },
  entries: readonly LoggedDay[],
  today: string,
): CoachingGoal {
  const metric = metricOf(goal);
  const { endDate = null, measurementType } = goal;
  const { periodValue } = summarizeGoal(goal, entries, today);
  return {
    id: goal.goalInstanceId,
    name: goal.name,
    metric,
    cadence: goal.cadence === 'DAILY' ? 'DAILY' : 'WEEKLY',
    practiceDays: goal.trackingConfig?.practiceDays ?? null,
    target: goal.target ?? 0,
    countsTowardsAdherence: goal.countsTowardAdherence !== false,
    startDate: goal.startDate ?? today,
    endDate,
    measurementType,
    unit: metric === 'MANUAL' ? (goal.unit ?? null) : null,
    emojis: measurementType === 'EMOJI_CHOICE' ? getEmojiOptions(goal) : null,
    iconKind: (goal.iconKind ?? 'IONICON') as NonNullable<CoachingGoal['iconKind']>,
    iconValue: goal.iconValue ?? null,
    accentColor: goal.accentColor ?? null,
    isActive: !endDate || endDate >= today,
    reached: periodValue,
  };
}

import type { CoachingGoalCadenceEnum } from '../../api/valueSets/coachingGoalCadenceEnum.generated.ts';
import type { CoachingGoalIconKindEnum } from '../../api/valueSets/coachingGoalIconKindEnum.generated.ts';
import type { CoachingGoalMeasurementTypeEnum } from '../../api/valueSets/coachingGoalMeasurementTypeEnum.generated.ts';
import type { CoachingGoalMetricEnum } from '../../api/valueSets/coachingGoalMetricEnum.generated.ts';

export type GoalMetric = CoachingGoalMetricEnum;
export type GoalType = CoachingGoalMeasurementTypeEnum;

/** A goal that a coach has set, as the coach knows it. The client has it among their own. */
export interface CoachingGoal {
  id: string;
  name: string;
  metric: GoalMetric;
  cadence: CoachingGoalCadenceEnum;
  /** Monday is 0. Null for every day. */
  practiceDays?: readonly number[] | null;
  /** Kilograms, metres, seconds, or a count. */
  target: number;
  countsTowardsAdherence: boolean;
  /** YYYY-MM-DD. */
  startDate: string;
  endDate?: string | null;
  /** Missing in old ones. */
  measurementType?: GoalType | null;
  /** The coach's own word. */
  unit?: string | null;
  emojis?: readonly string[] | null;
  /** Null for the icon and the colour that the metric has. */
  iconKind?: CoachingGoalIconKindEnum | null;
  iconValue?: string | null;
  accentColor?: string | null;
  /** False once it is archived. */
  isActive: boolean;
  /** What was reached today, or in this week. */
  reached?: number;
}

export type CoachingGoalRequest = Omit<CoachingGoal, 'id' | 'isActive' | 'reached'>;

import type { Sport } from '../activity/sports.ts';
import type { GoalCadenceEnum } from '../api/valueSets/goalCadenceEnum.generated.ts';
import type { GoalMeasurementTypeEnum } from '../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import type { GoalTrackingMetricEnum } from '../api/valueSets/goalTrackingMetricEnum.generated.ts';
import type { GoalTrackingSourceEnum } from '../api/valueSets/goalTrackingSourceEnum.generated.ts';

/** A kind of goal, from which instances are made. */
export interface GoalConfig {
  goalConfigId: string;
  creatorProfileId?: string;
  name: string;
  description?: string | null;
  category?: string | null;
  measurementType: GoalMeasurementTypeEnum;
  defaultTarget?: number | null;
  defaultCadence: GoalCadenceEnum;
  /** The unit word of a counted goal, as typed. */
  unit?: string | null;
  iconKind?: string;
  iconValue?: string | null;
  iconMediaAssetId?: string | null;
  accentColor?: string | null;
  trackingSource?: GoalTrackingSourceEnum;
  trackingConfig?: GoalTrackingConfig | null;
  isPublic?: boolean;
  isPublished?: boolean;
  /** The catalogue's configuration that this one was copied from. */
  sourceGoalConfigId?: string | null;
  originalAuthorName?: string | null;
  authorName?: string | null;
  updatedAt?: string;
}

export interface GoalTrackingConfig {
  metric?: GoalTrackingMetricEnum;
  /** The only one whose activities count. */
  sport?: Sport;
  /** The weekdays of a daily goal that is not for every day. */
  practiceDays?: number[];
}

/** A set-up for a goal that somebody has only named, or null when the name says nothing. */
export type GoalSuggestion = Partial<GoalConfig> | null;

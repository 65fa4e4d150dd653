import type { GoalCadenceEnum } from '../api/valueSets/goalCadenceEnum.generated.ts';
import type { GoalInstanceVisibilityEnum } from '../api/valueSets/goalInstanceVisibilityEnum.generated.ts';
import type { GoalMeasurementTypeEnum } from '../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import type { GoalTrackingSourceEnum } from '../api/valueSets/goalTrackingSourceEnum.generated.ts';
import type { CreatorProfile } from '../account/CreatorProfile.ts';
import type { GoalTrackingConfig } from './GoalConfig.ts';

/** A goal that one person or several track. */
export interface GoalInstance {
  goalInstanceId: string;
  goalConfigId?: string;
  ownerCreatorProfileId?: string;
  name: string;
  description?: string | null;
  note?: string | null;
  unit?: string | null;
  iconKind?: string;
  iconValue?: string | null;
  iconMediaAssetId?: string | null;
  accentColor?: string | null;
  /** The options of an emoji goal. */
  theme?: Record<string, unknown> | null;
  measurementType: GoalMeasurementTypeEnum;
  /** The amount that completes a period; its meaning depends on the measurement type. */
  target?: number | null;
  cadence: GoalCadenceEnum;
  trackingSource?: GoalTrackingSourceEnum;
  trackingConfig?: GoalTrackingConfig | null;
  visibility?: GoalInstanceVisibilityEnum;
  allowJoin?: boolean;
  /** Calendar days, YYYY-MM-DD. */
  startDate?: string;
  endDate?: string | null;
  memberCount?: number;
  /** From here on, what only the server knows. */
  ownerProfile?: CreatorProfile | null;
  isOwner?: boolean;
  isMember?: boolean;
  isCoachAssigned?: boolean;
  updatedAt?: string;
}

import { isRecord } from '../../utils/isRecord.ts';
import { ACTIVITY_ORDER, type ActivityLevel } from './energyNeeds.ts';

/** What a person has told about their weight goal, as far as they have. Their profile keeps it. */
export interface GoalProfile {
  activityLevel?: ActivityLevel;
  goalWeightKg?: number;
  /** Percent of the weight a week. */
  ratePct?: number;
  /** The energy that the person has set themselves. */
  ownKcal?: number | undefined;
  /** When they typed the weight that their profile has. */
  weightToldAt?: string;
}

/** What is stored, as far as it makes sense. */
export function readGoalProfile(stored: unknown): GoalProfile {
  if (!isRecord(stored)) return {};
  const { goalWeightKg, ratePct, ownKcal, weightToldAt } = stored;
  const activityLevel = ACTIVITY_ORDER.find((level) => level === stored.activityLevel);
  return {
    ...(activityLevel && { activityLevel }),
    ...(isAmount(goalWeightKg) && goalWeightKg > 0 && { goalWeightKg }),
    ...(isAmount(ratePct) && { ratePct }),
    ...(isAmount(ownKcal) && ownKcal > 0 && { ownKcal }),
    ...(typeof weightToldAt === 'string' && { weightToldAt }),
  };
}

/** A number from 0, as stored records have them. */
export const isAmount = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;

import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import { readGoalProfile } from './goalProfile.ts';
import { presentWeightKg } from './presentWeightKg.ts';
import { toPerson, type Wisher } from './weightAdvice.ts';

/** Somebody, as advice about food and weight needs to know them. */
export function personOfProfile(
  profile: UserPrivateMeta | null | undefined,
  weighIns: readonly { weightKg: number; recordedAt: string }[],
): Wisher {
  const { age, heightCm, weightKg: profileKg, nutritionGoalProfile } = profile ?? {};
  const { goalWeightKg, weightToldAt: toldAt } = readGoalProfile(nutritionGoalProfile);
  return toPerson({
    age,
    heightCm,
    weightKg: presentWeightKg({ profileKg, toldAt, weighIns }),
    goalWeightKg,
  });
}

import { setDietaryProfile } from '@corvanta/shared/src/api/client/setDietaryProfile.generated';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import { mirrorSyncedDietaryProfile } from '#/db/nutrition/nutritionTables';

/**
 * Saves what a person eats: first on the server, whose answer then shows in every screen. Rejects when the server can't
 * be reached. Fields that are not sent stay.
 */
export async function saveDietaryProfile(
  creatorProfileId: string,
  profile: DietaryProfile,
): Promise<DietaryProfile | null> {
  const { data: saved } = await setDietaryProfile(creatorProfileId, profile);
  if (saved?.dietaryProfileId) await mirrorSyncedDietaryProfile(saved);
  return saved ?? null;
}

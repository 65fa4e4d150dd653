import type { Eater } from '../../food/diets/refusedIn.ts';
import type { ClientProfile } from './ClientProfile.ts';

/** What a client has told their coach about what they eat. */
export const eaterOf = ({ progress }: ClientProfile): Eater => ({
  diets: [...(progress.dietaryPreferences ?? [])],
  avoidAllergens: [...(progress.avoidAllergens ?? [])],
  avoidFoods: [...(progress.avoidFoods ?? [])],
});

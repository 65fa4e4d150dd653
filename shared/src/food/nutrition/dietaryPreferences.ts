import type { DietaryProfile } from './DietaryProfile.ts';

/** What somebody likes and avoids, as a form has it. */
export interface DietaryPreferences {
  favorDiets: readonly string[];
  avoidAllergens: readonly string[];
  avoidFoods: readonly string[];
}

type Answers = Pick<DietaryProfile, 'diets' | 'avoidAllergens' | 'avoidFoods'>;

export const dietaryPreferencesFromProfile = (profile: Answers | null | undefined): DietaryPreferences => ({
  favorDiets: profile?.diets ?? [],
  avoidAllergens: profile?.avoidAllergens ?? [],
  avoidFoods: profile?.avoidFoods ?? [],
});

export const dietaryPreferencesToProfile = ({
  favorDiets,
  avoidAllergens,
  avoidFoods,
}: DietaryPreferences): Required<Answers> => ({
  diets: [...favorDiets],
  avoidAllergens: [...avoidAllergens],
  avoidFoods: [...avoidFoods],
});

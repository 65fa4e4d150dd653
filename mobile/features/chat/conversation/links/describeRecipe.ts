import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { Translate } from '@corvanta/shared/src/localization/phrase';

type Described = Pick<Recipe, 'perServingNutrition' | 'prepMinutes' | 'cookMinutes' | 'creatorProfile'>;

/** What a recipe costs in energy and time, or whose it is. */
export function describeRecipe(
  { perServingNutrition, prepMinutes, cookMinutes, creatorProfile }: Described,
  t: Translate,
): string {
  const energy = Math.round(perServingNutrition?.kcal ?? 0);
  const minutes = (prepMinutes ?? 0) + (cookMinutes ?? 0);
  const facts = [
    energy > 0 && t('{energy} kcal', { energy }),
    minutes > 0 && t('{minutes} min', { minutes }),
  ];
  const shown = facts.filter(Boolean).join(' · ');
  if (shown) return shown;
  return creatorProfile?.userName ? `@${creatorProfile.userName}` : t('Recipe');
}

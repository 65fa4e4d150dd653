import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { useGetPublicRecipeBySlug } from '#/lib/api/hooks/useGetPublicRecipeBySlug.generated';
import { useAuth } from '#/lib/session/useAuth';
import { useLocalRecipesState } from '../../diary/useLocalNutrition';

interface ShownRecipe {
  recipe: Recipe | null;
  /** The person's own to change: written or saved by them. */
  isOwner: boolean;
  /** The person's copy of somebody else's recipe. */
  copy: Recipe | null;
  hasFailed: boolean;
  retry: () => void;
}

/** A recipe by its id, or by its name in links: from the device if it is the person's own, else from the server. */
export function useRecipe(recipeId: string | undefined, slug: string): ShownRecipe {
  const { authData } = useAuth();
  const { recipes, ready } = useLocalRecipesState();
  const isAsked = (recipe: Recipe) =>
    recipe.recipeId === recipeId || recipe.recipeId === slug || recipe.slug === slug;
  const own = recipes.find(isAsked);
  const { data, error, mutate } = useGetPublicRecipeBySlug(slug, { shouldFetch: ready && !own });
  const found = data?.data ?? null;
  const recipe = own ?? found;
  const profileId = authData?.userInfo.creatorProfileId;
  return {
    recipe,
    isOwner: own !== undefined || (found !== null && found.creatorProfileId === profileId),
    copy:
      recipes.find(({ originalRecipeId }) => originalRecipeId && originalRecipeId === found?.recipeId) ??
      null,
    hasFailed: !recipe && error !== undefined,
    retry: () => void mutate(),
  };
}

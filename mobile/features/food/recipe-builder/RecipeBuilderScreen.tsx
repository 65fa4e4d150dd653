import { getCreatorProfileRecipe } from '@corvanta/shared/src/api/client/getCreatorProfileRecipe.generated';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { localRecipe } from '#/db/nutrition/nutritionTables';
import { where } from '#/db/record/clauses';
import { EditorLoading } from '#/components/lazy/EditorLoading';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { RecipeForm } from './form/RecipeForm';

/** Writes a recipe, or changes one of the person's own. */
export function RecipeBuilderScreen() {
  const { recipeId } = useRootRouteParams<'NutritionRecipeBuilder'>() ?? {};
  return recipeId ? <OwnRecipe key={recipeId} recipeId={recipeId} /> : <RecipeForm recipe={null} />;
}

/** Only what has arrived can be changed: a form that is still empty would erase the recipe. */
function OwnRecipe({ recipeId }: { recipeId: string }) {
  const { t } = useLocalization();
  const { value, hasFailed, retry } = useLoaded(() => loadRecipe(recipeId));
  if (value) return <RecipeForm recipe={value} />;
  return (
    <EditorLoading
      title={t('Edit recipe')}
      failure={hasFailed && t('This recipe could not be loaded')}
      onRetry={retry}
    />
  );
}

const PATIENCE_MS = 4000;

/** As the server has it now, else as the device does. */
async function loadRecipe(recipeId: string): Promise<Recipe> {
  const [stored] = await localRecipe.fetchWhere([where('recipe_id', '=', recipeId)]);
  try {
    const { data } = await getCreatorProfileRecipe('me', recipeId, stored ? { timeoutMs: PATIENCE_MS } : {});
    return data;
  } catch (failure) {
    if (stored) return stored;
    throw failure;
  }
}

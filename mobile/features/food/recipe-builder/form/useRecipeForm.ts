/*
 * Holds the state of the recipe form and sends it to the server. The recipe becomes a starting
 * draft, useDraft lays the user's changes over it, and saving turns the result into a request
 * body. Once stored, the draft is forgotten and the screen closes; a failure leaves both in place
 * and shows an alert.
 */
import type { Once } from '@corvanta/shared/src/api/client';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { IngredientRow } from '@corvanta/shared/src/food/meals/recipeRows';
import { useMemo } from 'react';
import { useDraft } from '#/components/draft/useDraft';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { upsertRecipe } from '../../recipes/recipeCalls';
import { useIngredientSearch } from '../useIngredientSearch';
import { type RecipePhoto, toRecipeBody, toRecipeChanges, toRecipeDraft } from './recipeDraft';

/** A recipe while it is written, until the server has it. */
export function useRecipeForm(recipe: Recipe | null) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  // Memoised, so that start stays the same object until another recipe comes in. A new recipe
  // starts with 2 servings, not with the 1 that toRecipeDraft falls back to.
  const start = useMemo(() => toRecipeDraft(recipe ?? { servings: 2 }), [recipe]);
  // A recipe with the id "soup" has its draft under "recipe:soup", one without an id under
  // "recipe:".
  const name = `recipe:${recipe?.recipeId ?? ''}`;
  const { fields: draft, change, forget, isChanged, draftId } = useDraft(name, start);
  const { alertProps, showAlert } = useAlertDialog();
  const { guard, isBusy: isSaving, unanswered } = useSubmitGuard(draftId);
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, isChanged, {
    onDiscard: forget,
  });

  // Gets the rows as they are when the change is applied, so a row picked in the search joins the
  // current list.
  const changeRows = (toNext: (rows: readonly IngredientRow[]) => IngredientRow[]) =>
    change(({ rows }) => ({ rows: toNext(rows) }));
  const changePhotos = (toNext: (photos: readonly RecipePhoto[]) => RecipePhoto[]) =>
    change(({ photos }) => ({ photos: toNext(photos) }));

  const addIngredient = useIngredientSearch((row) => changeRows((rows) => [...rows, row]));

  const store = async (once: Once) => {
    try {
      // A known recipe sends what differs from start, a new one its whole body.
      const body = recipe?.recipeId
        ? toRecipeChanges(start, draft, recipe.recipeId, unanswered)
        : toRecipeBody(draft);
      await upsertRecipe(body, once);
      haptics.success();
      // Comes before goBack, as does allowNextNavigation, so that leaving after a save doesn't ask
      // about unsaved changes.
      forget();
      allowNextNavigation();
      navigation.goBack();
    } catch (failure) {
      showAlert({
        title: t('Could not save'),
        description: getErrorMessage(failure, t('Something went wrong saving this recipe.')),
      });
    }
  };
  return {
    draft,
    change,
    changeRows,
    changePhotos,
    addIngredient,
    save: () => guard(store),
    isSaving,
    leaving: confirmDialog,
    alertProps,
  };
}

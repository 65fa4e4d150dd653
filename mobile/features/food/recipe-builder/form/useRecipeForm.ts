import type { Recipe } from '@corvanta/shared/src/meals/Recipe';
import type { IngredientRow } from '@corvanta/shared/src/meals/recipeRows';
import { useState } from 'react';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { upsertRecipe } from '../../recipes/recipeCalls';
import { useIngredientSearch } from '../useIngredientSearch';
import {
  type RecipeDraft,
  type RecipePhoto,
  toRecipeBody,
  toRecipeChanges,
  toRecipeDraft,
} from './recipeDraft';

/** A recipe while it is written, until the server has it. */
export function useRecipeForm(recipe: Recipe | null) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [start] = useState(() => toRecipeDraft(recipe ?? { servings: 2 }, createUuidV4));
  const [draft, setDraft] = useState(start);
  const { alertProps, showAlert } = useAlertDialog();
  const { guard, isBusy: isSaving } = useSubmitGuard();
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, draft !== start);

  const change = (part: Partial<RecipeDraft>) => setDraft((now) => ({ ...now, ...part }));
  const changeRows = (toNext: (rows: readonly IngredientRow[]) => IngredientRow[]) =>
    setDraft((now) => ({ ...now, rows: toNext(now.rows) }));
  const changePhotos = (toNext: (photos: readonly RecipePhoto[]) => RecipePhoto[]) =>
    setDraft((now) => ({ ...now, photos: toNext(now.photos) }));

  const addIngredient = useIngredientSearch((row) => changeRows((rows) => [...rows, row]));

  const store = async () => {
    try {
      await upsertRecipe(
        recipe?.recipeId ? toRecipeChanges(start, draft, recipe.recipeId) : toRecipeBody(draft),
      );
      haptics.success();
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

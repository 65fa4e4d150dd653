import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { clearStickerAttempt } from '../../recipe-pictures/stickerAttempts';
import { bookmarkRecipe, deleteRecipe, generateRecipePhoto, makeRecipeShareable } from '../recipeCalls';
import { recipeLink, sharedAuthor } from './recipeShare';

interface RecipeActionsOptions {
  recipe: Recipe | null;
  isOwner: boolean;
  showAlert: (info: AlertInfo) => void;
  onDeleted: () => void;
}

/** What the server does for a recipe's page. Each runs once at a time, and says what went wrong. */
export function useRecipeActions({ recipe, isOwner, showAlert, onDeleted }: RecipeActionsOptions) {
  const { t } = useLocalization();
  const recipeId = recipe?.recipeId;
  const unknown = t('Something went wrong.');
  const [isSaving, save] = useAction(async () => {
    if (!recipeId) return;
    try {
      const saved = await bookmarkRecipe(recipeId);
      if (saved) toast.success(t('Saved to your recipes'));
    } catch (failure) {
      const description = getErrorMessage(failure, t('Something went wrong saving this recipe.'));
      showAlert({ title: t('Could not save'), description });
    }
  });

  const [isSharing, share] = useAction(async () => {
    if (!recipe) return;
    try {
      const shared = (isOwner && recipeId && (await makeRecipeShareable(recipeId))) || recipe;
      if (!shared.slug) {
        const description = t('This recipe is still syncing, try again in a moment.');
        showAlert({ title: t('Could not share'), description });
        return;
      }
      const name = shared.name ?? t('Recipe');
      const author = sharedAuthor(shared);
      const message = author
        ? t('Check out "{name}" by {author} on Corvanta!', { name, author })
        : t('Check out "{name}" on Corvanta!', { name });
      await shareOrCopy(t('Copied, ready to paste'), message, recipeLink(shared, shared.slug));
    } catch (failure) {
      const description = getErrorMessage(failure, t('Something went wrong sharing this recipe.'));
      showAlert({ title: t('Could not share'), description });
    }
  });

  const [isQueueing, renewPhoto] = useAction(async () => {
    if (!recipeId) return;
    try {
      const isQueued = await generateRecipePhoto(recipeId, { replace: true });
      if (isQueued) await clearStickerAttempt(recipeId);
      showAlert(
        isQueued
          ? {
              title: t('Photo queued'),
              description: t(
                'A new photo lands in about 30 seconds: reopen the recipe (or revisit Browse) to see it and let the sticker re-process.',
              ),
            }
          : { title: t('Could not regenerate'), description: t('The server did not queue the photo.') },
      );
    } catch (failure) {
      showAlert({ title: t('Could not regenerate'), description: getErrorMessage(failure, unknown) });
    }
  });

  const [isDeleting, remove] = useAction(async () => {
    if (!recipeId) return;
    try {
      await deleteRecipe(recipeId);
      onDeleted();
    } catch (failure) {
      showAlert({ title: t('Could not delete'), description: getErrorMessage(failure, unknown) });
    }
  });
  return { isSaving, save, isSharing, share, isQueueing, renewPhoto, isDeleting, remove };
}

function useAction(run: () => Promise<void>) {
  const { guard, isBusy } = useSubmitGuard();
  return [isBusy, () => guard(run)] as const;
}

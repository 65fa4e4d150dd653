/*
 * Links the recipe form to the food search, which is a screen of its own. The returned function
 * opens the search, and the selection comes back through a subscription that lasts as long as the
 * caller is mounted.
 */
import { type IngredientRow, pickedIngredientRow } from '@corvanta/shared/src/food/meals/recipeRows';
import { useEffect } from 'react';
import { useDismissKeyboardIfOpen } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { useLatest } from '#/hooks/useLatest';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { forgetPickedIngredients, onRecipeIngredientSelected } from '../food-detail/pickedIngredients';

/** Gives a function that opens the food search for a recipe. What is picked there comes back as rows. */
export function useIngredientSearch(onPicked: (row: IngredientRow) => void): () => void {
  const navigation = useRootStackNavigation();
  const closeKeyboard = useDismissKeyboardIfOpen();
  // Keeps one subscription across renders, yet calls the newest onPicked.
  const latest = useLatest(onPicked);
  useEffect(
    () =>
      onRecipeIngredientSelected((selection) =>
        latest.current(pickedIngredientRow(selection, createUuidV4())),
      ),
    [latest],
  );
  return () => {
    closeKeyboard();
    // Clears earlier picks before the search opens, so the order matters.
    forgetPickedIngredients();
    navigation.navigate('NutritionIngredientSearch');
  };
}

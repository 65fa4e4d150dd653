import { updateShoppingListItems } from '@corvanta/shared/src/api/client/updateShoppingListItems.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { asShoppingList } from '@corvanta/shared/src/food/meals/asShoppingList';
import type { PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import type { ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import {
  type PantrySubtraction,
  subtractMassPantryFromShoppingItems,
} from '@corvanta/shared/src/food/meals/subtractPantry';
import { importGeneratedShoppingList } from './changeShoppingLists';

type PantryCounts = Omit<PantrySubtraction, 'items' | 'changed'>;

/** What the pantry did to a list that the server has made. */
export interface PantryAdjustment extends PantryCounts {
  /** "limited": some of what is at home is counted and not weighed. */
  status: 'not-checked' | 'unchanged' | 'limited' | 'applied' | 'failed';
}

const NOTHING: PantryCounts = {
  adjustedLineCount: 0,
  fullyCoveredLineCount: 0,
  unresolvedMatchedLineCount: 0,
};

/** Takes what is at home off a new list, and keeps the list on the device. Give no pantry that couldn't be read. */
export async function applyPantryToGeneratedList(
  generated: ShoppingList,
  pantry?: readonly PantryItem[],
): Promise<{ list: ShoppingList; pantryAdjustment: PantryAdjustment }> {
  const { list, pantryAdjustment } = pantry
    ? await subtract(generated, pantry)
    : { list: generated, pantryAdjustment: { ...NOTHING, status: 'not-checked' as const } };
  await importGeneratedShoppingList(list);
  return { list, pantryAdjustment };
}

async function subtract(generated: ShoppingList, pantry: readonly PantryItem[]) {
  const { items, changed, ...counts } = subtractMassPantryFromShoppingItems(generated.items ?? [], pantry);
  const status = counts.unresolvedMatchedLineCount > 0 ? 'limited' : changed ? 'applied' : 'unchanged';
  const pantryAdjustment: PantryAdjustment = { ...counts, status };
  if (!changed) return { list: generated, pantryAdjustment };
  try {
    const answer = await updateShoppingListItems('me', generated.shoppingListId, items);
    const list = asShoppingList(answer.data);
    if (!list) throw new Error('missing adjusted shopping list');
    return { list, pantryAdjustment };
  } catch {
    return { list: generated, pantryAdjustment: { ...pantryAdjustment, status: 'failed' as const } };
  }
}

/** What people should know about it, or null when all went as they expect. */
export function pantryAdjustmentNote({
  status,
  unresolvedMatchedLineCount: count,
}: PantryAdjustment): Phrase | null {
  switch (status) {
    case 'limited':
      return count === 1
        ? phrase(
            '{count} pantry match uses a non-weight or unknown amount, so that ingredient stays on the list.',
            { count },
          )
        : phrase(
            '{count} pantry matches use a non-weight or unknown amount, so those ingredients stay on the list.',
            { count },
          );
    case 'failed':
      return phrase('Pantry subtraction could not be saved, so the list has the full ingredient amounts.');
    case 'not-checked':
      return phrase('Your pantry was not checked, so the list has the full ingredient amounts.');
    case 'unchanged':
    case 'applied':
      return null;
  }
}

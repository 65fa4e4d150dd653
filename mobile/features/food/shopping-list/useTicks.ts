import type { ShoppingLine, ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { useCallback, useState } from 'react';
import { changeShoppingLine } from './changeShoppingLists';
import { useSaving } from './useSaving';

const NONE: ReadonlyMap<string, boolean> = new Map();

/** Ticks lines off. A tick shows at once, before the device has stored it. */
export function useTicks(shoppingListId: string, { items = [] }: Pick<ShoppingList, 'items'>) {
  const saving = useSaving();
  const [pressed, setPressed] = useState(NONE);
  const isWaiting = ({ itemId, checked }: ShoppingLine) =>
    pressed.has(itemId) && pressed.get(itemId) !== checked;
  const waiting = items.filter(isWaiting);
  // From here on the stored line counts, which another device may change.
  if (waiting.length < pressed.size) {
    setPressed(new Map(waiting.map(({ itemId, checked }) => [itemId, !checked])));
  }

  const tick = useCallback(
    (itemId: string, isTicked: boolean) => {
      setPressed((now) => new Map(now).set(itemId, isTicked));
      void saving(changeShoppingLine({ shoppingListId }, itemId, { checked: isTicked })).then(
        (isSaved) => isSaved || setPressed(NONE),
      );
    },
    [saving, shoppingListId],
  );
  const isTicked = ({ itemId, checked }: ShoppingLine) => pressed.get(itemId) ?? checked;
  return { isTicked, tick };
}

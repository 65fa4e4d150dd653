import type { ShoppingLine, ShoppingList } from '@corvanta/shared/src/meals/ShoppingList';
import { useCallback, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { changeShoppingLine } from './changeShoppingLists';

const NONE: ReadonlyMap<string, boolean> = new Map();

/** Ticks lines off. A tick shows at once, before the device has stored it. */
export function useTicks(shoppingListId: string, { items = [] }: Pick<ShoppingList, 'items'>) {
  const { t } = useLocalization();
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
      changeShoppingLine({ shoppingListId }, itemId, { checked: isTicked }).catch(() => {
        setPressed(NONE);
        toast.error(t('This could not be saved'), t('Please try again.'));
      });
    },
    [shoppingListId, t],
  );
  const isTicked = ({ itemId, checked }: ShoppingLine) => pressed.get(itemId) ?? checked;
  return { isTicked, tick };
}

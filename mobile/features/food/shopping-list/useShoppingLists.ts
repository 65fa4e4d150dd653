import { asShoppingList } from '@corvanta/shared/src/food/meals/asShoppingList';
import type { ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { useMemo } from 'react';
import { localShoppingList } from '#/db/nutrition/nutritionTables';
import { useLocalRecords } from '../diary/useLocalRecords';

const NONE: ShoppingList[] = [];

/** The person's lists, the last changed first. */
export function useShoppingLists() {
  const live = useMemo(
    () =>
      localShoppingList
        .observeAll('updated_at')
        .map((payloads) => payloads.flatMap((payload) => asShoppingList(payload) ?? [])),
    [],
  );
  const failure = '[useShoppingLists] shopping list observation failed';
  const { value: lists, ready } = useLocalRecords(live, NONE, failure);
  return { lists, ready };
}

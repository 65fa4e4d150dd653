import { expect, it } from 'vitest';
import { mergeShoppingLists } from './mergeShoppingLists.ts';
import type { ShoppingLine } from './ShoppingList.ts';

const line = (name: string, change: Partial<ShoppingLine> = {}): ShoppingLine => ({
  itemId: name,
  name,
  quantity: 1,
  unit: null,
  aisle: 'OTHER',
  checked: false,
  ...change,
});
const list = (...items: ShoppingLine[]) => ({ shoppingListId: 'l', items });
const ticked = { checked: true };

it('joins what two devices did to one list', () => {
  const before = list(line('milk'), line('rice'), line('salt'), line('eggs'));
  const stored = list(line('milk', { quantity: 2 }), line('rice'), line('bread'));
  const sent = list(line('milk', ticked), line('salt'), line('eggs', ticked), line('tea'));
  expect(mergeShoppingLists(before, stored, sent).items).toEqual([
    line('milk', { quantity: 2, checked: true }),
    line('eggs', ticked),
    line('tea'),
    line('bread'),
  ]);
});

it('loses nothing when nobody knows what the list was before', () => {
  const merged = mergeShoppingLists(null, list(line('milk', ticked), line('bread')), list(line('milk')));
  expect(merged.items).toEqual([line('milk'), line('bread')]);
});

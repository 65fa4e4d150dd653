import { isEverydayList } from './pickShoppingList.ts';
import { consolidateShoppingLines } from './shoppingLines.ts';
import type { ShoppingList } from './ShoppingList.ts';

/**
 * The oldest everyday list with the lines of the others, which can go. Null unless there are several: two devices have
 * then begun one each before they heard of each other. Each of them comes to the same result.
 */
export function joinEverydayLists<List extends ShoppingList>(
  lists: readonly List[],
): { joined: List; others: List[] } | null {
  const [oldest, ...others] = lists.filter(isEverydayList).toSorted(byAge);
  if (!oldest || others.length === 0) return null;
  const items = consolidateShoppingLines([oldest, ...others].flatMap((list) => list.items ?? []));
  return { joined: { ...oldest, items }, others };
}

const ageKey = ({ createdAt = '', shoppingListId }: ShoppingList) => `${createdAt}|${shoppingListId}`;
const byAge = (a: ShoppingList, b: ShoppingList) => (ageKey(a) < ageKey(b) ? -1 : 1);

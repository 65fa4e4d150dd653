import type { ShoppingList } from './ShoppingList.ts';

type StoredList = ShoppingList & { serverUpdatedAt?: string | null };

const hasDays = ({ planWindowFrom, planWindowTo }: ShoppingList) => Boolean(planWindowFrom || planWindowTo);

/** The list that people write on. One with a title was made for a plan, which may have no dates. */
export const isEverydayList = (list: ShoppingList) => !hasDays(list) && !list.title;

const changedAt = ({ updatedAt, serverUpdatedAt, createdAt }: StoredList) =>
  Date.parse(updatedAt ?? serverUpdatedAt ?? createdAt ?? '') || 0;

/** The everyday list that changed last. Without one, a plan's list has to do. */
export function pickDefaultList<List extends StoredList>(lists: readonly List[]): List | null {
  const everyday = lists.filter((list) => !hasDays(list));
  const [first = null, ...others] = everyday.length > 0 ? everyday : lists;
  return others.reduce<List | null>(
    (newest, list) => (newest && changedAt(list) <= changedAt(newest) ? newest : list),
    first,
  );
}

/** Where a plan's list may go. */
export const pickEverydayList = <List extends StoredList>(lists: readonly List[]): List | null =>
  pickDefaultList(lists.filter(isEverydayList));

export const pickShoppingList = <List extends StoredList>(
  lists: readonly List[],
  shoppingListId?: string,
): List | null =>
  shoppingListId
    ? (lists.find((list) => list.shoppingListId === shoppingListId) ?? null)
    : pickDefaultList(lists);

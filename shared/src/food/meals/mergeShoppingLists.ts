import { isAlike } from '../../utils/isAlike.ts';
import { mergeFields } from '../../utils/mergeFields.ts';
import type { ShoppingLine, ShoppingList } from './ShoppingList.ts';

/**
 * Joins what two devices did to one list since it was the same on both: a line that one adds and one that the other ticks
 * off both count. Where they did different things to the same, the list that was sent decides.
 */
export function mergeShoppingLists(
  before: ShoppingList | null,
  stored: ShoppingList,
  sent: ShoppingList,
): ShoppingList {
  const [known, there] = [byId(before), byId(stored)];
  const isSent = byId(sent);
  const lines = (sent.items ?? []).flatMap((line) => {
    const [old, other] = [known.get(line.itemId), there.get(line.itemId)];
    if (other) return mergeFields(old, other, line);
    // The other device removed it. Whoever changed it meanwhile still wants it.
    return old && isAlike(old, line) ? [] : line;
  });
  const added = (stored.items ?? []).filter(({ itemId }) => !isSent.has(itemId) && !known.has(itemId));
  return { ...mergeFields(before ?? undefined, stored, sent), items: [...lines, ...added] };
}

const byId = (list: ShoppingList | null) =>
  new Map<string, ShoppingLine>((list?.items ?? []).map((line) => [line.itemId, line]));

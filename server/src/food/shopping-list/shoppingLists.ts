import { asShoppingList } from '@corvanta/shared/src/food/meals/asShoppingList';
import { mergeShoppingLists } from '@corvanta/shared/src/food/meals/mergeShoppingLists';
import type { ShoppingLine, ShoppingList } from '@corvanta/shared/src/food/meals/ShoppingList';
import { readOwner } from '../../access/readOwner.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { badInput } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';

const MOST_LINES = 1000;

/** What somebody wrote on a list that was deleted on another device. */
function newLines(deleted: object, sent: object): ShoppingLine[] {
  const known = new Set(asShoppingList(deleted)?.items?.map(({ itemId }) => itemId));
  return (asShoppingList(sent)?.items ?? []).filter(({ itemId }) => !known.has(itemId));
}

/** Shopping lists come with the sync. Here a list that was just made gets its lines changed. */
export const shoppingLists: ServerModule = {
  syncedTables: {
    shopping_lists: {
      /** Somebody ticks a list off in the shop while somebody else writes on it at home. */
      joinWithPast: (...versions) => {
        const [before = null, stored, sent] = versions.map(asShoppingList);
        return stored && sent ? mergeShoppingLists(before, stored, sent) : null;
      },
      /** A list that was added to another one must not come back with a tick, or all would be bought twice. */
      staysDeleted: (deleted, sent) => newLines(deleted, sent).length === 0,
      comesBackAs: (deleted, sent) => ({ ...sent, items: newLines(deleted, sent) }),
    },
  },

  routes: (api, context) => {
    const rows = openSyncRows(context);

    serve(api, 'getShoppingLists', (request) =>
      answer(
        rows
          .readAll(readOwner(request, 'read', 'shoppingLists').userId, 'shopping_lists')
          .flatMap((list) => asShoppingList(list) ?? []),
      ),
    );

    serve(api, 'updateShoppingListItems', (request) => {
      const { userId } = readOwner(request, 'write', 'shoppingLists');
      const { listId } = request.params as { listId: string };
      const items = request.body;
      if (!Array.isArray(items) || items.length > MOST_LINES) {
        throw badInput('items', `must be a list of ${MOST_LINES} lines at most`);
      }
      return inTransaction(context, () => {
        const stored = rows.read(userId, 'shopping_lists', listId);
        const next = asShoppingList(stored && { ...stored, items });
        if (!next) throw new Refusal(404, 'This shopping list is not there.', 'unknown_shopping_list');
        const saved: ShoppingList = { ...next, updatedAt: new Date(context.now()).toISOString() };
        rows.put(userId, 'shopping_lists', listId, JSON.stringify(saved));
        return answer(saved);
      });
    });
  },
};

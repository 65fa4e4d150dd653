import { asShoppingList } from '@corvanta/shared/src/food/meals/asShoppingList';
import { joinEverydayLists } from '@corvanta/shared/src/food/meals/joinEverydayLists';
import { database } from '../database';
import { where } from '../record/clauses';
import { parseJsonSafely, prepareBatchUpdate, toTombstone } from '../rowFunctions';
import { surroundings } from '../surroundings';

/** Makes one everyday list of those that devices began without knowing of each other. True when there were several. */
export const joinLocalShoppingLists = (): Promise<boolean> =>
  database.write(async () => {
    const rows = await database
      .get('shopping_lists')
      .query(where('deleted_at', '=', 0))
      .fetch();
    const joint = joinEverydayLists(
      rows.flatMap((row) => asShoppingList(parseJsonSafely(row.payload)) ?? []),
    );
    if (!joint) return false;
    const now = surroundings.now();
    const updatedAt = new Date(now).toISOString();
    await database.batch(
      rows.flatMap((row) => {
        if (row.shoppingListId === joint.joined.shoppingListId) {
          return prepareBatchUpdate(row, (change) => {
            change.payload = JSON.stringify({ ...joint.joined, updatedAt });
            change.updatedAt = now;
            change.localSyncStatus = 'pending_update';
          });
        }
        const gone = joint.others.find(({ shoppingListId }) => shoppingListId === row.shoppingListId);
        if (!gone) return [];
        return prepareBatchUpdate(row, (change) => {
          toTombstone('pending_delete', now)(change);
          // A line that is being written on it brings the list back, but not what has moved.
          change.payload = JSON.stringify({ ...gone, items: [] });
        });
      }),
    );
    return true;
  });

import type { ServerContext, ServerModule } from '../context.ts';
import { createRests } from '../utils/createRests.ts';
import { onceStored } from '../database/inTransaction.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { openActivityRows } from './activityRows.ts';

/**
 * Boards and lists read what is stored of activities, which follows a change of the person's zones here. Somebody may have
 * thousands, so others are answered in between.
 */
export const followZones: ServerModule = {
  // It begins with everybody whose activities were stored before zones counted for them.
  schema: 'CREATE TABLE IF NOT EXISTS changed_zones AS SELECT DISTINCT user_id FROM privacy_zones;',

  follows: (context) => {
    const hiding = openHiding(context);
    return { privacyZones: (userId) => hiding.note(userId) };
  },

  routes: (api, context) => {
    const hiding = openHiding(context);
    api.addHook('onReady', async () => void hiding.work());
    api.addHook('onClose', async () => hiding.close());
  },
};

const openHiding = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const activities = openActivityRows(context);
  const add = database.prepare('INSERT INTO changed_zones VALUES (?)');
  const next = database.prepare(
    'SELECT user_id, max(rowid) AS latest FROM changed_zones GROUP BY user_id LIMIT 1',
  );
  const listOf = database.prepare(
    'SELECT fitness_activity_id AS id FROM fitness_activities WHERE user_id = ?',
  );
  // What has changed since needs another round.
  const remove = database.prepare('DELETE FROM changed_zones WHERE user_id = ? AND rowid <= ?');
  let [isWorking, isClosed] = [false, false];

  async function workAll() {
    const rest = createRests();
    for (let person = next.get(); person; person = next.get()) {
      const { user_id: userId = null, latest = null } = person;
      for (const { id } of listOf.all(userId)) {
        await rest();
        if (isClosed) return;
        try {
          activities.hideAnew(String(id));
        } catch (failure) {
          // The others' zones would wait for ever.
          console.error('[Zones]', failure);
        }
      }
      remove.run(userId, latest);
    }
  }

  async function work() {
    if (isWorking) return;
    isWorking = true;
    await workAll()
      .catch((failure: unknown) => console.error('[Zones]', failure))
      .finally(() => (isWorking = false));
  }

  return {
    work,
    note(userId: string) {
      add.run(userId);
      onceStored(context, () => void work());
    },
    close() {
      isClosed = true;
    },
  };
});

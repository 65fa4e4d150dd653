import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/** One of the server's answers, stored for the next start. `key` is the data hook's key, by which features search. */
export type StoredQuery = { key: unknown; data: unknown; at: number };

const PREFIX = 'query:';
const WRITE_DELAY_MS = 1000; // a screen that opens fills several entries at once
const MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;
const MAX_ENTRIES = 200;
const MAX_TEXT_LENGTH = 200_000; // long lists are quicker to fetch than to parse at start

/**
 * Keeps the cached answers in device storage. Writes are grouped and run in order, so that none comes after
 * `forgetAll`.
 */
export function createStoredQueries() {
  const unsaved = new Map<string, StoredQuery>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const inTurn = createTurns();

  function save() {
    timer = undefined;
    const entries = [...unsaved].map(
      ([id, query]) => [PREFIX + id, JSON.stringify(query)] as [string, string],
    );
    unsaved.clear();
    inTurn(() => keyValueStore.setMany(entries.filter(([, text]) => text.length <= MAX_TEXT_LENGTH))).catch(
      noteRefusal,
    );
  }

  return {
    keep: (id: string, query: StoredQuery) => {
      unsaved.set(id, query);
      timer ??= setTimeout(save, WRITE_DELAY_MS);
    },

    forget: (id: string) => {
      unsaved.delete(id);
      inTurn(() => keyValueStore.removeMany([PREFIX + id])).catch(noteRefusal);
    },

    /** Rejects when something may still be stored. */
    forgetAll: () => {
      clearTimeout(timer);
      timer = undefined;
      unsaved.clear();
      return inTurn(async () => keyValueStore.removeMany(await storedKeys()));
    },

    /** Returns the entries that may still be shown, by id. Removes those that are too old, too many or unreadable. */
    read: async (now: number): Promise<Map<string, StoredQuery>> => {
      const keys = await storedKeys();
      const texts = await Promise.all(keys.map((key) => keyValueStore.get(key)));
      const fresh = keys
        .map((key, index) => ({ key, query: parseQuery(texts[index]) }))
        .filter((entry): entry is { key: string; query: StoredQuery } =>
          Boolean(entry.query && entry.query.at > now - MAX_AGE_MS),
        )
        .toSorted((a, b) => b.query.at - a.query.at)
        .slice(0, MAX_ENTRIES);
      const kept = new Set(fresh.map(({ key }) => key));
      const stale = keys.filter((key) => !kept.has(key));
      if (stale.length > 0) inTurn(() => keyValueStore.removeMany(stale)).catch(noteRefusal);
      return new Map(fresh.map(({ key, query }) => [key.slice(PREFIX.length), query]));
    },
  };
}

const noteRefusal = (error: unknown) => console.info('[Query cache] Device storage refused a write:', error);

const storedKeys = async () => (await keyValueStore.keys()).filter((key) => key.startsWith(PREFIX));

function parseQuery(text: string | null | undefined): StoredQuery | undefined {
  try {
    const query: unknown = JSON.parse(text ?? 'null');
    if (!isRecord(query) || typeof query.at !== 'number') return undefined;
    return 'data' in query && 'key' in query ? { key: query.key, data: query.data, at: query.at } : undefined;
  } catch {
    return undefined;
  }
}

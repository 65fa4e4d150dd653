import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface Entry {
  query: string;
  lastUsedTime: string;
}

const VERSION = 1;
const MOST = 20;
const SHORTEST = 2;

// One at a time, or of two searches in a row only the second is kept.
const inTurn = createTurns();

const keyOf = (userId: string | null | undefined) => `recentFoodSearches:${userId?.trim() || 'anon'}`;

/** What a person searched for on this device, the newest first. */
export async function readRecentSearches(userId: string | null | undefined): Promise<string[]> {
  try {
    return parseEntries(await keyValueStore.get(keyOf(userId))).map(({ query }) => query);
  } catch {
    return [];
  }
}

export async function recordSearchUse(
  userId: string | null | undefined,
  query: string,
  time = new Date().toISOString(),
): Promise<void> {
  const text = query.trim();
  if (text.length < SHORTEST) return;
  await change(userId, (entries) => cleanEntries([{ query: text, lastUsedTime: time }, ...entries]));
}

export const removeRecentSearch = (userId: string | null | undefined, query: string): Promise<void> =>
  change(userId, (entries) => entries.filter((entry) => identityOf(entry.query) !== identityOf(query)));

export const clearRecentSearches = (userId: string | null | undefined): Promise<void> =>
  inTurn(() => keyValueStore.remove(keyOf(userId))).catch(reportUnexpected);

/** While the store can't be read, nothing is written: the new search would replace all that are there. */
const change = (userId: string | null | undefined, edit: (entries: Entry[]) => Entry[]): Promise<void> =>
  inTurn(async () => {
    const key = keyOf(userId);
    const entries = edit(parseEntries(await keyValueStore.get(key)));
    await keyValueStore.set(key, JSON.stringify({ version: VERSION, entries }));
  }).catch(reportUnexpected);

function parseEntries(text: string | null): Entry[] {
  if (text === null) return [];
  let stored: unknown;
  try {
    stored = JSON.parse(text);
  } catch {
    return [];
  }
  return isRecord(stored) && stored.version === VERSION ? cleanEntries(stored.entries) : [];
}

function cleanEntries(list: unknown): Entry[] {
  const newest = new Map<string, Entry>();
  for (const item of Array.isArray(list) ? list : []) {
    if (!isRecord(item) || typeof item.query !== 'string' || typeof item.lastUsedTime !== 'string') continue;
    const entry = { query: item.query.trim(), lastUsedTime: item.lastUsedTime };
    if (entry.query.length < SHORTEST || Number.isNaN(timeOf(entry))) continue;
    const known = newest.get(identityOf(entry.query));
    if (!known || timeOf(entry) > timeOf(known)) newest.set(identityOf(entry.query), entry);
  }
  return [...newest.values()].toSorted((a, b) => timeOf(b) - timeOf(a)).slice(0, MOST);
}

const timeOf = ({ lastUsedTime }: Entry) => Date.parse(lastUsedTime);
const identityOf = (query: string) => query.trim().toLowerCase();

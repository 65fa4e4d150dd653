import { readPersistentValue } from '#/lib/stores/persistentItem';
import { keepDeviceItem } from '#/lib/stores/deviceItems';
import type { RecentExerciseEntry } from './recentExercises';

const KEY = 'recent-exercises-snapshot-v1';
const MOST_KEPT = 30;

type UserId = string | null | undefined;
const keyOf = (userId: UserId) => `${KEY}-${userId || 'anon'}`;

/** The recent exercises as they were last shown, available before any workout has been read. */
export async function loadRecentExercisesSnapshot<Entry extends RecentExerciseEntry>(
  userId: UserId,
): Promise<Entry[] | null> {
  const stored = await readPersistentValue<{ entries?: Entry[] } | null>(keyOf(userId), null);
  return Array.isArray(stored?.entries) ? stored.entries : null;
}

export const saveRecentExercisesSnapshot = (userId: UserId, entries: readonly RecentExerciseEntry[]) =>
  keepDeviceItem(keyOf(userId), JSON.stringify({ entries: entries.slice(0, MOST_KEPT) }));

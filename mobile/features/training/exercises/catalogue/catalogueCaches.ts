/*
 * Keeps two things on the device as JSON: the filter metadata under one key, and the latest query
 * results under another. The results are a single list, newest first, that is read and rewritten
 * whole with each save. Loading looks an entry up by its exact key and gives null when there is
 * none.
 */
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { readPersistentValue } from '#/lib/stores/persistentItem';
import { keepDeviceItem } from '#/lib/stores/deviceItems';
import { createTurns } from '#/lib/turns/createTurns';

const METADATA_KEY = 'dududaru-filter-metadata-v1';
const RESULTS_KEY = 'dududaru-result-cache-v1';
const MOST_RESULTS = 12;

/** What a query had answered, as far as it was scrolled. */
export interface DududaruResultsCacheEntry {
  key: string;
  localeCode: string;
  items: ExerciseListItem[];
  totalCount: number;
  /** Epoch milliseconds. */
  savedAt: number;
}

const readJson = <Value>(key: string) => readPersistentValue<Value | null>(key, null);
const writeJson = (key: string, value: unknown) => keepDeviceItem(key, JSON.stringify(value));

export const loadDududaruFilterMetadataCache = <Metadata extends object>() =>
  readJson<Metadata & { savedAt: number }>(METADATA_KEY);

export const saveDududaruFilterMetadataCache = (metadata: object) =>
  writeJson(METADATA_KEY, { ...metadata, savedAt: Date.now() });

export async function loadDududaruResultsCacheEntry(key: string): Promise<DududaruResultsCacheEntry | null> {
  return (await readEntries()).find((entry) => entry.key === key) ?? null;
}

/**
 * A save reads the list, changes it and writes it back, so two that overlapped would each write a
 * list without the other's entry.
 */
const inTurn = createTurns();

/** Puts the answer ahead of the others. Answers saved at once must not lose each other. */
export const saveDududaruResultsCacheEntry = (entry: Omit<DududaruResultsCacheEntry, 'savedAt'>) =>
  inTurn(async () => {
    const others = (await readEntries()).filter(({ key }) => key !== entry.key);
    // The newest comes first, so the cut drops the oldest: a thirteenth key pushes out the twelfth
    // entry.
    const entries = [{ ...entry, savedAt: Date.now() }, ...others].slice(0, MOST_RESULTS);
    await writeJson(RESULTS_KEY, { entries });
  });

async function readEntries(): Promise<DududaruResultsCacheEntry[]> {
  const stored = await readJson<{ entries?: DududaruResultsCacheEntry[] }>(RESULTS_KEY);
  return Array.isArray(stored?.entries) ? stored.entries : [];
}

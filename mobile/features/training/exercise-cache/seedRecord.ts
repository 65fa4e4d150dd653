import { keepDeviceItem } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';
import { DEFAULT_CACHE_VERSION, PREFERRED_SCHEMA_VERSION } from './exerciseCacheConstants';

/** What the device remembers of how it got its exercises. */
const MARKER_KEY = 'exercise-cache-v2-seeded-at';
/** From the first version of the catalogue file, which older versions of the app read. */
const LEGACY_MARKER_KEYS = ['exercise-cache-v1-seeded-at'];
const SCHEMA_VERSION_KEY = 'exercise-cache-schema-version';
const CACHE_VERSION_KEY = 'exercise-cache-version';
const LAST_ATTEMPT_KEY = 'exercise-cache-last-attempt';

export interface ExerciseCacheSeedVersionInfo {
  bootstrappedAt: string | null;
  schemaVersion: string | null;
  cacheVersion: string | null;
  markerKey: string;
  preferredSchemaVersion: number;
  defaultCacheVersion: string;
}

const read = (key: string) => deviceStore.get(key).catch(() => null);

export async function getExerciseCacheSeedVersionInfo(): Promise<ExerciseCacheSeedVersionInfo> {
  const [markers, schemaVersion, cacheVersion] = await Promise.all([
    readMarkers(),
    read(SCHEMA_VERSION_KEY),
    read(CACHE_VERSION_KEY),
  ]);
  return {
    bootstrappedAt: markers.current ?? markers.legacy,
    schemaVersion,
    cacheVersion,
    markerKey: MARKER_KEY,
    preferredSchemaVersion: PREFERRED_SCHEMA_VERSION,
    defaultCacheVersion: DEFAULT_CACHE_VERSION,
  };
}

export async function readMarkers(): Promise<{ current: string | null; legacy: string | null }> {
  const [current, ...legacy] = await Promise.all([MARKER_KEY, ...LEGACY_MARKER_KEYS].map(read));
  return { current: current ?? null, legacy: legacy.find((marker) => marker !== null) ?? null };
}

export async function markSeeded(schemaVersion: number, cacheVersion: string, now: number): Promise<void> {
  await Promise.all([
    keepDeviceItem(SCHEMA_VERSION_KEY, String(schemaVersion)),
    keepDeviceItem(CACHE_VERSION_KEY, cacheVersion),
  ]);
  await keepDeviceItem(MARKER_KEY, new Date(now).toISOString());
}

export async function readLastAttempt(): Promise<number | null> {
  const attempted = await read(LAST_ATTEMPT_KEY);
  return attempted === null ? null : Number(attempted);
}

export const markAttempt = (now: number) => keepDeviceItem(LAST_ATTEMPT_KEY, String(now));

/** Lets the next unforced run try again at once. */
export const clearBootstrapRetryWindow = () => keepDeviceItem(LAST_ATTEMPT_KEY, null);

/** Makes the app behave as after a fresh install at its next start. */
export async function resetExerciseCacheBootstrapState(): Promise<void> {
  const keys = [MARKER_KEY, ...LEGACY_MARKER_KEYS, SCHEMA_VERSION_KEY, CACHE_VERSION_KEY, LAST_ATTEMPT_KEY];
  await Promise.all(keys.map((key) => keepDeviceItem(key, null)));
}

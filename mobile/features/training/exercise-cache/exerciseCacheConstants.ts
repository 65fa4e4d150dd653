import { CATALOGUE_VERSION } from '@corvanta/shared/src/training/exercises/catalogueVersion.generated';

export const EXERCISE_CACHE_OBJECT_KEY = 'exerciseCache.v2.android.bin';
export const EXERCISE_CACHE_PLATFORM = 'android';
/** With fewer rows than this a seed was cut short. */
export const MIN_SEEDED_EXERCISE_COUNT = 150;
export const RETRY_INTERVAL_MS = 6 * 3_600_000;

export const SUPPORTED_SCHEMA_VERSIONS: readonly number[] = [2];
export const PREFERRED_SCHEMA_VERSION = 2;
/** What the server announces too, or every fresh install would download twice. */
export const DEFAULT_CACHE_VERSION = CATALOGUE_VERSION.cacheVersion;

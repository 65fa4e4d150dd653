import { isYmd } from '@corvanta/shared/src/utils/localDay';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

const KEY = 'cv-health-backfill-through';

/** By creator profile: the oldest local day, YYYY-MM-DD, that the past was read back to. */
export const backfillCursor = createPersistedExternalStore<Readonly<Record<string, string>>>({
  initialValue: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored)).filter((entry): entry is [string, string] => isYmd(entry[1])),
    ),
  ...deviceJson(KEY),
});

/** With more access there is more to read, for everybody on this phone. */
export const resetBackfillCursor = () => void backfillCursor.set({});

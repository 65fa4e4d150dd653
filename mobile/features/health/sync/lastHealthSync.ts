import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

/** By creator profile: when the last sync began that read everything, in epoch milliseconds. */
export const lastHealthSync = createPersistedExternalStore<Readonly<Record<string, number>>>({
  initialValue: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored)).filter((entry): entry is [string, number] =>
        Number.isFinite(entry[1]),
      ),
    ),
  ...deviceJson('cv-health-last-sync'),
});

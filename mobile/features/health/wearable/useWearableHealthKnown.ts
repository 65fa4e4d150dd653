import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useCallback } from 'react';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** The profiles whose wearable has had figures. */
const knownProfiles = createPersistedExternalStore<Readonly<Record<string, true>>>({
  initialValue: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(toRecord(stored)).flatMap(([id, known]) => (known === true ? [[id, known]] : [])),
    ),
  ...deviceJson('cv-wearable-health-known'),
});

/** Whether it is worth holding a place for a person's wearable figures while they load. */
export function useWearableHealthKnown(creatorProfileId: string | null) {
  const profiles = useExternalStore(knownProfiles);
  const remember = useCallback(
    (isKnown: boolean) => {
      if (creatorProfileId === null || creatorProfileId in knownProfiles.getSnapshot() === isKnown) return;
      knownProfiles.update((known) => {
        const others = Object.fromEntries(Object.entries(known).filter(([id]) => id !== creatorProfileId));
        return isKnown ? { ...others, [creatorProfileId]: true } : others;
      });
    },
    [creatorProfileId],
  );
  return { known: creatorProfileId !== null && creatorProfileId in profiles, remember };
}

import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useMemo } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface SeenSteps {
  owner: string;
  day: string;
  steps: number;
}

const KEY = 'today-step-path-seen';

let seen: SeenSteps | null = null;
const isRead = createExternalStore({ initialValue: false });
let reading: Promise<void> | undefined;

/** Reads once what was stored. What was seen meanwhile is newer. */
const read = () =>
  (reading ??= keyValueStore
    .get(KEY)
    .then((text) => {
      const stored: unknown = JSON.parse(text ?? 'null');
      if (!isRecord(stored) || typeof stored.steps !== 'number') return;
      seen ??= { owner: String(stored.owner), day: String(stored.day), steps: stored.steps };
    })
    .catch(reportUnexpected)
    .finally(() => isRead.set(true)));

/** How far people last saw themselves walk on a day, so that the next look goes on from there. */
export function useStepPathSeen(owner: string | null, day: string) {
  const loaded = useExternalStore(isRead);
  if (!loaded) void read();
  return useMemo(
    () => ({
      loaded,
      steps: loaded && seen?.owner === owner && seen.day === day ? seen.steps : null,
      markSeen: (steps: number) => {
        if (!owner) return;
        seen = { owner, day, steps };
        keyValueStore.set(KEY, JSON.stringify(seen)).catch(reportUnexpected); // it stays in memory
      },
    }),
    [day, loaded, owner],
  );
}

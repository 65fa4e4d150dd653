import type { RunPlanDocument } from '@corvanta/shared/src/running/runPlanSettings';
import { decodeRunPlan } from '@corvanta/shared/src/running/runPlanKey';
import { useEffect, useMemo, useState } from 'react';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';

const localRunPlanKey = (personId: string) => `virad.runs.v1.${personId}`;

/** The key of the person's plan, kept on this device. */
export const localRunPlan = createPersonalStore<string | null>(null, {
  load: (personId) => keyValueStore.get(localRunPlanKey(personId)),
  save: (token, personId) =>
    token === null
      ? keyValueStore.remove(localRunPlanKey(personId))
      : keyValueStore.set(localRunPlanKey(personId), token),
});

interface LocalRunPlan {
  /** Null when the person has no plan, or one that this version can't read. */
  document: RunPlanDocument | null;
  isRead: boolean;
}

/** The person's own plan. */
export function useLocalRunPlan(): LocalRunPlan {
  const token = useExternalStore(localRunPlan);
  const [isRead, setRead] = useState(false);
  useEffect(() => void localRunPlan.whenRead().then(() => setRead(true)), []);
  return useMemo(() => ({ document: token === null ? null : tryDecode(token), isRead }), [token, isRead]);
}

function tryDecode(token: string): RunPlanDocument | null {
  try {
    return decodeRunPlan(token);
  } catch {
    return null;
  }
}

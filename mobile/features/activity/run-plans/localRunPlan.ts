import { decodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import type { RunPlanDocument } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { useEffect, useMemo, useState } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';

export interface LocalRunPlanRecord {
  /** The plan's key. */
  token: string;
  /** The server's plan when this device last saw it. */
  synced: RunPlanSyncRecord | null;
  /** The key that was sent last. If the server has it, no other device has changed the plan. */
  sent?: string | undefined;
}

interface RunPlanSyncRecord {
  planId: string;
  revision: number;
  token: string;
  completedSessionIds: string[];
  /** The device's plan is another one, which takes the place of this. */
  isReplaced?: boolean;
}

export const toSyncRecord = (plan: ServerRunPlan): RunPlanSyncRecord => ({
  planId: plan.userRunningPlanId,
  revision: plan.revision,
  token: plan.recipeToken,
  completedSessionIds: plan.completedSessionIds,
});

const localRunPlanKey = (personId: string) => `virad.runs.v1.${personId}`;
const syncKey = (personId: string) => `${localRunPlanKey(personId)}.sync`;
const sentKey = (personId: string) => `${localRunPlanKey(personId)}.sent`;

/** The person's plan on this device. It may be newer than the server's. */
export const localRunPlan = createPersonalStore<LocalRunPlanRecord | null>(null, {
  load: async (personId) => {
    const keys = [localRunPlanKey, syncKey, sentKey].map((toKey) => toKey(personId));
    const [token = null, sync = null, sent] = await Promise.all(keys.map((key) => keyValueStore.get(key)));
    return token === null ? null : { token, synced: readSyncRecord(sync), sent: sent || undefined };
  },
  save: (plan, personId) =>
    plan
      ? keyValueStore.setMany([
          [localRunPlanKey(personId), plan.token],
          [syncKey(personId), JSON.stringify(plan.synced)],
          [sentKey(personId), plan.sent ?? ''],
        ])
      : keyValueStore.removeMany([localRunPlanKey, syncKey, sentKey].map((toKey) => toKey(personId))),
});

/** Without a good one the server is asked as if for the first time. */
function readSyncRecord(text: string | null): RunPlanSyncRecord | null {
  const { planId, revision, token, completedSessionIds: done, isReplaced } = parseRecord(text);
  if (typeof planId !== 'string' || typeof revision !== 'number' || typeof token !== 'string') return null;
  const completedSessionIds = Array.isArray(done) ? done.map(String) : [];
  return { planId, revision, token, completedSessionIds, ...(isReplaced === true && { isReplaced }) };
}

interface LocalRunPlan {
  /** Null when the person has no plan, or one that this version can't read. */
  document: RunPlanDocument | null;
  /** Under which the server has it. */
  planId: string | undefined;
  isRead: boolean;
}

/** The person's own plan. */
export function useLocalRunPlan(): LocalRunPlan {
  const { isAuthenticated } = useAuth();
  const stored = useExternalStore(localRunPlan);
  // It stays on the device for its owner, and is nobody else's to see.
  const record = isAuthenticated ? stored : null;
  const [isRead, setRead] = useState(false);
  useEffect(() => void localRunPlan.whenRead().then(() => setRead(true)), []);
  const token = record?.token;
  const document = useMemo(() => (token === undefined ? null : tryDecode(token)), [token]);
  const synced = record?.synced;
  return { document, planId: synced?.isReplaced ? undefined : synced?.planId, isRead };
}

function tryDecode(token: string): RunPlanDocument | null {
  try {
    return decodeRunPlan(token);
  } catch {
    return null;
  }
}

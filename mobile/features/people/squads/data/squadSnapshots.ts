import { getCreatorSquadWidgets } from '@corvanta/shared/src/api/client/getCreatorSquadWidgets.generated';
import type { SnapshotEntry, SquadWidgetSnapshot } from '@corvanta/shared/src/people/squads/squadWidget';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { useEffect, useSyncExternalStore } from 'react';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';

interface SnapshotRecord {
  /** The same object for as long as its content is the same. */
  entry: SnapshotEntry;
  fingerprint: string | undefined;
  fetchedAt: number;
}

const FRESH_MS = 60_000;
const RETRY_MS = 15_000;
const MOST_IN_ONE = 20;
const SYNC_MS = 300_000;
const NOTHING_YET: SnapshotEntry = { failed: false };

const records = new Map<string, SnapshotRecord>();
const asked = new Set<string>();
const listeners = createListeners<[]>();
let generation = 0;

/** Answers that are still on their way are dropped. */
export function resetSquadSnapshots() {
  generation += 1;
  records.clear();
  asked.clear();
  listeners.tell();
}
onUserChange(resetSquadSnapshots);
registerSignOutCleanup(resetSquadSnapshots);

/** Returns whether readers see anything new. */
function storeSnapshot(
  squadId: string,
  snapshot: SquadWidgetSnapshot | undefined,
  fetchedAt: number,
): boolean {
  const fingerprint = snapshot && JSON.stringify(snapshot);
  const known = records.get(squadId);
  const isSame = known !== undefined && known.fingerprint === fingerprint;
  const entry = isSame ? known.entry : { snapshot, failed: snapshot === undefined };
  records.set(squadId, { entry, fingerprint, fetchedAt });
  return !isSame;
}

/** Never rejects: what can't be read stays as it was, and is asked for again a little later. */
export async function fetchSnapshots(squadIds: readonly string[]): Promise<void> {
  const wanted = [...new Set(squadIds)].filter((id) => !asked.has(id));
  if (wanted.length === 0) return;
  const started = generation;
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  let hasChanged = false;
  for (const id of wanted) asked.add(id);
  for (let start = 0; start < wanted.length; start += MOST_IN_ONE) {
    const chunk = wanted.slice(start, start + MOST_IN_ONE);
    let read: (id: string) => SquadWidgetSnapshot | undefined;
    let fetchedAt: number;
    try {
      const { data } = await getCreatorSquadWidgets({ squadIds: chunk, timeZone });
      const byId = new Map(data.map((snapshot) => [snapshot.creatorSquadId, snapshot]));
      read = (id) => byId.get(id);
      fetchedAt = Date.now();
    } catch {
      read = (id) => records.get(id)?.entry.snapshot;
      fetchedAt = Date.now() - FRESH_MS + RETRY_MS;
    }
    if (started !== generation) return;
    for (const id of chunk) if (storeSnapshot(id, read(id), fetchedAt)) hasChanged = true;
  }
  for (const id of wanted) asked.delete(id);
  if (hasChanged) listeners.tell();
}

export function refreshSnapshots(squadIds: readonly string[], { force = false } = {}): Promise<void> {
  const oldest = force ? Infinity : Date.now() - FRESH_MS;
  return fetchSnapshots(squadIds.filter((id) => (records.get(id)?.fetchedAt ?? -1) < oldest));
}

export const getSquadSnapshot = (squadId: string): SnapshotEntry =>
  records.get(squadId)?.entry ?? NOTHING_YET;

/** What a squad's tile tells of the day. */
export function useSquadSnapshot(squadId: string | undefined): SnapshotEntry {
  const read = () => getSquadSnapshot(squadId ?? '');
  return useSyncExternalStore(listeners.add, read, read);
}

/**
 * Keeps these squads' snapshots fresh while the caller is on screen. Each look begins with a new answer: a photo may have
 * been taken back since the last one.
 */
export function useSquadSnapshotSync(squadIds: readonly string[], enabled: boolean, intervalMs = SYNC_MS) {
  const key = squadIds.join('|');
  useEffect(() => {
    if (!enabled || !key) return;
    const ids = key.split('|');
    void refreshSnapshots(ids, { force: true });
    const timer = setInterval(() => void refreshSnapshots(ids), intervalMs);
    return () => clearInterval(timer);
  }, [enabled, intervalMs, key]);
}

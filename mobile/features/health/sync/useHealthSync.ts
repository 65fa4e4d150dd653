/*
 * Starts health syncs from a screen, on opening, on return to the app and on request, and has the
 * server fetch wearable data beside them. Two brakes work together: a ref per mounted hook turns
 * away overlapping calls, while module-level state spaces out automatic requests across all
 * screens. The platform sync is awaited and its errors reach the caller; the wearable request runs
 * on its own.
 */
import { syncWearablesActivities } from '@corvanta/shared/src/api/client/syncWearablesActivities.generated';
import { useCallback, useEffect, useRef } from 'react';
import { useRefreshActivities } from '#/hooks/records/useRefreshActivities';
import { isOnline } from '#/lib/connectivity/connectivity';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { type HealthSyncResult, notRun } from './healthSync';
import { getLastHealthSyncAttemptAt, syncHealthDataNow } from './syncHealthDataNow';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const PAUSE_MS = 300_000;

interface Options {
  /** Nobody asked for it, so that it waits its turn. */
  automatic?: boolean;
}

/** Syncs the health platform when its screen opens and whenever the person returns to the app. */
export function useHealthSync(creatorProfileId: string | null) {
  // A ref and not state, so that a second call sees it at once and no render follows. That call
  // gets 'in-flight' back without waiting for the first.
  const isRunning = useRef(false);
  const refreshActivities = useRefreshActivities();

  const syncNow = useCallback(
    async ({ automatic = false }: Options = {}): Promise<HealthSyncResult> => {
      if (!creatorProfileId) return notRun('no-profile');
      if (isRunning.current) return notRun('in-flight');
      isRunning.current = true;
      askForWearables(creatorProfileId, automatic, refreshActivities);
      try {
        const result = await syncHealthDataNow(creatorProfileId);
        if (result.activitiesImported > 0) refreshActivities();
        return result;
      } catch (error) {
        reportHealthSyncFailure('foreground-sync', error);
        // Thrown on so that whoever asked learns of it. Automatic syncs have no caller and hand it
        // to reportUnexpected.
        throw error;
      } finally {
        isRunning.current = false;
      }
    },
    [creatorProfileId, refreshActivities],
  );

  useEffect(() => {
    if (!creatorProfileId) return undefined;
    const sync = () => void syncNow({ automatic: true }).catch(reportUnexpected);
    sync();
    return onAppPhaseChange((phase) => {
      if (phase !== 'active') return;
      // Counts from the start of the last attempt, whichever screen made it. Back after four
      // minutes, only the wearables are asked; after five, the whole sync runs. Opening the screen
      // doesn't wait for this pause.
      if (Date.now() - getLastHealthSyncAttemptAt() >= PAUSE_MS) sync();
      else askForWearables(creatorProfileId, true, refreshActivities);
    });
  }, [creatorProfileId, refreshActivities, syncNow]);

  return { syncNow };
}

/**
 * By creator profile, and outside the hook so that it outlives the screen.
 */
const asked = new Map<string, { at: number; isWaiting: boolean }>();

/** Has the server fetch what a connected watch recorded. Nobody waits for it. */
function askForWearables(creatorProfileId: string, automatic: boolean, onFetched: () => void) {
  const last = asked.get(creatorProfileId);
  // Only automatic requests keep the pause. One that a person asked for is held back just by being
  // offline or by a request still waiting.
  const isTooSoon = automatic && last !== undefined && Date.now() - last.at < PAUSE_MS;
  if (!isOnline() || last?.isWaiting || isTooSoon) return;
  const request = { at: Date.now(), isWaiting: true };
  asked.set(creatorProfileId, request);
  const settle = () => void (request.isWaiting = false);
  // Settles on success and failure alike, or a failed request would block all later ones for this
  // profile. The time stays, so automatic requests keep their pause after a failure too.
  syncWearablesActivities().then(onFetched).then(settle, settle);
}

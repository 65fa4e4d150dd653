import { useEffect } from 'react';
import { useSWRConfig } from 'swr';
import { isOnline, subscribeReconnect } from '#/lib/connectivity/connectivity';
import { getUserId } from '#/lib/session/sessionState';
import { useAuth } from '#/lib/session/useAuth';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { optional } from '../optional';
import { createOfflineSync } from './createOfflineSync';

/** After failures in a row; the last delay repeats. */
const RETRY_DELAYS_MS = [15_000, 30_000, 60_000, 120_000, 300_000];
/** After a longer absence the person expects news. */
const NEWS_AFTER_MS = 60_000;
const PERIOD_MS = 600_000;

/** Keeps the signed-in person's records in step while the app is open. Mounted once, beside the screens. */
export function useOfflineSync(): void {
  const userId = useAuth().authData?.userInfo.userId;
  const { mutate } = useSWRConfig();

  useEffect(() => {
    if (!userId) return undefined;
    const sync = createOfflineSync({
      getUserId,
      isInForeground: () => getAppPhase() === 'active',
      isOnline,
      now: Date.now,
      syncDatabase: optional.syncDatabase,
      revalidateQueries: () => mutate(() => true),
    });
    void sync({ force: true });

    let leftAt = 0;
    const stops = [
      subscribeReconnect(() => void sync({ force: true })),
      onAppPhaseChange((phase) => {
        if (phase === 'active') void sync({ refreshRemote: Date.now() - leftAt > NEWS_AFTER_MS });
        else leftAt = Date.now();
      }),
      retryAfterFailures(() => void sync({ force: true })),
    ];
    const timer = setInterval(() => void sync({ refreshRemote: true }), PERIOD_MS);
    return () => {
      clearInterval(timer);
      for (const stop of stops) stop();
    };
  }, [userId, mutate]);
}

/** Tries again after a failed sync, whoever asked for it. Returns a function that stops it. */
function retryAfterFailures(retry: () => void): () => void {
  let failures = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stopListening = optional.subscribeSyncState(({ kind }) => {
    clearTimeout(timer);
    if (kind === 'synced') failures = 0;
    if (kind !== 'failed') return;
    timer = setTimeout(retry, RETRY_DELAYS_MS[failures] ?? RETRY_DELAYS_MS.at(-1));
    failures += 1;
  });
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}

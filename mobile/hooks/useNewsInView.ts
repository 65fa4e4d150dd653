import { useEffect, useSyncExternalStore } from 'react';
import { hearFromOthers } from '#/db/sync/hearFromOthers';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';

const EVERY_MS = 10_000;

interface NewsOptions {
  /** For what several devices change at the same time: asks again for as long as it is in view. */
  keepsAsking?: boolean;
}

/**
 * Asks what other devices have changed whenever the person turns to a screen that shows it, also from another app. Nothing
 * waits for the answer.
 */
export function useNewsInView(isInView: boolean, { keepsAsking = false }: NewsOptions = {}) {
  const isSeen = useSyncExternalStore(onAppPhaseChange, getAppPhase) === 'active' && isInView;
  useEffect(() => {
    if (!isSeen) return undefined;
    void hearFromOthers();
    if (!keepsAsking) return undefined;
    const timer = setInterval(() => void hearFromOthers(), EVERY_MS);
    return () => clearInterval(timer);
  }, [isSeen, keepsAsking]);
}

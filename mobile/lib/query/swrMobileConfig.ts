import { useState } from 'react';
import { type Middleware, type SWRConfiguration, unstable_serialize } from 'swr';
import { isOnline, subscribeReconnect } from '#/lib/connectivity/connectivity';
import { onUserChange } from '#/lib/session/userChange';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { withoutRefused } from './refusedAnswers';
import { SWR_ERROR_RETRY_COUNT, SWR_ERROR_RETRY_INTERVAL_MS, swrOnErrorRetry } from './swrRetry';

export const swrIsOnline = isOnline;
export const swrInitReconnect = subscribeReconnect;
export const swrIsVisible = () => getAppPhase() === 'active';

/** Tells the cache when the person returns to the app. */
export function swrInitFocus(focus: () => void): () => void {
  let previous = getAppPhase();
  return onAppPhaseChange((phase) => {
    const hasReturned = previous !== 'active' && phase === 'active';
    previous = phase;
    if (hasReturned) focus();
  });
}

/** Rises whenever another person signs in. */
let people = 0;
onUserChange(() => void (people += 1));

/**
 * Keeps the old data on screen while a key changes. A hook that is switched off shows no data of an earlier key. It still
 * remembers them, so a hook that was there before another person signed in keeps none any more.
 */
export const keepPreviousDataOnlyWhileKeyed: Middleware = (useNext) => (key, fetcher, config) => {
  const [since] = useState(people);
  const keeps = since === people && unstable_serialize(key);
  return useNext(key, fetcher, keeps ? config : { ...config, keepPreviousData: false });
};

export const SWR_MOBILE_CONFIG = {
  dedupingInterval: 5000,
  revalidateOnFocus: false,
  revalidateOnReconnect: true,
  keepPreviousData: true,
  use: [keepPreviousDataOnlyWhileKeyed, withoutRefused],
  errorRetryCount: SWR_ERROR_RETRY_COUNT,
  errorRetryInterval: SWR_ERROR_RETRY_INTERVAL_MS,
  onErrorRetry: swrOnErrorRetry,
  isOnline: swrIsOnline,
  isVisible: swrIsVisible,
  initFocus: swrInitFocus,
  initReconnect: swrInitReconnect,
} satisfies SWRConfiguration & Record<'initFocus' | 'initReconnect', (callback: () => void) => () => void>;

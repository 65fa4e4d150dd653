import { type ReactNode, useEffect, useState } from 'react';
import { SWRConfig, useSWRConfig } from 'swr';
import { onUserChange } from '#/lib/session/userChange';
import {
  createPersistedSwrCache,
  hydrateSwrCacheFromStorage,
  type PersistedSwrCache,
} from './persistedSwrCache';
import { SWR_MOBILE_CONFIG } from './swrMobileConfig';

/** Gives all data hooks below it the app's settings and the stored cache. */
export function PersistedSwrConfig({ children }: { children: ReactNode }) {
  const [cache] = useState(createPersistedSwrCache);
  const [settings] = useState(() => ({ ...SWR_MOBILE_CONFIG, provider: () => cache }));
  return (
    <SWRConfig value={settings}>
      <CacheKeeper cache={cache} />
      {children}
    </SWRConfig>
  );
}

function CacheKeeper({ cache }: { cache: PersistedSwrCache }) {
  const { unload } = useSWRConfig();

  useEffect(() => void hydrateSwrCacheFromStorage(cache), [cache]);

  useEffect(
    () =>
      onUserChange(() => {
        unload({ revalidate: false });
        return cache.forgetStored();
      }),
    [cache, unload],
  );
  return null;
}

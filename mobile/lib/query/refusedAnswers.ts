import { useState } from 'react';
import {
  type BareFetcher,
  type Cache,
  type Key,
  type Middleware,
  type State,
  unstable_serialize,
  useSWRConfig,
} from 'swr';
import { createCacheHelper, INFINITE_PREFIX } from 'swr/_internal';
import { isRefusedForGood } from '#/lib/client/apiErrors';

/** The server has taken back what an entry held. */
export const isTakenBack = (entry: State | undefined): boolean =>
  entry?.data === undefined && isRefusedForGood(entry?.error);

/** Reads as `fetcher` does. What the server no longer gives is gone from the cache, and so from the device. */
export const forgettingRefused =
  <Answer>(cache: Cache, fetcher: BareFetcher<Answer>) =>
  async (key: Key, ...written: unknown[]): Promise<Answer> => {
    // A write brings what it writes. Its refusal says nothing of what was read.
    if (written.length > 0) return fetcher(key, ...written);
    try {
      return await fetcher(key);
    } catch (error) {
      const id = unstable_serialize(key);
      // A list has an entry of its own, named after its first page.
      const list = INFINITE_PREFIX + id;
      if (isRefusedForGood(error)) {
        for (const one of cache.get(list) ? [id, list] : [id]) {
          const [, setEntry] = createCacheHelper(cache, one);
          setEntry({ data: undefined, error });
        }
      }
      throw error;
    }
  };

/** Somebody hid or deleted it: whoever has it open sees it go, too, although old data otherwise stay on screen. */
export const withoutRefused: Middleware = (useNext) => (key, fetcher, config) => {
  const { cache } = useSWRConfig();
  const id = unstable_serialize(key);
  const entry = cache.get(typeof key === 'function' ? INFINITE_PREFIX + id : id);
  const isGone = isTakenBack(entry);
  // The data layer remembers the last data that it showed, also while the next key's are read.
  const [remembersGone, setRemembersGone] = useState(isGone);
  if (isGone ? !remembersGone : remembersGone && entry?.data !== undefined) setRemembersGone(isGone);
  return useNext(
    key,
    fetcher && forgettingRefused(cache, fetcher),
    isGone || remembersGone ? { ...config, keepPreviousData: false } : config,
  );
};

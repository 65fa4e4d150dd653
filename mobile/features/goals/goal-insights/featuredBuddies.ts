import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export const MAX_FEATURED_BUDDIES = 8;

type Buddies = Readonly<Record<string, readonly string[]>>;

const toIds = (stored: unknown): string[] =>
  Array.isArray(stored)
    ? [...new Set(stored.filter((id) => typeof id === 'string'))].slice(0, MAX_FEATURED_BUDDIES)
    : [];

/** Whom each person on this device has put first, in their order. */
const featured = createPersistedExternalStore<Buddies>({
  initialValue: {},
  sanitize: (stored) =>
    Object.fromEntries(Object.entries(toRecord(stored)).map(([owner, ids]) => [owner, toIds(ids)])),
  ...deviceJson('goals-featured-buddies'),
});

const NOBODY: readonly string[] = [];

export const useFeaturedBuddies = (ownerId: string) => useExternalStore(featured)[ownerId] ?? NOBODY;

export const setFeaturedBuddies = (ownerId: string, ids: readonly string[]) =>
  void featured.update((all) => ({ ...all, [ownerId]: ids }));

import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { keepSecureItem } from '#/lib/stores/secureItems';
import { secureStore } from '#/platform/storage/secureStore';

const KEYS = {
  user: 'cv-user',
  cachedAt: 'cv-user-cached-at',
  creatorProfileId: 'cv-user-creator-profile-id',
  measurementSystem: 'cv-user-measurement-system',
} as const;
const LAST_PERSON_KEY = 'cv-last-person';
const LEAVING_PERSON_KEY = 'cv-leaving-person';

/** Keeps the user for offline starts. What this user lacks is removed: it would be the previous one's. */
export async function cacheUserInfo(user: UserInfo, now = Date.now()) {
  await Promise.all([
    keepSecureItem(KEYS.user, JSON.stringify(user)),
    keepSecureItem(KEYS.cachedAt, String(now)),
    keepSecureItem(KEYS.creatorProfileId, user.creatorProfileId?.trim() || null),
    keepSecureItem(KEYS.measurementSystem, user.measurementSystem ?? null),
  ]);
}

export async function clearCachedUser() {
  await Promise.all(Object.values(KEYS).map((key) => keepSecureItem(key, null)));
}

/** Nothing when no whole record is stored; its age does not matter. */
export async function loadCachedUserInfo(): Promise<UserInfo | undefined> {
  try {
    const user = toRecord(JSON.parse((await secureStore.get(KEYS.user)) ?? 'null'));
    return typeof user.userId === 'string' && user.onboardingStatus
      ? (user as unknown as UserInfo)
      : undefined;
  } catch {
    return undefined;
  }
}

/** What completes a user who is built from token claims. */
export async function loadClaimExtras() {
  const read = (key: string) => secureStore.get(key).catch(() => null);
  const [creatorProfileId, measurementSystem] = await Promise.all([
    read(KEYS.creatorProfileId),
    read(KEYS.measurementSystem),
  ]);
  return { creatorProfileIdFallback: creatorProfileId, measurementSystemFallback: measurementSystem };
}

/** Whose data this device holds, signed in or not. Nobody's while it changes hands. */
export const getLastPerson = () => secureStore.get(LAST_PERSON_KEY);
export const keepLastPerson = (userId: string) => keepSecureItem(LAST_PERSON_KEY, userId);

/** Who was the last person before a change that did not come to its end. */
export const getLeavingPerson = () => secureStore.get(LEAVING_PERSON_KEY);

export async function letLastPersonLeave(userId: string) {
  await secureStore.set(LEAVING_PERSON_KEY, userId);
  await secureStore.remove(LAST_PERSON_KEY);
}

import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { keepDeviceItem } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';

const KEYS = {
  user: 'cv-user',
  cachedAt: 'cv-user-cached-at',
  creatorProfileId: 'cv-user-creator-profile-id',
  measurementSystem: 'cv-user-measurement-system',
} as const;
const LAST_PERSON_KEY = 'cv-last-person';
const LEAVING_PERSON_KEY = 'cv-leaving-person';
const FORMER_PEOPLE_KEY = 'cv-former-people';

/**
 * Stores the user for offline starts. Fields that this user lacks are removed, because they would be the previous
 * user's.
 */
export async function cacheUserInfo(user: UserInfo, now = Date.now()) {
  await Promise.all([
    keepDeviceItem(KEYS.user, JSON.stringify(user)),
    keepDeviceItem(KEYS.cachedAt, String(now)),
    keepDeviceItem(KEYS.creatorProfileId, user.creatorProfileId?.trim() || null),
    keepDeviceItem(KEYS.measurementSystem, user.measurementSystem ?? null),
  ]);
}

export async function clearCachedUser() {
  await Promise.all(Object.values(KEYS).map((key) => keepDeviceItem(key, null)));
}

/** The stored user, however old, or undefined if the record isn't complete. */
export async function loadCachedUserInfo(): Promise<UserInfo | undefined> {
  try {
    const user = toRecord(JSON.parse((await deviceStore.get(KEYS.user)) ?? 'null'));
    return typeof user.userId === 'string' && user.onboardingStatus
      ? (user as unknown as UserInfo)
      : undefined;
  } catch {
    return undefined;
  }
}

/** Loads what an access token doesn't say about a user. */
export async function loadClaimExtras() {
  const read = (key: string) => deviceStore.get(key).catch(() => null);
  const [creatorProfileId, measurementSystem] = await Promise.all([
    read(KEYS.creatorProfileId),
    read(KEYS.measurementSystem),
  ]);
  return { creatorProfileIdFallback: creatorProfileId, measurementSystemFallback: measurementSystem };
}

/** The person whose data is on this device, signed in or not. Null while the data is being put away. */
export const getLastPerson = () => deviceStore.get(LAST_PERSON_KEY);
export const keepLastPerson = (userId: string) => keepDeviceItem(LAST_PERSON_KEY, userId);

/** The previous person, if putting their data away hasn't finished. */
export const getLeavingPerson = () => deviceStore.get(LEAVING_PERSON_KEY);

/** Who else has data on this device. */
export const getFormerPeople = async () =>
  ((await deviceStore.get(FORMER_PEOPLE_KEY)) ?? '').split(' ').filter(Boolean);

export const keepFormerPeople = (userIds: Iterable<string>) =>
  deviceStore.set(FORMER_PEOPLE_KEY, [...userIds].join(' '));

export async function letLastPersonLeave(userId: string) {
  await keepFormerPeople(new Set([...(await getFormerPeople()), userId]));
  await deviceStore.set(LEAVING_PERSON_KEY, userId);
  await deviceStore.remove(LAST_PERSON_KEY);
}

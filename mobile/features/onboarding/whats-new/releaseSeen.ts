import { compareReleaseKeys, releaseKeyFor } from '@corvanta/shared/src/onboarding/whats-new/releaseKeys';
import {
  newestReleaseSeenIn,
  RELEASE_SEEN_STORAGE_KEY,
  releaseSeenId,
} from '@corvanta/shared/src/onboarding/whats-new/releaseMoment';
import { appVersion } from '#/platform/app-info/appInfo';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportTourSeen } from '#/features/tours/seen/reportTourSeen';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const currentReleaseKey = () => releaseKeyFor(appVersion);

/** The newest release whose news the person has seen on this device. */
export const readLastSeenRelease = () =>
  keyValueStore.get(RELEASE_SEEN_STORAGE_KEY).then(releaseKeyFor, () => null);

/** It never goes back to an older one. */
export async function markReleaseSeen(release: string) {
  const last = await readLastSeenRelease();
  if (last && compareReleaseKeys(release, last) <= 0) return;
  await keyValueStore.set(RELEASE_SEEN_STORAGE_KEY, release).catch(reportUnexpected);
}

/** Tells the person's other devices as well. */
export async function markReleaseSeenForAccount(release: string) {
  await markReleaseSeen(release);
  reportTourSeen(releaseSeenId(release));
}

export async function seedReleaseSeenFromAccount(ids: readonly string[] | null | undefined) {
  const newest = newestReleaseSeenIn(ids);
  if (newest) await markReleaseSeen(newest);
}

export const forgetSeenRelease = () => keyValueStore.remove(RELEASE_SEEN_STORAGE_KEY).catch(reportUnexpected);

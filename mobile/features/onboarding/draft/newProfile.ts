import type { GooglePlaceDetails } from '@corvanta/shared/src/gyms/googlePlaces';
import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import { NEW_PROFILE_KEY } from './guestProgress';

/** What a new person said that only the server can keep. It waits here until the server has it. */
export interface NewProfile {
  userId: string;
  displayName?: string;
  /** A handle that was chosen after the account was there. */
  userName?: string;
  /** As `keptPicture` names it. */
  picture?: string;
  /** What their face is drawn from, without a picture. */
  avatarSeed?: string;
  gym?: GooglePlaceDetails;
  /** One that isn't on the map. */
  gymName?: string;
}

/** The one that waits for this person, if any. */
export function readNewProfile(userId: string): NewProfile | null {
  const text = peekDeviceItem(NEW_PROFILE_KEY);
  const profile = text === null ? null : (parseRecord(text) as unknown as NewProfile);
  return profile?.userId === userId ? profile : null;
}

export const keepNewProfile = (profile: NewProfile) =>
  keepDeviceItem(NEW_PROFILE_KEY, JSON.stringify(profile));
export const dropNewProfile = () => keepDeviceItem(NEW_PROFILE_KEY, null);

/** Waits no longer: the server has it, or something newer. */
export async function settleNewProfile(userId: string, ...settled: Exclude<keyof NewProfile, 'userId'>[]) {
  const waiting = readNewProfile(userId);
  if (!waiting || !settled.some((name) => name in waiting)) return;
  const left = { ...waiting };
  for (const name of settled) delete left[name];
  await keepNewProfile(left);
}

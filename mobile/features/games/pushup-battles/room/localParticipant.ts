import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { guestColorForId } from '@corvanta/shared/src/training/partner-session/guestColors';
import type { ChallengeParticipant } from './ChallengeRoom';

const ADJECTIVES = 'Mighty Turbo Iron Swift Blazing Rowdy Cosmic Steel Wild Golden'.split(' ');
const ANIMALS = 'Falcon Panther Grizzly Viper Rhino Wolf Otter Cobra Bison Lynx'.split(' ');
let guest: ChallengeParticipant | null = null;

/** Somebody who isn't signed in, the same one until the app is closed. */
export function getGuestParticipant(): ChallengeParticipant {
  if (guest) return guest;
  const pick = (words: readonly string[]) => words[Math.floor(Math.random() * words.length)] ?? '';
  const id = `guest_${Math.random().toString(36).slice(2, 10).padEnd(8, '0')}`;
  guest = { id, name: `${pick(ADJECTIVES)} ${pick(ANIMALS)}`, color: guestColorForId(id), avatarUri: null };
  return guest;
}

/** How others see whoever uses this device. */
export function toParticipant(user: UserInfo | undefined): ChallengeParticipant {
  if (!user) return getGuestParticipant();
  const { userId, userName, creatorProfile } = user;
  return {
    id: userId,
    name: creatorProfile?.displayName || userName || getGuestParticipant().name,
    color: guestColorForId(userId),
    avatarUri: creatorProfile?.profilePhoto?.fileUrl ?? null,
  };
}

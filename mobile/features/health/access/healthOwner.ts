import { sessionState } from '#/lib/session/sessionState';

/** The profile whose days, workouts and meals the phone's health platform holds: that of whoever is signed in. */
export function getHealthOwner(): string | null {
  const user = sessionState.getSnapshot().authData?.userInfo;
  return user?.creatorProfileId?.trim() || user?.creatorProfile?.creatorProfileId?.trim() || null;
}

/** Somebody else has signed in while a sync was running. What it read must not become theirs. */
export class OwnerChangedError extends Error {
  override name = 'OwnerChangedError';
}

/** Call this before each write. */
export function requireHealthOwner(creatorProfileId: string) {
  if (getHealthOwner() !== creatorProfileId) throw new OwnerChangedError();
}

import { resetTourWorkflows } from '#/features/tours/guided-tours/tourRegistry';
import { syncSeenToursFromServer } from '#/features/tours/guided-tours/tourSeenSync';
import {
  currentReleaseKey,
  forgetSeenRelease,
  markReleaseSeenForAccount,
  seedReleaseSeenFromAccount,
} from './releaseSeen';

/** Somebody else uses the device now. */
export async function forgetWhatIsSeen() {
  await resetTourWorkflows();
  await forgetSeenRelease();
}

export async function takeOverWhatIsSeen(ids: readonly string[] | null | undefined) {
  await syncSeenToursFromServer(ids);
  await seedReleaseSeenFromAccount(ids);
}

/** For whoever has only just come: to them, nothing of it is new. */
export async function stampRelease() {
  const release = currentReleaseKey();
  if (release) await markReleaseSeenForAccount(release);
}

import { followCreatorProfile } from '@corvanta/shared/src/api/client/followCreatorProfile.generated';
import { unfollowCreatorProfile } from '@corvanta/shared/src/api/client/unfollowCreatorProfile.generated';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { onBlockSettled } from '#/features/chat/store/blocking';
import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { onAppPhaseChange } from '#/platform/app-state/appState';

interface FollowState {
  isFollowing: boolean;
  isBusy: boolean;
}

/**
 * Whom the person has followed or left since the lists were read, by profile. Profiles, lists, suggestions and
 * notifications all show it, so that none of them has to be read anew.
 */
export const followStates = createExternalStore<Readonly<Record<string, FollowState>>>({ initialValue: {} });

const settled = createListeners();
/** Runs after each follow and block that the server has taken. */
export const onFollowSettled = settled.add;

const put = (id: string, state: FollowState) => followStates.update((all) => ({ ...all, [id]: state }));

/** Shows the change at once, and takes it back when the server refuses it. */
export async function changeFollow(id: string, wasFollowing: boolean): Promise<void> {
  if (followStates.getSnapshot()[id]?.isBusy) return;
  const isFollowing = !wasFollowing;
  put(id, { isFollowing, isBusy: true });
  try {
    await (isFollowing ? followCreatorProfile(id) : unfollowCreatorProfile(id));
    put(id, { isFollowing, isBusy: false });
  } catch (error) {
    put(id, { isFollowing: wasFollowing, isBusy: false });
    throw error;
  }
  settled.tell();
}

const forgetSettled = () =>
  followStates.update((all) => Object.fromEntries(Object.entries(all).filter(([, { isBusy }]) => isBusy)));

// A block ends both follows.
onBlockSettled(() => {
  forgetSettled();
  settled.tell();
});
onUserChange(() => void followStates.set({}));
// Another device may have followed meanwhile, and lists are read anew when the app comes back.
onAppPhaseChange((phase) => {
  if (phase === 'background') forgetSettled();
});

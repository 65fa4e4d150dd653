import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import { superNavTour } from './tourRegistry';

/** Other tours wait until people know how to get around. With one workspace there is nothing to know. */
export const hasSeenAnySuperNavIntro = async () =>
  getSuperNavWorkspaceKeys().length < 2 || (await superNavTour.hasSeen());

/** Somebody asked to see their first workout. Until they have finished it, or come back later, nothing covers it. */
export const isFirstWorkoutAwaited = createExternalStore({ initialValue: false });

/** Counts how often somebody wanted to see it again. */
const replays = createExternalStore({ initialValue: 0 });
let isReplayWanted = false;

export function requestSuperNavTourReplay() {
  isReplayWanted = true;
  replays.update((count) => count + 1);
}

/** Whether it was asked for and has not been shown since. */
export const isSuperNavTourReplayWanted = () => isReplayWanted;

/** Whether it was asked for since the last call. */
export function consumeSuperNavTourReplayRequest(): boolean {
  const isWanted = isReplayWanted;
  isReplayWanted = false;
  return isWanted;
}

export const useSuperNavTourReplays = () => useExternalStore(replays);

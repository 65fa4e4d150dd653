import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const owners = new Set<string>();
const ticks = createListeners();

export function startBackgroundAudio(owner: string, _title: string) {
  owners.add(owner);
}

export function stopBackgroundAudio(owner: string) {
  owners.delete(owner);
}

export const onBackgroundTick = ticks.add;

/** For tests: the owners that keep the app awake. */
export const backgroundAudioOwners = () => [...owners];

/** For tests: one tick of the phone, if an owner keeps the app awake. */
export function tickInBackground() {
  if (owners.size > 0) ticks.tell();
}

import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const owners = new Set<string>();
const ticks = createListeners();
let clock: Worker | null = null;

/** A hidden tab's timers slow down to one call a minute; those of its workers go on. */
const CLOCK = 'setInterval(() => postMessage(0), 250)';

export function startBackgroundAudio(owner: string, _title: string) {
  owners.add(owner);
  if (clock) return;
  const address = URL.createObjectURL(new Blob([CLOCK], { type: 'text/javascript' }));
  clock = new Worker(address);
  clock.onmessage = () => void ticks.tell();
  URL.revokeObjectURL(address);
}

export function stopBackgroundAudio(owner: string) {
  owners.delete(owner);
  if (owners.size > 0) return;
  clock?.terminate();
  clock = null;
}

export const onBackgroundTick = ticks.add;

import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** Longer than the app is ever busy, so that a real idle moment ends the wait and not this limit. */
const PATIENCE_MS = 60_000;

let isReady = false;
let isAsked = false;
const listeners = createListeners();

/** Whether the app has had its first idle moment. */
export const getInteractionsReady = () => isReady;

export function subscribeInteractionsReady(listener: () => void): () => void {
  if (!isReady && !isAsked) {
    isAsked = true;
    scheduleIdleTask(() => {
      isReady = true;
      listeners.tell();
    }, PATIENCE_MS);
  }
  return listeners.add(listener);
}

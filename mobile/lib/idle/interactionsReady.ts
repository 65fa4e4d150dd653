import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** Much longer than the app is ever busy, so that it is a free moment that counts. */
const PATIENCE_MS = 60_000;

let isReady = false;
let isAsked = false;
const listeners = createListeners();

/** Whether the app has had its first free moment; from then on it stays so. */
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

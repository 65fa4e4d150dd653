import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** So late that only a free moment counts. */
const PATIENCE_MS = 60_000;

let isReady = false;
let isAsked = false;
const listeners = new Set<() => void>();

/** Whether the app has had its first free moment; from then on it stays so. */
export const getInteractionsReady = () => isReady;

export function subscribeInteractionsReady(listener: () => void): () => void {
  listeners.add(listener);
  if (!isReady && !isAsked) {
    isAsked = true;
    scheduleIdleTask(() => {
      isReady = true;
      for (const told of listeners) told();
    }, PATIENCE_MS);
  }
  return () => listeners.delete(listener);
}

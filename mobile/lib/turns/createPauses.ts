import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

const MOST_MS = 100; // the work also gets on where something always moves

/**
 * For long work on the JavaScript thread. Await it between steps: when the work has taken a frame's time, it lets
 * everything else run first, so that no movement misses two frames.
 */
export function createPauses(frameMs = 12): () => Promise<void> {
  let resumed = performance.now();
  return async () => {
    if (performance.now() - resumed < frameMs) return;
    await new Promise<void>((done) => scheduleIdleTask(done, MOST_MS));
    resumed = performance.now();
  };
}

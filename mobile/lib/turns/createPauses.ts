/**
 * For long work on the JavaScript thread. Await it between steps: when the work has taken a frame's time, it lets
 * everything else run first.
 */
export function createPauses(frameMs = 12): () => Promise<void> {
  let resumed = performance.now();
  return async () => {
    if (performance.now() - resumed < frameMs) return;
    await new Promise((done) => setTimeout(done, 0));
    resumed = performance.now();
  };
}

/**
 * For long work on the app's one thread: awaited between its steps, it lets everything else have its turn whenever the
 * work has held the thread for a frame.
 */
export function createPauses(frameMs = 12): () => Promise<void> {
  let resumed = performance.now();
  return async () => {
    if (performance.now() - resumed < frameMs) return;
    await new Promise((done) => setTimeout(done, 0));
    resumed = performance.now();
  };
}

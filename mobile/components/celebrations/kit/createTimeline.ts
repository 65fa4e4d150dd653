/** Beats after a start, and one end. */
export function createTimeline(onDone: () => void) {
  const timers: ReturnType<typeof setTimeout>[] = [];
  let isDone = false;

  const beat = (delayMs: number, action: () => void) => void timers.push(setTimeout(action, delayMs));
  const fireDone = () => {
    if (isDone) return;
    isDone = true;
    onDone();
  };
  /** What hasn't happened yet never will. */
  const stop = () => {
    for (const timer of timers) clearTimeout(timer);
  };
  return { beat, fireDone, stop };
}

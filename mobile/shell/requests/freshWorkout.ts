let isWanted = false;
let listener: (() => void) | undefined;

/** Asks the workout tab for a new, empty workout, as soon as it is there. */
export function requestStartFreshWorkout() {
  isWanted = true;
  answer();
}

/** Listens for such requests; the workout tab does. Returns a function that stops listening. */
export function onStartFreshWorkout(start: () => void): () => void {
  listener = start;
  answer();
  return () => {
    if (listener === start) listener = undefined;
  };
}

function answer() {
  if (!isWanted || !listener) return;
  isWanted = false;
  listener();
}

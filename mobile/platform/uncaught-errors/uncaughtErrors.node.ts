type Listener = (error: unknown, isFatal: boolean) => void;

const listeners = new Set<Listener>();

export function onUncaughtError(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For tests: an error that nobody caught. */
export function throwUncaught(error: unknown, isFatal: boolean) {
  for (const listener of listeners) listener(error, isFatal);
}

/** Whoever wants to hear of something, in the order in which they asked. */
export function createListeners<Arguments extends unknown[] = [], Result = void>() {
  const listeners = new Set<(...given: Arguments) => Result>();
  return {
    /** Returns how to stop. */
    add: (listener: (...given: Arguments) => Result) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Calls every one of them, whatever the first ones answer. Who stops on the way is not called any more. */
    tell: (...given: Arguments): Result[] => Array.from(listeners, (listener) => listener(...given)),
    /** For whoever deals with the failure of each by itself. */
    all: () => [...listeners],
  };
}

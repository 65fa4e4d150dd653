/** A list of listeners, called in the order in which they were added. */
export function createListeners<Arguments extends unknown[] = [], Result = void>() {
  const listeners = new Set<(...given: Arguments) => Result>();
  return {
    /** Returns a function that removes the listener. */
    add: (listener: (...given: Arguments) => Result) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Calls all listeners, even if an earlier one fails. A listener that is removed during the calls is skipped. */
    tell: (...given: Arguments): Result[] => Array.from(listeners, (listener) => listener(...given)),
    /** The listeners themselves, for callers that handle each failure. */
    all: () => [...listeners],
  };
}

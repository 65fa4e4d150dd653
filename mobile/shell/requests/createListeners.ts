/** Listeners in the order in which they subscribed; adding one gives the way to take it away. */
export function createListeners<Arguments extends unknown[], Result = void>() {
  const listeners = new Set<(...given: Arguments) => Result>();
  return {
    add: (listener: (...given: Arguments) => Result) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Calls every one of them, whatever the first ones answer. */
    tell: (...given: Arguments) => [...listeners].map((listener) => listener(...given)),
  };
}

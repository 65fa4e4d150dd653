import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** A small observable value. Screens read it with `useExternalStore`, other code with `getSnapshot`. */
export type ExternalStore<Value> = {
  getSnapshot: () => Value;
  /** Returns false when the value equals the current one. No listener is called then. */
  set: (value: Value) => boolean;
  update: (change: (current: Value) => Value) => boolean;
  /** Calls the listener at every change. Returns a function that stops it. */
  subscribe: (listener: () => void) => () => void;
};

export type Equality<Value> = (a: Value, b: Value) => boolean;

export function createExternalStore<Value>(options: {
  initialValue: Value;
  equals?: Equality<Value> | undefined;
}): ExternalStore<Value> {
  const { equals = Object.is } = options;
  const listeners = createListeners();
  let current = options.initialValue;

  const set = (value: Value) => {
    if (equals(value, current)) return false;
    current = value;
    listeners.tell();
    return true;
  };

  return {
    getSnapshot: () => current,
    set,
    update: (change) => set(change(current)),
    subscribe: listeners.add,
  };
}

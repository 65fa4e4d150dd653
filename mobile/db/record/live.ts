/** A value that reports its changes. */
export interface Live<Value> {
  /**
   * Reports the current value once it has been read, then each change. After a failure it reports nothing more.
   * Returns a function that ends it.
   */
  subscribe(next: (value: Value) => void, fail?: (error: unknown) => void): () => void;
  map<Mapped>(change: (value: Value) => Mapped): Live<Mapped>;
}

export function createLive<Value>(subscribe: Live<Value>['subscribe']): Live<Value> {
  return {
    subscribe,
    map: (change) => createLive((next, fail) => subscribe((value) => next(change(value)), fail)),
  };
}

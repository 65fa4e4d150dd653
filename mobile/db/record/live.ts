/** A value that is told again whenever it changes. */
export interface Live<Value> {
  /** Tells the current value as soon as it is read. After a failure nothing more is told. Returns the end. */
  subscribe(next: (value: Value) => void, fail?: (error: unknown) => void): () => void;
  map<Mapped>(change: (value: Value) => Mapped): Live<Mapped>;
}

export function createLive<Value>(subscribe: Live<Value>['subscribe']): Live<Value> {
  return {
    subscribe,
    map: (change) => createLive((next, fail) => subscribe((value) => next(change(value)), fail)),
  };
}

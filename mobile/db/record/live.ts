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

/** One observation for all who follow it at the same time, so that what it reports is read once. */
export function shareLive<Value>(live: Live<Value>): Live<Value> {
  const followers = new Set<{
    next: (value: Value) => void;
    fail?: ((error: unknown) => void) | undefined;
  }>();
  let told: { value: Value } | undefined;
  let end: (() => void) | undefined;
  const stop = () => {
    end?.();
    end = told = undefined;
  };
  return createLive((next, fail) => {
    const follower = { next, fail };
    followers.add(follower);
    if (told) {
      const { value } = told;
      queueMicrotask(() => {
        if (followers.has(follower) && told?.value === value) next(value);
      });
    }
    end ??= live.subscribe(
      (value) => {
        told = { value };
        for (const one of followers) one.next(value);
      },
      (error) => {
        const failed = [...followers];
        followers.clear();
        stop();
        for (const one of failed) one.fail?.(error);
      },
    );
    return () => {
      if (followers.delete(follower) && followers.size === 0) stop();
    };
  });
}

/** The current value, for work that has nothing to follow it for. */
export const readOnce = <Value>(live: Live<Value>): Promise<Value> =>
  new Promise((resolve, reject) => {
    const stop = live.subscribe((value) => {
      resolve(value);
      queueMicrotask(() => stop());
    }, reject);
  });

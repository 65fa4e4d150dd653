interface PosterLoaderOptions {
  /** How many values are kept: those that were asked for last. */
  limit: number;
  /** How many are loaded at a time. The others wait in the order in which they were asked for. */
  concurrency: number;
}

/** Loads what lists show again and again, such as the pictures of videos. What can't be loaded is null. */
export function createPosterLoader<Value extends object | string>(
  loadValue: (key: string) => Promise<Value | null | undefined>,
  { limit, concurrency }: PosterLoaderOptions,
) {
  const kept = new Map<string, Value>();
  const inFlight = new Map<string, Promise<Value | null>>();
  const waiting: (() => void)[] = [];
  let running = 0;

  const keep = (key: string, value: Value) => {
    kept.delete(key);
    kept.set(key, value); // at the end, which goes last
    for (const oldest of kept.keys()) {
      if (kept.size <= limit) break;
      kept.delete(oldest);
    }
  };

  const start = async (key: string): Promise<Value | null> => {
    if (running >= concurrency) await new Promise<void>((resolve) => waiting.push(resolve));
    else running += 1;
    try {
      const value = await loadValue(key);
      if (value == null) return null;
      keep(key, value);
      return value;
    } catch {
      return null;
    } finally {
      inFlight.delete(key);
      const next = waiting.shift();
      if (next) next(); // takes the place of this one
      else running -= 1;
    }
  };

  return {
    peek: (key: string): Value | undefined => kept.get(key),
    load: (key: string): Promise<Value | null> => {
      const value = kept.get(key);
      if (value !== undefined) {
        keep(key, value);
        return Promise.resolve(value);
      }
      const loading = inFlight.get(key) ?? start(key);
      inFlight.set(key, loading);
      return loading;
    },
  };
}

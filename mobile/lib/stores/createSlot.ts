import { createExternalStore } from './createExternalStore';
import { useExternalStore } from './useExternalStore';

/** A place that features above fill. Each brings the lines that it knows. */
export interface Slot<Lines extends object> {
  /** Lays these lines over those that are there. Returns how to take them back. */
  fill: (lines: Partial<Lines>) => () => void;
  get: () => Lines;
  /** For screens: they are drawn again when a line changes. */
  use: () => Lines;
}

/** `empty` is what holds while nobody fills the slot. */
export function createSlot<Lines extends object>(empty: Lines): Slot<Lines> {
  const store = createExternalStore({ initialValue: empty });
  return {
    fill(lines) {
      store.update((current) => ({ ...current, ...lines }));
      return () => store.update((current) => withoutLines(current, lines, empty));
    },
    get: store.getSnapshot,
    use: () => useExternalStore(store),
  };
}

/** A line that somebody else has filled since stays. */
function withoutLines<Lines extends object>(current: Lines, lines: Partial<Lines>, empty: Lines): Lines {
  const left = { ...current };
  for (const name of Object.keys(lines) as (keyof Lines)[]) {
    if (current[name] === lines[name]) left[name] = empty[name];
  }
  return left;
}

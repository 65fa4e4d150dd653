const HISTORY_LIMIT = 80;
const HISTORY_COALESCE_MS = 900;

/**
 * What can be undone and redone. Snapshots are whole states of a card, shared and never looked into: two are the same
 * only when they are the same object.
 */
export interface EditHistory<Snapshot> {
  /** The newest last. */
  past: readonly Snapshot[];
  /** The next to redo first. */
  future: readonly Snapshot[];
  /** What the last edit was about: quick edits of one thing are one step. */
  lastKey: string | null;
  lastAt: number;
  /** Edits that have joined the newest entry since it was made. */
  joined: number;
}

export const emptyHistory = <Snapshot>(): EditHistory<Snapshot> => ({
  past: [],
  future: [],
  lastKey: null,
  lastAt: 0,
  joined: 0,
});

/** Remembers the state before an edit. */
export function recordHistory<Snapshot>(
  history: EditHistory<Snapshot>,
  before: Snapshot,
  now: number,
  key: string | null = null,
): EditHistory<Snapshot> {
  const { past, lastKey, lastAt, joined } = history;
  if (past.length > 0 && past.at(-1) === before) return history;
  const joins = key !== null && key === lastKey && now - lastAt < HISTORY_COALESCE_MS && past.length > 0;
  if (joins) return { ...history, lastAt: now, joined: joined + 1 };
  return {
    past: [...past, before].slice(-HISTORY_LIMIT),
    future: [],
    lastKey: key,
    lastAt: now,
    joined: 0,
  };
}

interface Step<Snapshot> {
  restore: Snapshot;
  history: EditHistory<Snapshot>;
}

export function undoHistory<Snapshot>(
  { past, future }: EditHistory<Snapshot>,
  current: Snapshot,
): Step<Snapshot> | null {
  if (past.length === 0) return null;
  return {
    restore: past[past.length - 1] as Snapshot,
    history: { ...emptyHistory(), past: past.slice(0, -1), future: [current, ...future] },
  };
}

export function redoHistory<Snapshot>(
  { past, future }: EditHistory<Snapshot>,
  current: Snapshot,
): Step<Snapshot> | null {
  if (future.length === 0) return null;
  return {
    restore: future[0] as Snapshot,
    history: { ...emptyHistory(), past: [...past, current], future: future.slice(1) },
  };
}

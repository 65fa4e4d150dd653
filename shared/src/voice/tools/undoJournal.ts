import type { Phrase } from '../../localization/phrase.ts';

export type UndoKind = 'workout' | 'tray' | 'diary' | 'water' | 'goal' | 'weight';

export interface UndoEntry {
  kind: UndoKind;
  /** What was done. */
  label: Phrase;
  /** Takes it back. False when there was nothing left to take back. */
  undo: () => Promise<boolean>;
  /** The weigh-in that was logged, for a correction right after it. */
  weighIn?: { id: string; kilograms: number };
}

export const UNDO_DEPTH = 1000;

/** What the assistant has changed, the newest last. It never undoes anything itself. */
export function createUndoJournal(depth = UNDO_DEPTH) {
  let entries: UndoEntry[] = [];
  return {
    push(entry: UndoEntry) {
      entries = [...entries, entry].slice(-depth);
    },
    newest: (): UndoEntry | undefined => entries.at(-1),
    pop: (): UndoEntry | null => entries.pop() ?? null,
    /** Forgets what can't be taken back any more, such as the lines of a tray that was logged. */
    discard(kind: UndoKind) {
      entries = entries.filter((entry) => entry.kind !== kind);
    },
    clear() {
      entries = [];
    },
    get size() {
      return entries.length;
    },
  };
}

export type UndoJournal = ReturnType<typeof createUndoJournal>;

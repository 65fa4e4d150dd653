/*
 * Holds the rules for what the ledger shows, as pure functions without state. They pick the rows
 * from the history and the entries being taken back, cut an entry's text, and turn a kind or the
 * session's state into a name that the views map to colours and words.
 */
import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import { splitReceipt as cutReceipt } from '../stage/lines';
import type { VoiceDemoReceipt, VoiceDemoState } from '../stage/VoiceDemoState';

const LEDGER_MAX_ROWS = 3;

/** The newest first. Entries that leave are still among them. */
export function ledgerRows(
  history: readonly VoiceDemoReceipt[],
  voided: ReadonlySet<number>,
  leaving: readonly VoiceDemoReceipt[],
): VoiceDemoReceipt[] {
  const isLeaving = (id: number) => leaving.some((entry) => entry.id === id);
  // A voided entry stays as long as it is leaving, so that its row can be struck through first.
  const kept = history.filter(({ id }) => !voided.has(id) || isLeaving(id));
  // Adds those that the history no longer has. An entry in both lists comes once.
  const gone = leaving.filter(({ id }) => !kept.some((entry) => entry.id === id));
  // A higher id counts as newer. With ids 1 to 4, of which 3 is leaving, the rows are 4, 3 and 2,
  // and 1 moves in once 3 has gone.
  return [...kept, ...gone].toSorted((a, b) => b.id - a.id).slice(0, LEDGER_MAX_ROWS);
}

/** An entry's title, and its value with a capital letter. */
export function splitEntry(text: string): { title: string; value?: string } {
  const { label, value } = cutReceipt(text);
  return label ? { title: label, value: value.charAt(0).toUpperCase() + value.slice(1) } : { title: text };
}

export function entryTone(kind: ReceiptKind): 'logged' | 'amber' | 'neutral' {
  switch (kind) {
    case 'set':
    case 'food':
    case 'water':
    case 'goal':
    case 'weight':
      return 'logged';
    case 'undo':
    case 'queued':
      return 'amber';
    case 'edit':
    case 'add':
    case 'remove':
    case 'timer':
    case 'navigate':
    case 'workout':
      return 'neutral';
  }
}

export type LiveMode = 'error' | 'user' | 'undo' | 'reply' | 'notice' | 'hint' | 'status';

/** What the live line shows: the first that there is. */
export function liveModeFor(
  { status, caption, captionKind, hint }: VoiceDemoState,
  hasUndoNotice: boolean,
): LiveMode {
  if (status === 'error') return 'error';
  // The kind of a caption counts only while there is a caption.
  const said = caption === null ? null : captionKind;
  if (said === 'user') return 'user';
  if (hasUndoNotice) return 'undo';
  if (said === 'assistant') return 'reply';
  // Any other kind of caption is a mode by its own name.
  if (said) return said;
  return hint ? 'hint' : 'status';
}

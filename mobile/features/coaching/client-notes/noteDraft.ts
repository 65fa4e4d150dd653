import type { ClientNote, ClientNoteContent } from '@corvanta/shared/src/coaching/client/ClientNote';
import { isSameNote } from '@corvanta/shared/src/coaching/client/clientNotes';

/** Why a draft can't be saved as it stands: the note has changed, was archived, or is gone. */
export type NoteProblem = 'conflict' | 'archived' | 'missing';

/** The one note about a client that is being written. */
export interface NoteDraft extends ClientNoteContent {
  /** A new note's own from the beginning, so that it is saved once. */
  noteId: string;
  /** Null until it is known to be saved. */
  version: number | null;
  /** What the draft began with. */
  base: ClientNoteContent;
  /** What was sent without an answer. It is sent again as it was. */
  unconfirmed: ClientNoteContent | null;
  problem: NoteProblem | null;
}

export const contentOf = ({ noteDate, title, body, isPinned }: ClientNoteContent): ClientNoteContent => ({
  noteDate,
  title: title?.trim() || null,
  body,
  isPinned,
});

export function newNoteDraft(noteId: string, noteDate: string): NoteDraft {
  const base = { noteDate, title: null, body: '', isPinned: false };
  return { ...base, noteId, version: null, base, unconfirmed: null, problem: null };
}

export function draftOfNote(note: ClientNote): NoteDraft {
  const base = contentOf(note);
  return { ...base, noteId: note.id, version: note.version, base, unconfirmed: null, problem: null };
}

export const isDraftChanged = (draft: NoteDraft) =>
  draft.unconfirmed !== null || !isSameNote(draft, draft.base);

/** What is left to save once the server has a note: everything that was written since it was sent. */
export const restAfterSave = (
  draft: NoteDraft,
  sent: ClientNoteContent,
  saved: ClientNote,
): NoteDraft | null =>
  isSameNote(draft, sent) ? null : { ...draftOfNote(saved), ...contentOf(draft), body: draft.body };

/**
 * A note that was pinned in the list has a new version, and the draft of its text goes on from there. A draft of an
 * older version doesn't: somebody has changed the text since.
 */
export const afterPin = (draft: NoteDraft, before: ClientNote, saved: ClientNote): NoteDraft =>
  draft.noteId === saved.id && draft.version === before.version
    ? {
        ...draft,
        version: saved.version,
        isPinned: saved.isPinned,
        base: { ...draft.base, isPinned: saved.isPinned },
      }
    : draft;

export type Reloaded =
  | { outcome: 'saved' | 'savedAndArchived'; draft: null }
  | { outcome: 'savedEarlier' | 'notSaved' | 'loaded' | 'archived' | 'missing'; draft: NoteDraft };

/** What a look at the server's copy makes of a draft. */
export function reloadedDraft(draft: NoteDraft, note: ClientNote | null): Reloaded {
  const isNew = draft.version === null;
  if (!note) {
    return isNew
      ? { outcome: 'notSaved', draft: { ...draft, unconfirmed: null, problem: null } }
      : { outcome: 'missing', draft: { ...draft, problem: 'missing' } };
  }
  const isSame = isNew && isSameNote(draft, note);
  if (note.archivedAt) {
    return isSame
      ? { outcome: 'savedAndArchived', draft: null }
      : { outcome: 'archived', draft: { ...draft, unconfirmed: null, problem: 'archived' } };
  }
  if (!isNew) return { outcome: 'loaded', draft: draftOfNote(note) };
  return isSame
    ? { outcome: 'saved', draft: null }
    : { outcome: 'savedEarlier', draft: { ...draftOfNote(note), ...contentOf(draft), body: draft.body } };
}

/*
 * Checks the pure draft functions with plain objects, without rendering or a server. The cases
 * share one saved note at version 3 and one never-confirmed draft with the same content, and each
 * varies a single thing: text typed later, a pin, or the copy the server returns.
 */
import type { ClientNote } from '@corvanta/shared/src/coaching/client/ClientNote';
import { expect, test } from 'vitest';
import {
  afterPin,
  draftOfNote,
  isDraftChanged,
  newNoteDraft,
  reloadedDraft,
  restAfterSave,
} from './noteDraft';

const saved: ClientNote = {
  id: 'one',
  noteDate: '2026-05-20',
  title: null,
  body: 'First words',
  isPinned: false,
  version: 3,
};
/**
 * Same content as the saved note but with version null, which is what makes the functions treat it
 * as a new note.
 */
const draft = { ...newNoteDraft('one', '2026-05-20'), body: 'First words' };

// Equal content leaves nothing to save, hence null. The longer text comes back on version 3 with
// the saved note as its base, so the next save is an update.
test('what was written while a note was being saved stays, as a change of the saved note', () => {
  expect(restAfterSave(draft, draft, saved)).toBe(null);
  const longer = { ...draft, body: 'First words, and more ' };
  const rest = restAfterSave(longer, draft, saved);
  expect(rest).toMatchObject({ version: 3, body: 'First words, and more ', unconfirmed: null });
  expect(rest && isDraftChanged(rest)).toBe(true);
});

// The edit began at version 3. A pin from 3 to 4 carries it to 4, but a pin from 5 to 6 leaves it
// at 3, so saving it still runs into the other person's change.
test('a pin in the list leaves unsaved text savable, and hides no change of somebody else', () => {
  const edit = { ...draftOfNote(saved), body: 'Mine' };
  const pinned = { ...saved, isPinned: true, version: 4 };
  expect(afterPin(edit, saved, pinned)).toMatchObject({ version: 4, body: 'Mine', isPinned: true });
  const newer = { ...saved, version: 5, body: 'Theirs' };
  expect(afterPin(edit, newer, { ...newer, isPinned: true, version: 6 }).version).toBe(3);
});

// For a new draft the outcome depends on whether the server's text equals the draft. An edit takes
// over the server's text, unless that note is archived or gone; then the coach's own words stay,
// with a problem set.
test('the server’s copy settles a draft whose save nobody has confirmed', () => {
  const other = { ...draft, body: 'Newer words', unconfirmed: draft };
  const archived = { ...saved, archivedAt: '2026-05-20T10:00:00Z' };
  expect(reloadedDraft(draft, saved)).toEqual({ outcome: 'saved', draft: null });
  expect(reloadedDraft(draft, archived).outcome).toBe('savedAndArchived');
  expect(reloadedDraft(other, saved)).toMatchObject({
    outcome: 'savedEarlier',
    draft: { body: 'Newer words', version: 3, unconfirmed: null },
  });
  expect(reloadedDraft(other, null)).toMatchObject({
    outcome: 'notSaved',
    draft: { noteId: 'one', body: 'Newer words', unconfirmed: null },
  });
  const edit = { ...draftOfNote(saved), body: 'Mine' };
  expect(reloadedDraft(edit, { ...saved, version: 4, body: 'Theirs' }).draft).toMatchObject({
    body: 'Theirs',
    version: 4,
  });
  expect(reloadedDraft(edit, archived).draft).toMatchObject({ problem: 'archived', body: 'Mine' });
  expect(reloadedDraft(edit, null).draft).toMatchObject({ problem: 'missing', body: 'Mine' });
});

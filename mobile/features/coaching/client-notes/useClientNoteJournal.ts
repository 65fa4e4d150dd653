/*
 * Keeps the list of a client's notes and the single draft being written, and joins both to the
 * server. The draft is stored per client through useDraft, so it can be picked up again later,
 * while paging, messages and the open state are plain component state. A new note is marked
 * unconfirmed before it is sent, and that mark is lifted only by an answer: a save, a refusal, or
 * a reload that looks at the server's copy. Updates carry the version they were based on, and a
 * 409 tells that the note has moved on. Save, reload and changeRow share one submit guard, and
 * successful changes end by refreshing the list.
 */
import { archiveCoachingClientNote } from '@corvanta/shared/src/api/client/archiveCoachingClientNote.generated';
import { createCoachingClientNote } from '@corvanta/shared/src/api/client/createCoachingClientNote.generated';
import { getCoachingClientNote } from '@corvanta/shared/src/api/client/getCoachingClientNote.generated';
import { updateCoachingClientNote } from '@corvanta/shared/src/api/client/updateCoachingClientNote.generated';
import type { ClientNote } from '@corvanta/shared/src/coaching/client/ClientNote';
import { CLIENT_NOTE_LIMITS, clientNoteProblem } from '@corvanta/shared/src/coaching/client/clientNotes';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { useDraft } from '#/components/draft/useDraft';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { isTransientFailure } from '#/lib/client/authFailures';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useForgetClientNotes, useGetCoachingClientNotes } from '../data/clientReads';
import { coachingHeaders, useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useExistingPage } from '../data/useExistingPage';
import {
  afterPin,
  contentOf,
  draftOfNote,
  isDraftChanged,
  newNoteDraft,
  type NoteDraft,
  type Reloaded,
  reloadedDraft,
  restAfterSave,
} from './noteDraft';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Shown with the editor: what went wrong, or what else there is to know. */
export interface NoteMessage {
  kind: 'error' | 'info';
  text: string;
}

/**
 * Only these two outcomes need words in the editor. The archived and missing outcomes show through
 * draft.problem, and the two saved ones are announced elsewhere in reload.
 */
const RELOADED: Partial<Record<Reloaded['outcome'], Phrase>> = {
  savedEarlier: phrase(
    'An earlier save of this note went through. Your newer text is still here. Save to update the note.',
  ),
  notSaved: phrase('No saved copy was found. Your draft is still here.'),
};

const NO_NOTE = { draft: null as NoteDraft | null };

/** A coach's notes about one client, with the one that is being written. */
export function useClientNoteJournal(clientId: string) {
  const { t } = useLocalization();
  const { headers } = coachingHeaders(useCoachingAccountId());
  const { fields, change } = useDraft(`client:${clientId}:note`, NO_NOTE, { isQuiet: true });
  const { draft } = fields;
  // Accepts a value or an updater. Code that runs after an await should use the updater, which
  // gets the draft as it is then and not the one captured at render, so text typed in the meantime
  // survives.
  const setDraft = (next: NoteDraft | null | ((current: NoteDraft | null) => NoteDraft | null)) =>
    change((now) => ({ draft: next instanceof Function ? next(now.draft) : next }));
  const [paging, setPaging] = useState({ archived: false, page: 1 });
  const notes = useGetCoachingClientNotes(clientId, paging);
  const total = notes.data?.data.total;
  // Undefined means the total isn't known yet, which differs from 0 pages for an empty list. A
  // total one above the page size gives 2.
  const pages = total === undefined ? undefined : Math.ceil(total / CLIENT_NOTE_LIMITS.pageSize);
  const goToPage = (page: number) => setPaging(({ archived }) => ({ archived, page: Math.max(1, page) }));
  useExistingPage({
    page: paging.page,
    pages,
    forget: () => notes.mutate(undefined, { revalidate: false }),
    onPage: goToPage,
  });
  const [isOpen, setOpen] = useState(false);
  const [message, setMessage] = useState<NoteMessage | null>(null);
  // The editor sheet shows message; notice is for what concerns the list or another note, such as
  // a draft to finish first. Opening the editor clears both.
  const [notice, setNotice] = useState<string | null>(null);
  const { guard, isBusy } = useSubmitGuard();

  const fail = (text: string) => {
    haptics.error();
    setMessage({ kind: 'error', text });
  };
  const wordsOf = (failure: unknown) =>
    coachingErrorMessage(failure, t('Couldn’t save the note. Try again.'));
  const forgetPages = useForgetClientNotes(clientId);
  /** The archive and the other pages were read before the change. */
  const refresh = async () => {
    await forgetPages(paging);
    // A failed refetch is reported and not thrown. Save awaits this inside its try block, so a
    // rejection here would show a note that was saved as a failed save.
    await notes.mutate().catch(reportUnexpected);
  };
  const edit = (next: NoteDraft) => {
    setDraft(next);
    setMessage(null);
    setNotice(null);
    setOpen(true);
  };
  const confirm = (text: string) => {
    haptics.success();
    toast.success(text);
    setOpen(false);
    return refresh();
  };

  const askToFinish = (unfinished: NoteDraft) => {
    haptics.warning();
    // Falls back from the title to the first 40 characters of the trimmed body, then to a general
    // name. A null title with the body “Sleeps badly” gives “Sleeps badly”.
    const title = unfinished.title?.trim() || unfinished.body.trim().slice(0, 40) || t('New note');
    setNotice(t('“{title}” isn’t saved yet. Finish it first.', { title }));
  };

  // There is room for one draft per client, so unfinished text is taken up again, even if it
  // belongs to an existing note, and is not overwritten by an empty one.
  const openNew = () =>
    edit(draft && isDraftChanged(draft) ? draft : newNoteDraft(createUuidV4(), todayIso()));

  // Archived notes don't open. Unfinished text of another note blocks the opening, while
  // unfinished text of this same note is resumed in place of the list's copy.
  const openEdit = (note: ClientNote) => {
    if (note.archivedAt) return;
    const unfinished = draft && isDraftChanged(draft) ? draft : null;
    if (unfinished && unfinished.noteId !== note.id) {
      askToFinish(unfinished);
      return;
    }
    edit(unfinished ?? draftOfNote(note));
  };

  const close = () => {
    setOpen(false);
    // An untouched draft is dropped so that the next opening starts afresh. During a request it
    // stays, because the answer is still to be applied to it.
    if (draft && !isDraftChanged(draft) && !isBusy) setDraft(null);
  };

  const save = () =>
    guard(async () => {
      if (!draft || draft.problem || !isDraftChanged(draft)) return;
      // An unconfirmed draft is sent as it went out before, and that content has passed this check
      // already. What was typed since is checked when its own save comes.
      const wrong = draft.unconfirmed ? null : clientNoteProblem(draft);
      if (wrong) {
        fail(t(wrong));
        return;
      }
      const { noteId, version } = draft;
      const isNew = version === null;
      // A repeated create sends the same noteId with the same content. Say “First words” got no
      // answer and the draft now reads “First words, and more”: the first text goes out again, and
      // restAfterSave then leaves the longer one as an update of the saved note.
      const sent = (isNew && draft.unconfirmed) || contentOf(draft);
      setMessage(null);
      // It outlives the app, should that be closed before the answer comes.
      if (isNew) setDraft({ ...draft, unconfirmed: sent });
      // By the time the answer comes the draft may have been discarded or copied to a new note
      // with another id. Such a draft must not be touched by this result.
      const ofThisNote = (change: (current: NoteDraft) => NoteDraft | null) =>
        setDraft((current) => (current?.noteId === noteId ? change(current) : current));
      try {
        const { data: saved } = isNew
          ? await createCoachingClientNote(clientId, { noteId, ...sent }, headers)
          : await updateCoachingClientNote(clientId, noteId, { expectedVersion: version, ...sent }, headers);
        let rest: NoteDraft | null = null;
        // The updater also fills rest, which is read just below, so change has to run it before
        // returning. Were it deferred, rest would still be null and the sheet would close as if
        // nothing were left to save.
        ofThisNote((current) => (rest = restAfterSave(current, sent, saved)));
        if (isNew) setPaging({ archived: false, page: 1 });
        if (rest) {
          setMessage({ kind: 'info', text: t('Saved. What you wrote since then is still to be saved.') });
          await refresh();
        } else await confirm(isNew ? t('Note saved') : t('Changes saved'));
      } catch (failure) {
        const status = getFailureStatus(failure);
        // For an edit, a 409 becomes a problem on the draft, which disables Save and brings up the
        // choices in the sheet. The text itself stays.
        if (status === 409 && !isNew) ofThisNote((current) => ({ ...current, problem: 'conflict' }));
        else if (status === 409) {
          fail(t('A different version of this note is already saved. Reload your notes to see it.'));
        } else if (isNew && (status === undefined || isTransientFailure(failure))) {
          // Without an answer nobody knows whether the note was created, so unconfirmed stays set
          // and the next save repeats the same content.
          setMessage({
            kind: 'info',
            text: t('No answer yet. The note is kept on this device: save it again when you are online.'),
          });
        } else {
          // A refusal ends the repeating, so that a corrected text is sent.
          if (isNew) ofThisNote((current) => ({ ...current, unconfirmed: null }));
          fail(wordsOf(failure));
        }
      }
    });

  const reload = () =>
    guard(async () => {
      if (!draft) return;
      setMessage(null);
      try {
        const { outcome, draft: next } = reloadedDraft(
          draft,
          await findClientNote(clientId, draft.noteId, headers),
        );
        setDraft(next);
        const text = RELOADED[outcome];
        if (text) setMessage({ kind: 'info', text: t(text) });
        // The draft is null here, and confirm closes the sheet and refreshes the list itself, so
        // the return avoids a second refresh.
        if (outcome === 'saved') {
          setPaging({ archived: false, page: 1 });
          await confirm(t('Note saved'));
          return;
        }
        if (outcome === 'savedAndArchived') {
          setOpen(false);
          setNotice(t('That note was saved and has since been archived. Show archived notes to restore it.'));
        }
        await refresh();
      } catch (failure) {
        fail(wordsOf(failure));
      }
    });

  const changeRow = (note: ClientNote, kind: 'pin' | 'archive') =>
    guard(async () => {
      // The archive kind works as a toggle: a note that is already archived gets restored.
      const isArchiving = kind === 'archive' && !note.archivedAt;
      // Its text could not be saved any more.
      if (isArchiving && draft?.noteId === note.id && isDraftChanged(draft)) {
        askToFinish(draft);
        return;
      }
      setNotice(null);
      const expectedVersion = note.version;
      try {
        if (kind === 'pin') {
          // The update takes the whole content, so the note's other fields are sent along
          // unchanged with the flipped pin.
          const content = { ...contentOf(note), isPinned: !note.isPinned };
          const body = { expectedVersion, ...content };
          const { data: saved } = await updateCoachingClientNote(clientId, note.id, body, headers);
          // Pinning raises the note's version. Without this step an open draft at version 3 would
          // be saved against 3 while the server is at 4, and be refused as a conflict with the
          // coach's own pin.
          setDraft((current) => current && afterPin(current, note, saved));
          toast.success(note.isPinned ? t('Note unpinned') : t('Note pinned'));
        } else {
          const body = { expectedVersion, archived: isArchiving };
          await archiveCoachingClientNote(clientId, note.id, body, headers);
          toast.success(isArchiving ? t('Note archived') : t('Note restored'));
        }
        haptics.success();
      } catch (failure) {
        setNotice(
          getFailureStatus(failure) === 409
            ? t('This note changed somewhere else. The list is being brought up to date, then try again.')
            : wordsOf(failure),
        );
      }
      // Runs after a failure too: the 409 notice promises a fresh list, and a second try needs the
      // note's current version.
      await refresh();
    });

  return {
    notes,
    paging,
    showArchived: (archived: boolean) => setPaging({ archived, page: 1 }),
    goToPage,
    hasOlder: pages !== undefined && paging.page < pages,
    draft,
    hasUnfinished: draft !== null && isDraftChanged(draft),
    isOpen,
    isBusy,
    message,
    notice,
    openNew,
    openEdit,
    close,
    save,
    reload,
    changeRow,
    // Takes a partial draft and merges it into the current one; with no draft it stays null. A
    // message about the earlier text is cleared as soon as something is edited.
    change: (changes: Partial<NoteDraft>) => {
      setDraft((current) => current && { ...current, ...changes });
      setMessage(null);
    },
    discard: () => {
      setDraft(null);
      setOpen(false);
    },
    /** Nothing is lost when the note that was edited has changed or gone. */
    keepAsNew: () => {
      if (!draft) return;
      // The new id and null version make the next save a create, and the empty base makes the
      // copied text count as unsaved. The old note on the server is left as it is.
      const fresh = newNoteDraft(createUuidV4(), draft.noteDate);
      edit({ ...fresh, ...contentOf(draft), body: draft.body });
    },
  };
}

/** Null where there is none. When coaching has ended nobody can tell, and that is a failure. */
async function findClientNote(
  clientId: string,
  noteId: string,
  headers: Record<string, string>,
): Promise<ClientNote | null> {
  try {
    return (await getCoachingClientNote(clientId, noteId, headers)).data;
  } catch (failure) {
    // Null leads reloadedDraft to “not saved” or “missing”. A 404 because the client is no longer
    // the coach's says nothing about the note, so it is thrown on and the draft stays as it was.
    if (getFailureStatus(failure) === 404 && refusalCode(failure) !== 'not_your_client') return null;
    throw failure;
  }
}

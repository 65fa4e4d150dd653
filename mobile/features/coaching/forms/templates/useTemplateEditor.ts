import { createCoachingFormTemplate } from '@corvanta/shared/src/api/client/createCoachingFormTemplate.generated';
import { getCoachingFormTemplate } from '@corvanta/shared/src/api/client/getCoachingFormTemplate.generated';
import { updateCoachingFormTemplate } from '@corvanta/shared/src/api/client/updateCoachingFormTemplate.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import type {
  CoachingFormBlock,
  CoachingFormContent,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import type { CoachingFormKind } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formTemplateProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { useCallback, useEffect, useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { isTransientFailure } from '#/lib/client/authFailures';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { coachDrafts, keepCoachDraft } from '../../drafts/coachDrafts';
import { coachingFormHeaders } from '../formReads';
import {
  addBlock,
  contentOf,
  draftOfTemplate,
  EMPTY_FORM,
  isSameForm,
  moveBlock,
  readTemplateDraft,
  type TemplateDraft,
  withKind,
  withOption,
} from './templateDraft';

/** What the sheet was opened with. */
export interface OpenedTemplate {
  draft: TemplateDraft;
  /** As the server last had it. Null before the first save. */
  saved: CoachingFormTemplate | null;
}

export const NEW_DRAFT = 'form-template:new';
const draftKey = ({ id }: CoachingFormTemplate) => `form-template:${id}`;

const readKept = (key: string) => readTemplateDraft(coachDrafts.getSnapshot()[key]);

/** A new questionnaire, unless one was begun and never saved. */
export const openNewTemplate = (content = EMPTY_FORM): OpenedTemplate => ({
  draft: { formId: createUuidV4(), content, version: null, unconfirmed: null },
  saved: null,
});

export const openTemplate = (saved: CoachingFormTemplate): OpenedTemplate => ({
  draft: draftOfTemplate(saved),
  saved,
});

interface EditorProps {
  opened: OpenedTemplate;
  accountId: string;
  /** False while the sheet only slides away. */
  isLive: boolean;
  onDirty: (isDirty: boolean) => void;
  /** The server has it, and what was written since is still open. */
  onKnown: (opened: OpenedTemplate) => void;
  onSaved: (template: CoachingFormTemplate) => void;
}

/** Writes one questionnaire. A save whose answer got lost is repeated as it was, and then the rest is saved. */
export function useTemplateEditor({ opened, accountId, isLive, onDirty, onKnown, onSaved }: EditorProps) {
  const { t } = useLocalization();
  const [saved, setSaved] = useState(opened.saved);
  // A closed sheet forgets what was typed, the device doesn't.
  const [draft, setDraft] = useState(
    () => readKept(opened.saved ? draftKey(opened.saved) : NEW_DRAFT) ?? opened.draft,
  );
  const [error, setError] = useState<string | null>(null);
  // What was sent without an answer may itself be the newer one: only the server can tell.
  const [conflict, setConflict] = useState(
    () => saved !== null && draft.version !== saved.version && draft.unconfirmed === null,
  );
  const { guard, isBusy } = useSubmitGuard();
  const { formId, content, version, unconfirmed } = draft;
  const isDirty = unconfirmed !== null || !isSameForm(content, saved ?? EMPTY_FORM);

  useEffect(() => {
    if (!isLive) return;
    onDirty(isDirty);
    void keepCoachDraft(saved ? draftKey(saved) : NEW_DRAFT, isDirty ? draft : null);
  }, [draft, isDirty, isLive, onDirty, saved]);

  const change = useCallback((edit: (current: CoachingFormContent) => Partial<CoachingFormContent>) => {
    setError(null);
    setDraft((current) => ({ ...current, content: { ...current.content, ...edit(current.content) } }));
  }, []);
  const changeBlock = useCallback(
    (id: string, edit: (block: CoachingFormBlock) => CoachingFormBlock) =>
      change(({ blocks }) => ({ blocks: blocks.map((block) => (block.id === id ? edit(block) : block)) })),
    [change],
  );

  const fail = (text: string) => {
    haptics.error();
    setError(text);
  };
  const wordsOf = (failure: unknown) =>
    coachingErrorMessage(failure, t('Couldn’t save the form. It is kept on this device.'));

  const send = async (sent: CoachingFormContent, expectedVersion: number | null) => {
    const body = { formId, expectedVersion, ...sent };
    const headers = coachingFormHeaders(accountId);
    const { data } =
      saved || expectedVersion !== null
        ? await updateCoachingFormTemplate(formId, body, headers)
        : await createCoachingFormTemplate(body, headers);
    return data;
  };

  const adopt = (template: CoachingFormTemplate) => {
    // A new one is kept under its own name from now on.
    if (!saved) void keepCoachDraft(NEW_DRAFT, null);
    setSaved(template);
    onKnown({ draft, saved: template });
    setDraft((current) => ({ ...current, version: template.version, unconfirmed: null }));
    setConflict(false);
  };
  const finish = (template: CoachingFormTemplate) => {
    if (!saved) void keepCoachDraft(NEW_DRAFT, null);
    void keepCoachDraft(draftKey(template), null);
    onSaved(template);
  };

  const save = () =>
    guard(async () => {
      const wanted = contentOf(content);
      let known = saved;
      let sent = unconfirmed ?? wanted;
      setError(null);
      try {
        if (unconfirmed) {
          known = await send(sent, version);
          adopt(known);
        }
        if (!known || !isSameForm(known, wanted)) {
          const problem = formTemplateProblem(content.name, content.blocks, content.description);
          if (problem) {
            fail(t(problem));
            return;
          }
          sent = wanted;
          known = await send(sent, unconfirmed && known ? known.version : version);
        }
        finish(known);
      } catch (failure) {
        const isUnconfirmed = getFailureStatus(failure) === undefined || isTransientFailure(failure);
        if (refusalCode(failure) === 'form_changed') setConflict(true);
        // What the server has refused isn't there, and is not sent again.
        setDraft((current) => ({ ...current, unconfirmed: isUnconfirmed ? sent : null }));
        fail(wordsOf(failure));
      }
    });

  /** Reads what the server has. What the coach has written only gives way when they say so. */
  const reload = (isReplacing: boolean) =>
    guard(async () => {
      setError(null);
      try {
        const { data } = await getCoachingFormTemplate(formId, coachingFormHeaders(accountId));
        adopt(data);
        if (isReplacing) setDraft(draftOfTemplate(data));
        else if (isSameForm(data, content)) finish(data);
      } catch (failure) {
        if (saved || getFailureStatus(failure) !== 404) {
          fail(wordsOf(failure));
          return;
        }
        setDraft((current) => ({ ...current, unconfirmed: null }));
        setConflict(false);
        setError(t('That save did not go through. Your form is still here.'));
      }
    });

  return {
    content,
    isNew: saved === null,
    isDirty,
    isBusy,
    error,
    conflict,
    isUnconfirmed: unconfirmed !== null,
    save,
    reload,
    change,
    changeBlock,
    /** Gives the new question's id. */
    addBlock: (kind: CoachingFormKind) => {
      const next = addBlock(content.blocks, kind, createUuidV4);
      change(() => ({ blocks: next }));
      return next.at(-1)?.id ?? null;
    },
    discard: () => {
      void keepCoachDraft(saved ? draftKey(saved) : NEW_DRAFT, null);
    },
  };
}

/** The changes of one question that need new ids. */
export const blockEdits = {
  kind: (kind: CoachingFormKind) => (block: CoachingFormBlock) => withKind(block, kind, createUuidV4),
  option: (block: CoachingFormBlock) => withOption(block, createUuidV4),
  move: (id: string, by: -1 | 1) => (form: CoachingFormContent) => ({
    blocks: moveBlock(form.blocks, id, by),
  }),
};

import type {
  CoachingFormAnswer,
  CoachingFormAssignment,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { updateCoachingClientFormAnswers } from '@corvanta/shared/src/api/client/updateCoachingClientFormAnswers.generated';
import { updateMyCoachingFormAnswers } from '@corvanta/shared/src/api/client/updateMyCoachingFormAnswers.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import {
  type FormAnswerChange,
  formAnswersForSave,
  patchFormAnswer,
} from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formAnswersProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { mergeFields } from '@corvanta/shared/src/utils/mergeFields';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { useCallback, useEffect, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { coachDrafts, keepCoachDraft } from '../drafts/coachDrafts';
import {
  coachingFormHeaders,
  type FormViewer,
  readFormAssignment,
  useRefreshCoachingForms,
} from './formReads';
import type { FormSessionState } from './useFormSession';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What was typed, and the saved answers that it builds on. */
interface Draft {
  version: number;
  answers: CoachingFormAnswer[];
  /** The saved answers as they were then. Older drafts don't know them. */
  base?: readonly CoachingFormAnswer[];
}

const byBlock = (answers: readonly CoachingFormAnswer[]) =>
  Object.fromEntries(answers.map((answer) => [answer.blockId, answer]));

const draftKey = (assignmentId: string) => `form:${assignmentId}`;

export const hasAnswersDraft = (drafts: Readonly<Record<string, unknown>>, assignmentId: string) =>
  draftKey(assignmentId) in drafts;

function readDraft(assignmentId: string): Draft | null {
  const stored = coachDrafts.getSnapshot()[draftKey(assignmentId)];
  return isRecord(stored) && typeof stored.version === 'number' && Array.isArray(stored.answers)
    ? (stored as unknown as Draft)
    : null;
}

interface AnswersProps {
  form: CoachingFormAssignment;
  /** False while the sheet only slides away. */
  isLive: boolean;
  accountId: string;
  viewer: FormViewer;
  session: FormSessionState<CoachingFormAssignment>;
}

/** The answers that are being written. Those that aren't saved outlive a closed sheet and a closed app. */
export function useAnswers({ form, isLive, accountId, viewer, session }: AnswersProps) {
  const { t } = useLocalization();
  const { id, blocks, status } = form;
  const [{ version, answers, base }, setDraft] = useState<Draft>(
    () => readDraft(id) ?? { version: form.version, answers: form.answers, base: form.answers },
  );
  const [problem, setProblem] = useState<string | null>(null);
  const { guard, isBusy } = useSubmitGuard();
  const refresh = useRefreshCoachingForms(accountId);

  const toSent = (given: readonly CoachingFormAnswer[]) => JSON.stringify(formAnswersForSave(blocks, given));
  const isDirty = toSent(answers) !== toSent(form.answers);
  const { setDirty } = session;
  useEffect(() => {
    if (!isLive) return;
    setDirty(isDirty);
    void keepCoachDraft(draftKey(id), isDirty ? { version, answers, base } : null);
  }, [answers, base, id, isDirty, isLive, setDirty, version]);

  const change = useCallback((one: FormAnswerChange) => {
    setProblem(null);
    setDraft((current) => ({ ...current, answers: patchFormAnswer(current.answers, one) }));
  }, []);

  const fail = (text: string) => {
    haptics.error();
    setProblem(text);
  };

  /** What has been sent stays sent: its changes go to the other side at once. */
  const save = (isSubmitting: boolean) =>
    guard(async () => {
      const submit = isSubmitting || status === 'SUBMITTED';
      const wrong = formAnswersProblem(blocks, answers, submit);
      if (wrong) {
        fail(t(wrong));
        return;
      }
      setProblem(null);
      const sent = formAnswersForSave(blocks, answers);
      const body = { answers: sent, submit, expectedVersion: version };
      try {
        const headers = coachingFormHeaders(accountId);
        if (viewer.role === 'coach') {
          await updateCoachingClientFormAnswers(viewer.clientId, id, body, headers);
        } else await updateMyCoachingFormAnswers(id, body, headers);
        haptics.success();
        toast.success(submit && viewer.role === 'client' ? t('Sent to your coach') : t('Answers saved'));
        void keepCoachDraft(draftKey(id), null);
        void refresh().catch(reportUnexpected);
        session.end();
      } catch (failure) {
        if (refusalCode(failure) === 'form_changed' || refusalCode(failure) === 'form_closed') {
          // Whoever else has written here is shown before anything is saved over it.
          await readFormAssignment(accountId, viewer, id).then(session.keep, () => {});
        }
        fail(coachingErrorMessage(failure, t('Couldn’t save the answers. They are kept on this device.')));
      }
    });

  return {
    answers,
    isDirty,
    /** Somebody else has saved answers since these were begun. */
    hasConflict: isDirty && version !== form.version,
    problem,
    isBusy,
    change,
    save,
    keepMine: () => {
      setProblem(null);
      // What the other side has answered meanwhile stays, unless the same question was changed here.
      const merged = mergeFields(base && byBlock(base), byBlock(form.answers), byBlock(answers));
      setDraft({ version: form.version, answers: Object.values(merged), base: form.answers });
    },
    loadSaved: () => {
      setProblem(null);
      setDraft({ version: form.version, answers: form.answers, base: form.answers });
    },
  };
}

import type { CoachingGoalForm } from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { mergeChanges } from '@corvanta/shared/src/utils/mergeFields';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** A goal that isn't saved yet. */
export interface GoalDraft {
  /** A new goal's own from the beginning: however often it is sent, there is one. */
  goalId: string;
  /** What the changes were made to. Null for a draft of an older version, which is taken whole. */
  base: CoachingGoalForm | null;
  form: CoachingGoalForm;
  /** It may be on the server in the words of an earlier try. */
  wasSent: boolean;
}

const TEXTS = ['name', 'metric', 'cadence', 'startDate', 'measurementType', 'unit'];
const isForm = (stored: unknown): stored is CoachingGoalForm =>
  isRecord(stored) &&
  TEXTS.every((name) => typeof stored[name] === 'string') &&
  Array.isArray(stored.practiceDays) &&
  Array.isArray(stored.emojis);

export const readGoalDraft = (stored: unknown): GoalDraft | null =>
  isRecord(stored) && typeof stored.goalId === 'string' && isForm(stored.form)
    ? {
        goalId: stored.goalId,
        base: isForm(stored.base) ? stored.base : null,
        form: stored.form,
        wasSent: stored.wasSent === true,
      }
    : null;

/** The draft on top of what is saved by now: only what the coach has changed wins. */
export function formOfDraft(draft: GoalDraft | null, saved: CoachingGoalForm): CoachingGoalForm {
  if (!draft) return saved;
  return draft.base ? mergeChanges(draft.base, saved, draft.form) : draft.form;
}

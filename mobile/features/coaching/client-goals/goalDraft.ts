import type { CoachingGoalForm } from '@corvanta/shared/src/coaching/coachingGoalForm';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** A goal that isn't saved yet. */
export interface GoalDraft {
  /** A new goal's own from the beginning: however often it is sent, there is one. */
  goalId: string;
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
    ? { goalId: stored.goalId, form: stored.form, wasSent: stored.wasSent === true }
    : null;

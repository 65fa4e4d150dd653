import type { CoachIntakeAnswers, CoachIntakeStepId } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { createSlot } from '#/lib/stores/createSlot';

interface CoachIntakeRequest {
  /** What the coach asks whoever joins them. */
  enabledSteps: readonly CoachIntakeStepId[];
  /** Takes the answers at the end of the questions. */
  save: (answers: CoachIntakeAnswers) => void;
}

/** Coaching fills it while a coach awaits a new person's answers. */
export const coachIntakeRequest = createSlot<{
  request: CoachIntakeRequest | null;
  /** Whether a coach asks isn't known yet. */
  isComing: boolean;
}>({ request: null, isComing: false });

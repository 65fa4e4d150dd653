import { COACH_INTAKE_STEP_IDS } from '@corvanta/shared/src/coaching/coachIntake';
import { coachIntakeRequest } from '#/features/onboarding/draft/coachIntakeRequest';
import { changeUserSettings } from '#/lib/session/userSettings';

/** Asks a new person among the first questions what a coach will want to know. Returns what ends it. */
export const askIntake = () =>
  coachIntakeRequest.fill({
    request: {
      enabledSteps: COACH_INTAKE_STEP_IDS,
      // The answers are the person's own: a coach reads them once they are accepted.
      save: (coachIntake) => void changeUserSettings({ coachIntake }),
    },
  });

import { signupInjuryLabels } from '@corvanta/shared/src/coaching/client/clientInjuries';
import { COACH_INTAKE_STEP_IDS } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { addCustomInjury, getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { coachIntakeRequest } from '#/features/onboarding/draft/coachIntakeRequest';
import { sessionState } from '#/lib/session/sessionState';
import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';
import { pendingCoachLink } from './pendingCoachLink';

/** Asks among the first questions what a coach will want to know. Returns what ends it. */
const askIntake = () =>
  coachIntakeRequest.fill({
    request: {
      enabledSteps: COACH_INTAKE_STEP_IDS,
      // The answers are the person's own: a coach reads them once they are accepted.
      save: (coachIntake) => {
        const known = getUserInjuryTracking({ injuryTracking: getUserSetting('injuryTracking') });
        const injuryTracking = signupInjuryLabels(coachIntake).reduce(addCustomInjury, known);
        void changeUserSettings({ coachIntake, injuryTracking });
      },
    },
  });

let end: (() => void) | null = null;

function look() {
  const hasBegun = sessionState.getSnapshot().authData?.userInfo.onboardingStatus === 'Completed';
  const isNew = pendingCoachLink.getSnapshot() !== null && !hasBegun;
  if (isNew) end ??= askIntake();
  else {
    end?.();
    end = null;
  }
}

// From here on it follows by itself who is new and has opened a coach's link.
pendingCoachLink.subscribe(look);
sessionState.subscribe(look);
look();

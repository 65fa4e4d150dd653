import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { intakeAnswersForSave } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { useEffect, useRef, useState } from 'react';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { requestNotificationPermissionOnlyAsync } from '#/lib/notifications/notificationPermission';
import { trackOnboardingStep } from '#/lib/reporting/productAnalytics';
import { coachIntakeRequest } from '../draft/coachIntakeRequest';
import {
  isOnboardingStepSkipped,
  nextVisibleStepIndex,
  ONBOARDING_STEPS,
  type OnboardingStepId,
} from '../draft/onboardingSteps';
import type { OnboardingAnswers, OnboardingProgress } from './createOnboardingAnswers';
import { finishOnboarding } from './finishOnboarding';
import { shownBody } from './shownBody';
import { useBackToQuestion } from './useBackToQuestion';

/** People see their choice for a moment before the next question comes. */
const MOVE_ON_MS = 380;

interface ProfileRules {
  /** Hears when somebody goes on without a name. */
  onNameMissing: () => void;
  /** The handle that is shown, typed or not. */
  handle: string;
}

/** What leads from question to question. */
export function useWayThroughQuestions(
  { draft, step, notifications }: OnboardingProgress,
  { change, goTo, setNotifications }: OnboardingAnswers,
  account: UserInfo | null,
  { onNameMissing, handle }: ProfileRules,
) {
  const [isMeetingZiv, setMeetingZiv] = useState(false);
  /** Somebody changes one answer of their summary. */
  const [isCorrecting, setCorrecting] = useState(false);
  const { request, isComing } = coachIntakeRequest.use();
  const { workoutLocation } = draft;
  const { colorTheme } = useMobileTheme();

  const isSkipped = (id: OnboardingStepId) =>
    isOnboardingStepSkipped(id, {
      coachIntake: request && {
        enabledSteps: request.enabledSteps,
        workoutLocation,
        answers: draft.coachIntake ?? {},
      },
      isAuthenticated: account !== null,
      rehearsal: false,
      notificationsGranted: notifications === 'granted',
    });
  const index = ONBOARDING_STEPS.indexOf(step);
  const stepBeside = (direction: 1 | -1) =>
    ONBOARDING_STEPS[nextVisibleStepIndex(ONBOARDING_STEPS, index, direction, isSkipped)];
  const before = isCorrecting ? 'summary' : stepBeside(-1);

  const leaveFor = (next: OnboardingStepId | undefined) => {
    setCorrecting(false);
    if (next) goTo(next);
  };
  const moveOn = () => leaveFor(isCorrecting ? 'summary' : stepBeside(1));
  const back = before && (() => leaveFor(before));
  useBackToQuestion(back ?? null);

  const proceed = async () => {
    if (step === 'profile' && draft.displayName.trim() === '') {
      onNameMissing();
      return;
    }
    if (step === 'summary') {
      if (!account) return;
      const intake =
        request && intakeAnswersForSave(draft.coachIntake ?? {}, { ...request, workoutLocation });
      if (intake) request.save(intake);
      await finishOnboarding(account, draft, colorTheme);
      return;
    }
    if (step === 'experience' && draft.experienceLevel !== 'Advanced' && !draft.claudeIntroSeen) {
      setMeetingZiv(true);
      return;
    }
    if (step === 'profile') change({ userName: handle });
    if (step === 'bodyProfile') change(shownBody(draft));
    if (step === 'notifications') {
      const answer = await requestNotificationPermissionOnlyAsync();
      setNotifications(answer);
      if (answer === 'granted') haptics.success();
    }
    moveOn();
  };

  const latest = useLatest({ moveOn, proceed });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), [step]);
  // A question that no longer concerns the person, such as the one about the account, is passed over.
  const isPassed = isSkipped(step) && !isComing;
  useEffect(() => {
    if (isPassed) latest.current.moveOn();
  }, [isPassed, latest]);
  useEffect(() => trackOnboardingStep(step, index + 1, ONBOARDING_STEPS.length), [index, step]);

  return {
    progress: (index + 1) / ONBOARDING_STEPS.length,
    isCorrecting,
    back,
    moveOn,
    proceed: () => void proceed(),
    proceedSoon: () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void latest.current.proceed(), MOVE_ON_MS);
    },
    correct: (other: OnboardingStepId) => {
      goTo(other);
      setCorrecting(true);
    },
    isMeetingZiv,
    leaveZiv: () => {
      setMeetingZiv(false);
      change({ claudeIntroSeen: true });
      moveOn();
    },
  };
}

import type { OnboardingDraft } from '../draft/onboardingDraft';

/** What every question is given. It changes the answers only by handing over those that changed. */
export interface StepProps {
  draft: OnboardingDraft;
  onChangeDraft: (answers: Partial<OnboardingDraft>) => void;
}

/** For questions with one answer: after it the next one comes by itself. */
export interface QuickStepProps extends StepProps {
  onAnswered: () => void;
}

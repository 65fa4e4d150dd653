import { isCoachIntakeStepId } from '@corvanta/shared/src/coaching/intake/coachIntake';
import type { OnboardingStepId } from '../../draft/onboardingSteps';
import type { QuickStepProps } from '../StepProps';
import type { Handle } from '../useHandle';
import { BirthDateStep } from './BirthDateStep';
import { BodyProfileStep } from './BodyProfileStep';
import { CoachIntakeStep } from './CoachIntakeStep';
import { ExperienceStep } from './ExperienceStep';
import { FriendsStep } from './FriendsStep';
import { GenderStep } from './GenderStep';
import { GoalsStep } from './GoalsStep';
import { HealthDataStep } from './HealthDataStep';
import { NotificationsStep } from './NotificationsStep';
import { ProfileStep } from './ProfileStep';
import { SummaryStep } from './SummaryStep';
import { WorkoutLocationStep } from './WorkoutLocationStep';

interface StepContext extends QuickStepProps {
  onContinue: () => void;
  onSkip: () => void;
  onChangeStep: (step: OnboardingStepId) => void;
  hasNameError: boolean;
  handle: Handle;
  existingPhotoUrl: string | null;
}

export function renderStep(step: OnboardingStepId, context: StepContext) {
  const { draft, onChangeDraft, onAnswered, onContinue, onSkip, onChangeStep } = context;
  const answers = { draft, onChangeDraft };
  if (isCoachIntakeStepId(step)) return <CoachIntakeStep stepId={step} {...answers} />;
  switch (step) {
    case 'gender':
      return <GenderStep {...answers} onAnswered={onAnswered} />;
    case 'birthDate':
      return <BirthDateStep {...answers} />;
    case 'bodyProfile':
      return <BodyProfileStep {...answers} />;
    case 'workoutLocation':
      return <WorkoutLocationStep {...answers} onAnswered={onAnswered} />;
    case 'goals':
      return <GoalsStep {...answers} />;
    case 'experience':
      return <ExperienceStep {...answers} onAnswered={onAnswered} />;
    case 'profile':
      return (
        <ProfileStep
          {...answers}
          hasNameError={context.hasNameError}
          handle={context.handle}
          existingPhotoUrl={context.existingPhotoUrl}
        />
      );
    case 'account':
      return null; // a page of its own
    case 'healthData':
      return <HealthDataStep onContinue={onContinue} onSkip={onSkip} />;
    case 'notifications':
      return <NotificationsStep />;
    case 'friends':
      return <FriendsStep />;
    case 'summary':
      return <SummaryStep draft={draft} onChangeStep={onChangeStep} />;
  }
}

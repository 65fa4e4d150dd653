import { type CoachIntakeStepId, coachIntakeStep } from '@corvanta/shared/src/coaching/coachIntake';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SectionTitle } from '../../kit/SectionTitle';
import { CoachIntakeFields } from '../../coach-intake/CoachIntakeFields';
import type { StepProps } from '../StepProps';

/** One of the questions that a coach asks. */
export function CoachIntakeStep({ stepId, draft, onChangeDraft }: StepProps & { stepId: CoachIntakeStepId }) {
  const { t } = useLocalization();
  const { title, subtitle } = coachIntakeStep(stepId);
  return (
    <>
      <SectionTitle title={t(title)} subtitle={t(subtitle)} />
      <CoachIntakeFields
        stepId={stepId}
        answers={draft.coachIntake}
        onChange={(answers) => onChangeDraft({ coachIntake: { ...draft.coachIntake, ...answers } })}
      />
    </>
  );
}

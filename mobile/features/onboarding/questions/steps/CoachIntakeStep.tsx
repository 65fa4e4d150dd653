import { type CoachIntakeStepId, coachIntakeStep } from '@corvanta/shared/src/coaching/intake/coachIntake';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MascotArt } from '../../kit/MascotArt';
import { SectionTitle } from '../../kit/SectionTitle';
import { CoachIntakeFields } from '../../coach-intake/CoachIntakeFields';
import type { StepProps } from '../StepProps';

/** What each question is about. */
const GLYPHS: Record<CoachIntakeStepId, string> = {
  trainingDays: 'flexed-biceps',
  trainingSchedule: 'alarm-clock',
  homeEquipment: 'house',
  injuries: 'adhesive-bandage',
  sleep: 'crescent-moon',
  stress: 'water-wave',
  travel: 'rocket',
  pastAttempts: 'turtle',
  pastStruggles: 'snail',
  successVision: 'sparkles',
};

/** One of the questions that a coach asks. */
export function CoachIntakeStep({ stepId, draft, onChangeDraft }: StepProps & { stepId: CoachIntakeStepId }) {
  const { t } = useLocalization();
  const { title, subtitle } = coachIntakeStep(stepId);
  return (
    <>
      <MascotArt mascot={mascotFor(draft.gender)} glyph={GLYPHS[stepId]} />
      <SectionTitle title={t(title)} subtitle={t(subtitle)} />
      <CoachIntakeFields
        stepId={stepId}
        answers={draft.coachIntake}
        onChange={(answers) => onChangeDraft({ coachIntake: { ...draft.coachIntake, ...answers } })}
      />
    </>
  );
}

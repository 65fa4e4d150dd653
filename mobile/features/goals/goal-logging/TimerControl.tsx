import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { startCountdown } from '../goal-countdown/countdown';
import { StepButton } from './StepButton';

interface TimerControlProps {
  goal: GoalInstance;
  accent: string;
  /** The day that the time is logged for. */
  day: string;
  isComplete: boolean;
}

const USUAL_SECONDS = 60;

/** Starts a goal's countdown, which logs the goal when it ends. */
export function TimerControl({ goal, accent, day, isComplete }: TimerControlProps) {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const { goalInstanceId, name, target } = goal;
  const start = () =>
    startCountdown({
      durationSeconds: target || USUAL_SECONDS,
      title: name,
      accent,
      completion: { goalInstanceId, creatorProfileId, entryDate: day, value: target || 1 },
    });
  return (
    <StepButton
      filled
      icon={isComplete ? 'checkmark' : 'play'}
      accessibilityLabel={t('Start the timer of {goal}', { goal: name })}
      accent={accent}
      onPress={start}
    />
  );
}

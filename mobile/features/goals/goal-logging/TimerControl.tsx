import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { countdown, isCountdownOpen, startCountdown } from '../goal-countdown/countdown';
import { StepButton } from './StepButton';

interface TimerControlProps {
  goal: GoalInstance;
  accent: string;
  /** The day that the time is logged for. */
  day: string;
  isComplete: boolean;
}

const USUAL_SECONDS = 60;

/** Starts a goal's countdown, which logs the goal when it ends, or shows the one that is under way. */
export function TimerControl({ goal, accent, day, isComplete }: TimerControlProps) {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const { goalInstanceId, name, target } = goal;
  const [other, setOther] = useState<string | null>(null);
  const start = () => {
    setOther(null);
    startCountdown({
      durationSeconds: target || USUAL_SECONDS,
      title: name,
      accent,
      completion: { goalInstanceId, creatorProfileId, entryDate: day, value: target || 1 },
    });
  };
  const press = () => {
    const run = countdown.getSnapshot();
    if (!run || run.isComplete) start();
    else if (run.completion.goalInstanceId === goalInstanceId) isCountdownOpen.set(true);
    else setOther(run.title);
  };
  return (
    <>
      <StepButton
        filled
        icon={isComplete ? 'checkmark' : 'play'}
        accessibilityLabel={t('Start the timer of {goal}', { goal: name })}
        accent={accent}
        onPress={press}
      />
      <ConfirmDialog
        open={other !== null}
        title={t('Another timer is running')}
        description={t('The timer of {goal} ends without logging.', { goal: other ?? '' })}
        confirmText={t('Start this one')}
        onConfirm={start}
        onClose={() => setOther(null)}
      />
    </>
  );
}

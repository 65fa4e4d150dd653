import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useMemo } from 'react';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { useLatest } from '#/hooks/useLatest';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { incrementValue, setDayValue, toggleCheck } from '../goal-records/dayValues';
import { useGoalFailureText } from '../goal-records/useGoalFailureText';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';

export type GoalChanges = ReturnType<typeof useGoalChanges>;

/** Logs goals. Nobody waits for it; a day that can't be logged says why, and keeps its value. */
export function useGoalChanges(day: string) {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const toText = useLatest(useGoalFailureText());
  return useMemo(() => {
    const run = async (change: Promise<void>) => {
      try {
        await change;
        triggerBackgroundSync(optional.syncDatabase);
      } catch (error) {
        toast.error(t('Not logged'), toText.current(error));
      }
    };
    return {
      set: (goal: GoalInstance, value: number, onDay = day) =>
        void run(setDayValue(goal, creatorProfileId, value, onDay)),
      toggle: (goal: GoalInstance, onDay = day) => void run(toggleCheck(goal, creatorProfileId, onDay)),
      add: (goal: GoalInstance, delta: number, onDay = day) =>
        void run(incrementValue(goal, creatorProfileId, delta, onDay)),
    };
  }, [creatorProfileId, day, t, toText]);
}

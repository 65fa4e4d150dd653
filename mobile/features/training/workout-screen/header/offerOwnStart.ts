import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { toast } from '#/components/toast/toast';
import { getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';
import { hasUserLoggedContent } from '#/features/training/active-workout/hasUserLoggedContent';
import {
  getAutoStartTimerOfferedSync,
  getStoredAutoStartTimerSync,
  markAutoStartTimerOffered,
  setStoredAutoStartTimer,
} from '#/features/training/active-workout/workoutPreferences';

/** People who pause the timer before their first set didn't want it to run yet. They are told once that it need not. */
export function offerOwnStart(t: Translate) {
  const isNews = getStoredAutoStartTimerSync() && !getAutoStartTimerOfferedSync();
  if (!isNews || hasUserLoggedContent(getActiveEntries())) return;
  void markAutoStartTimerOffered();
  toast.info(t('The timer starts with each workout'), undefined, {
    label: t('Start it myself'),
    onPress: () => void setStoredAutoStartTimer(false),
  });
}

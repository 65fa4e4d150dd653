import { workoutStreakMilestoneInfo } from '@corvanta/shared/src/training/streaks/workoutStreak';
import { useMemo } from 'react';
import { CelebrationOverlayHost } from '#/components/celebrations/CelebrationOverlayHost';
import { workoutStreakCelebration } from '#/components/celebrations/celebrations';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StreakCelebrationProps {
  days: number;
  onDone: () => void;
}

/** Plays for the days in a row, over the page that waits beneath. */
export function StreakCelebration({ days, onDone }: StreakCelebrationProps) {
  const { t, language } = useLocalization();
  // An effect is planned for one record, and would be planned anew for another.
  const info = useMemo(() => workoutStreakMilestoneInfo(days, t), [days, language]); // oxlint-disable-line react/exhaustive-deps
  return <CelebrationOverlayHost entry={workoutStreakCelebration(days)} info={info} onDone={onDone} />;
}

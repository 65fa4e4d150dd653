import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useCallback } from 'react';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { buildPublicWorkoutUrl } from '#/utils/buildPublicWorkoutUrl';

/** Tells somebody of a workout, with the way to its page. */
export function useShareWorkout() {
  const { t } = useLocalization();
  return useCallback(
    async (workout: Workout) => {
      if (!workout.workoutId) return;
      const title = workout.workoutTitle?.trim() || t('this workout');
      const message = t('Check out "{{title}}" on Corvanta!', { title });
      const link = buildPublicWorkoutUrl(workout) ?? `${SITE_ORIGIN}/w/${workout.workoutId}`;
      try {
        await shareOrCopy(t('Copied, ready to paste'), message, link);
      } catch {
        // The person has closed the system's sheet.
      }
    },
    [t],
  );
}

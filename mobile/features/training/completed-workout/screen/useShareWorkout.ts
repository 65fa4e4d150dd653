import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { buildPublicWorkoutUrl } from '#/utils/buildPublicWorkoutUrl';
import { shareNativeContent } from '#/utils/shareNativeContent';

/** Tells somebody of a workout, with its public page where it has one. */
export function useShareWorkout(workout: Workout | null) {
  const { t } = useLocalization();
  return async () => {
    const title = workout?.workoutTitle?.trim() || t('this workout');
    const message = t('Check out "{{title}}" on Corvanta!', { title });
    try {
      const shared = await shareNativeContent(message, workout && buildPublicWorkoutUrl(workout));
      if (shared === 'clipboard') toast.success(t('Copied, ready to paste'));
    } catch {
      // The person has closed the system's sheet.
    }
  };
}

import { useEffect } from 'react';
import { toast } from '#/components/toast/toast';
import { returnedWorkouts } from '#/db/workouts/returnedWorkouts';
import { useCurrentActiveLocalWorkout } from '#/hooks/records/useLocalWorkoutRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { endedElsewhereStore } from './session/endedElsewhere';
import { followActiveLog } from './session/followActiveLog';

/**
 * Keeps the open workout up to date with the database on every screen, because a workout may be started by voice, on
 * the watch or on another device.
 */
export const ActiveWorkoutHost = () => useAuth().isAuthenticated && <Follower />;

function Follower() {
  const { workout, isLoading } = useCurrentActiveLocalWorkout();
  useEffect(() => {
    if (!isLoading) void followActiveLog(workout);
  }, [workout, isLoading]);
  useEndElsewhere();
  return null;
}

/** Says why the open workout is gone, or why one that was thrown away is back. */
function useEndElsewhere() {
  const { t } = useLocalization();
  useEffect(
    () =>
      returnedWorkouts.add(({ workoutId }) => void endedElsewhereStore.set({ how: 'finished', workoutId })),
    [],
  );
  useEffect(() => {
    const tell = () => {
      const { how } = endedElsewhereStore.getSnapshot() ?? {};
      if (!how) return;
      endedElsewhereStore.set(null);
      if (how === 'finished') {
        toast.info(
          t('This workout is finished'),
          t('Another device has ended it. Everything that you ticked is in it.'),
        );
      }
      if (how === 'replaced') {
        toast.info(
          t('Another workout is open now'),
          t('You started it on another device, in place of this one.'),
        );
      }
    };
    tell();
    return endedElsewhereStore.subscribe(tell);
  }, [t]);
}

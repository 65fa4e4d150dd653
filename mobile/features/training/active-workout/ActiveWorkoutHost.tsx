import { useEffect } from 'react';
import { useCurrentActiveLocalWorkout } from '#/hooks/useLocalWorkoutRow';
import { useAuth } from '#/lib/session/useAuth';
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
  return null;
}

import { getElapsedSeconds } from '@corvanta/shared/src/training/workout/log/logTimer';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { elapsedStore } from './elapsedStore';

interface WorkoutTimerControlProps {
  /** The seconds before the timer was last resumed, or all of them while it is paused. */
  elapsedSeconds: number;
  /** When the timer was last started or resumed, or null while it is paused. */
  runningSince: string | null;
  onElapsedTick?: ((seconds: number) => void) | undefined;
}

const TICK_MS = 1000;

/** Keeps the shown time current. It is computed, not counted, so it is right again after any time in the background. */
export function WorkoutTimerControl({
  elapsedSeconds,
  runningSince,
  onElapsedTick,
}: WorkoutTimerControlProps) {
  const onTick = useLatest(onElapsedTick);

  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    const publish = () => {
      const log = { workoutLogDuration: elapsedSeconds, workoutLogTimerStartedAt: runningSince };
      elapsedStore.set(getElapsedSeconds(log, Date.now()));
    };
    const tick = () => {
      publish();
      onTick.current?.(elapsedStore.getSnapshot());
    };
    const follow = () => {
      clearInterval(timer);
      publish();
      if (runningSince && getAppPhase() === 'active') timer = setInterval(tick, TICK_MS);
    };
    follow();
    const stop = onAppPhaseChange(follow);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [elapsedSeconds, runningSince, onTick]);

  return null;
}

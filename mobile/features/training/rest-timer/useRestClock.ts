/*
 * Redraws a component about four times a second while a rest runs, with each timeout measured from
 * the rest's end and not from when the component appeared.
 */
import { useEffect, useState } from 'react';
import { type Rest, restStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { untilTick } from './untilTick';

const TICK_MS = 250;

/** The running rest and the current time for drawing it, or null between rests. */
export function useRestClock(): { rest: Rest; nowMs: number } | null {
  const rest = useExternalStore(restStore);
  const [nowMs, setNowMs] = useState(Date.now);
  useEffect(() => {
    if (!rest) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(tick, untilTick(rest.endsAtMs, TICK_MS));
    };
    const tick = () => {
      setNowMs(Date.now());
      wait();
    };
    wait();
    return () => clearTimeout(timer);
  }, [rest]);
  // Between rests no timer updates nowMs, so it can predate a new rest and is raised to its start.
  return rest && { rest, nowMs: Math.max(nowMs, rest.startedAtMs) };
}

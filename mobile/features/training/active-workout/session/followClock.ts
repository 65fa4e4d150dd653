import { getLogState, keepTimeOver } from '@corvanta/shared/src/training/workout/log/logTimer';
import { activeWorkoutStore } from '../activeWorkoutStore';

const LOOK_EVERY_MS = 5000;
/** Phones set their clocks right by less than this all the time. */
const JUMP_MS = 2000;

/** By how much the clock is ahead of one that is never set. That one may stand still while the phone sleeps. */
const getLead = () => Date.now() - performance.now();

/** Keeps the time of a running workout when the phone's clock is set back. A clock that leaps ahead looks like a sleep. */
export function followClock() {
  let lead = getLead();
  let timer: ReturnType<typeof setInterval> | undefined;

  const look = () => {
    const before = lead;
    lead = getLead();
    if (lead > before - JUMP_MS) return;
    const nowMs = Date.now();
    const oldClockMs = nowMs + before - lead;
    activeWorkoutStore.update((log) => log && keepTimeOver(log, { oldClockMs, nowMs }));
  };
  activeWorkoutStore.subscribe(() => {
    const log = activeWorkoutStore.getSnapshot();
    const isRunning = log !== null && getLogState(log) === 'running';
    if (isRunning === (timer !== undefined)) return;
    clearInterval(timer);
    lead = getLead();
    timer = isRunning ? setInterval(look, LOOK_EVERY_MS) : undefined;
  });
}

import type { IntervalLiveState } from '@corvanta/shared/src/intervals/intervalSession';
import { createSlot } from '#/lib/stores/createSlot';

interface PlayedGroup {
  groupId: number;
  workoutLogId: string | null;
}

interface IntervalTimer {
  /** Ends the timer's session of this group, so that the group never runs twice. */
  endSession?: (group: PlayedGroup) => void;
  /** Continues the group in the interval timer from this state. */
  open?: (group: PlayedGroup, state: IntervalLiveState) => void;
  /**
   * Reports ticks while the timer's sound keeps the app awake in the background. Returns a function that stops it.
   */
  subscribeBackgroundTicks?: (tick: () => void) => () => void;
}

/** The full-screen interval timer. Without it the circuit plays alone. */
export const intervalTimer = createSlot<IntervalTimer>({});

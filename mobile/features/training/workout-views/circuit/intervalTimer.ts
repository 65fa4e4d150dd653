import type { IntervalLiveState } from '@corvanta/shared/src/intervals/intervalSession';
import { createSlot } from '#/lib/stores/createSlot';

interface PlayedGroup {
  groupId: number;
  workoutLogId: string | null;
}

interface IntervalTimer {
  /** Ends the timer's session of this group, so that the group never runs twice. */
  endSession?: (group: PlayedGroup) => void;
  /** Goes on with the group from this state. */
  open?: (group: PlayedGroup, state: IntervalLiveState) => void;
  /** Ticks on while its sound keeps the app awake behind others. Returns how to stop. */
  subscribeBackgroundTicks?: (tick: () => void) => () => void;
}

/** The full-screen interval timer. Without it the circuit plays alone. */
export const intervalTimer = createSlot<IntervalTimer>({});

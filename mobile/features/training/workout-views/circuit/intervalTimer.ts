import type { IntervalLiveState } from '@corvanta/shared/src/intervals/intervalSession';

interface PlayedGroup {
  groupId: number;
  workoutLogId: string | null;
}

/** The full-screen interval timer. It sets its functions when it is loaded; until then the circuit plays alone. */
export const intervalTimer: {
  /** Ends the timer's session of this group, so that the group never runs twice. */
  endSession?: ((group: PlayedGroup) => void) | undefined;
  /** Goes on with the group from this state. */
  open?: ((group: PlayedGroup, state: IntervalLiveState) => void) | undefined;
  /** Ticks on while its sound keeps the app awake behind others. Returns how to stop. */
  subscribeBackgroundTicks?: ((tick: () => void) => () => void) | undefined;
} = {};

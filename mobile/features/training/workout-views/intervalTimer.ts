import type { IntervalLiveState } from '@corvanta/shared/src/training/intervals/intervalSession';
import { createSlot } from '#/lib/stores/createSlot';

interface PlayedGroup {
  groupId: number;
  title: string;
  color: string;
}

interface IntervalTimer {
  /** Pauses a timer, and ends a session of the workout, so that no group runs twice. */
  makeRoom?: () => void;
  /** Continues the group in the interval timer from this state. */
  open?: (group: PlayedGroup, state: IntervalLiveState) => void;
  /** Fetches what will be said, while the person gets ready. */
  prepareVoice?: (exerciseCodes: readonly string[]) => void;
}

/** The full-screen interval timer. Without it the circuit plays alone. */
export const intervalTimer = createSlot<IntervalTimer>({});

import { isRecord } from '../../utils/isRecord.ts';
import { type IntervalLiveState, isOpenState } from './intervalSession.ts';
import type { IntervalStep } from './intervalSteps.ts';

/** A group of a workout that is led by the clock, as it outlives the app. */
export interface StoredIntervalGroup {
  workoutId: string;
  groupId: number;
  title: string;
  color: string;
  state: IntervalLiveState;
}

/** Null for what another version or a damaged store left behind. */
export function readStoredIntervalGroup(stored: unknown): StoredIntervalGroup | null {
  if (!isRecord(stored) || !isOpenState(stored.state)) return null;
  const { workoutId, groupId, title, color } = stored;
  const isValid =
    typeof workoutId === 'string' &&
    typeof groupId === 'number' &&
    typeof title === 'string' &&
    typeof color === 'string';
  return isValid ? (stored as unknown as StoredIntervalGroup) : null;
}

/** After a restart the ticks in the workout say what is done. The step under way is not, even if it was ticked before. */
export function withTickedSteps(state: IntervalLiveState, steps: readonly IntervalStep[]): IntervalLiveState {
  const isUnderWay = (index: number) => index === state.currentIndex && state.phase !== 'rest';
  const isTicked = ({ exercise, setIndex }: IntervalStep) =>
    exercise.exerciseData?.[setIndex]?.setCompleted === true;
  const done = steps.filter((step, index) => isTicked(step) && !isUnderWay(index));
  return { ...state, completedStepIds: done.map(({ id }) => id) };
}

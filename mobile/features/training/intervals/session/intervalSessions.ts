import type { IntervalLiveState } from '@corvanta/shared/src/training/intervals/intervalSession';
import type {
  IntervalOrderMode,
  SessionExercise,
} from '@corvanta/shared/src/training/intervals/intervalSteps';
import type { IntervalTimerConfig } from '@corvanta/shared/src/training/intervals/standaloneTimer';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Training that is led by the clock, on whichever screen the person is. */
export interface IntervalWorkoutSession {
  sessionId: string;
  title: string;
  color: string;
  mode: IntervalOrderMode;
  exercises: readonly SessionExercise[];
  state: IntervalLiveState;
  /** Where its results go: a group of the open workout, or nowhere. */
  source:
    | { kind: 'workout'; workoutId: string; groupId: number }
    | { kind: 'timer'; config: IntervalTimerConfig };
}

/** One session at a time can be heard. Another one takes its place. */
export const intervalSessionStore = createExternalStore<IntervalWorkoutSession | null>({
  initialValue: null,
});

/** The session whose screen is open. */
export const presentedSession = createExternalStore<string | null>({ initialValue: null });

export const setIntervalState = (state: IntervalLiveState) =>
  intervalSessionStore.update((session) => session && { ...session, state });

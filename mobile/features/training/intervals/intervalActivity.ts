import { createSlot } from '#/lib/stores/createSlot';
import { intervalSessionStore, type IntervalWorkoutSession } from './session/intervalSessions';

export type ShownIntervalSession = Omit<IntervalWorkoutSession, 'color'>;

interface IntervalActivity {
  /** Called whenever the session has moved on. */
  sync?: (session: ShownIntervalSession) => void;
  /** A timer without a workout leaves nothing behind; a workout goes on after its group. */
  end?: (session: ShownIntervalSession, how: { isTerminal: boolean }) => void;
}

/** What the lock screen shows of timed training. */
export const intervalActivity = createSlot<IntervalActivity>({});

/** The session that is under way, for whoever fills the place while one is. */
export function getOpenIntervalSession(): ShownIntervalSession | null {
  const session = intervalSessionStore.getSnapshot();
  return session?.state.isComplete ? null : session;
}

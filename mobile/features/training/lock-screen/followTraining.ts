import {
  activeWorkoutStore,
  lastCompletionStore,
  restStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { getOpenIntervalSession, intervalActivity } from '#/features/training/intervals/intervalActivity';
import type { LiveActivityModule } from '#/platform/live-activity/LiveActivityModule';
import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';
import { buildIntervalWorkoutActivityState } from './buildIntervalWorkoutActivityState';
import { buildWorkoutActivityState, type CardLook } from './buildWorkoutActivityState';
import { createWorkoutLiveActivity } from './workoutLiveActivity';

/** Somebody who types changes the workout many times a second. */
const PAUSE_MS = 300;

/** Keeps the lock screen's card at what is being done. Returns how to stop, which takes the card away. */
export function followTraining(module: LiveActivityModule, look: CardLook): () => void {
  const card = createWorkoutLiveActivity(module);
  let interval = getOpenIntervalSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let restTimer: ReturnType<typeof setTimeout> | undefined;
  let state = { text: '', token: '' };

  /** Every new state of the card has a token of its own, so that a press counts in each of them. */
  function buildWorkout(): WorkoutActivityState | null {
    const workout = activeWorkoutStore.getSnapshot();
    if (!workout) return null;
    const moment = {
      ...look,
      rest: restStore.getSnapshot(),
      lastEntryKey: lastCompletionStore.getSnapshot()?.entryKey ?? null,
      nowMs: Date.now(),
    };
    const text = JSON.stringify(buildWorkoutActivityState(workout, { ...moment, actionToken: '' }));
    if (text !== state.text) state = { text, token: Date.now().toString(36) };
    return buildWorkoutActivityState(workout, { ...moment, actionToken: state.token });
  }

  const build = () =>
    interval ? buildIntervalWorkoutActivityState(interval, look, Date.now()) : buildWorkout();

  function refresh() {
    clearTimeout(timer);
    timer = undefined;
    void card.syncWorkoutLiveActivitySafely(build, interval ? 'interval-screen' : 'workout');
  }
  const refreshSoon = () => {
    timer ??= setTimeout(refresh, PAUSE_MS);
  };
  /** The card counts the rest down by itself. When it is over, the next set takes its place. */
  const followRest = () => {
    clearTimeout(restTimer);
    const rest = restStore.getSnapshot();
    if (rest) restTimer = setTimeout(refresh, Math.max(0, rest.endsAtMs - Date.now()) + 100);
    refreshSoon();
  };

  const stops = [
    activeWorkoutStore.subscribe(refreshSoon),
    restStore.subscribe(followRest),
    intervalActivity.fill({
      sync: (session) => {
        interval = session;
        refreshSoon();
      },
      // The workout that it belongs to takes the card over.
      end: () => {
        interval = null;
        refreshSoon();
      },
    }),
  ];
  followRest();
  return () => {
    for (const stop of stops) stop();
    clearTimeout(timer);
    clearTimeout(restTimer);
    void card.endWorkoutLiveActivitySafely('interval-clear');
  };
}

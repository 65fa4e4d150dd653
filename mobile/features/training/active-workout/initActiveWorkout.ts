import { beforeOwnerChange } from '#/db/sync/recordOwner';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { setWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { activeWorkoutStore } from './activeWorkoutStore';
import { advanceProgram } from './session/advanceProgram';
import { pauseIfAbandoned } from './session/autoPause';
import { closeWorkout } from './session/closeWorkout';
import { hasRestoredStore } from './session/followActiveLog';
import { followClock } from './session/followClock';
import { followPresence } from './session/lastPresence';
import { saveOnLeaving, saveOpenWorkout, startSaving } from './session/workoutSaver';
import { onWorkoutEnded } from '#/shell/requests/workoutEnded';

/** Call this once at the start. From then on, everything typed into the open workout is saved. */
export function initActiveWorkout() {
  let leftAtMs = Date.now();
  startSaving();
  followPresence();
  followClock();
  activeWorkoutStore.subscribe(() => setWorkoutInProgress(activeWorkoutStore.getSnapshot() !== null));
  onAppPhaseChange((phase) => {
    if (phase === 'active') {
      pauseIfAbandoned(leftAtMs, Date.now());
      return;
    }
    leftAtMs = Date.now();
    saveOnLeaving();
  });
  registerSignOutCleanup(leaveWorkout);
  // After an authentication error the workout is still open when another person signs in.
  beforeOwnerChange(leaveWorkout);
  onWorkoutEnded(({ how, workout }) => (how === 'finished' ? advanceProgram(workout) : undefined));
}

/** The next person gets their own workout restored, as after a start of the app. */
async function leaveWorkout() {
  await saveOpenWorkout();
  await closeWorkout();
  hasRestoredStore.set(false);
}

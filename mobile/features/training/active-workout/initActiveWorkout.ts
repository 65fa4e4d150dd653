import { beforeOwnerChange } from '#/db/sync/recordOwner';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { setWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { activeWorkoutStore } from './activeWorkoutStore';
import { advanceProgram } from './session/advanceProgram';
import { pauseIfAbandoned } from './session/autoPause';
import { closeWorkout } from './session/closeWorkout';
import { hasRestoredStore } from './session/followActiveLog';
import { saveOnLeaving, saveOpenWorkout, startSaving } from './session/workoutSaver';
import { onWorkoutEnded } from './workoutEnded';

/** To be called once at start: from then on nothing that is typed into the open workout is lost. */
export function initActiveWorkout() {
  let leftAtMs = Date.now();
  startSaving();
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
  // After an auth error the workout is still open when somebody else signs in.
  beforeOwnerChange(leaveWorkout);
  onWorkoutEnded(({ how, workout }) => (how === 'finished' ? advanceProgram(workout) : undefined));
}

/** Whoever signs in next has their own workout restored, as after a start of the app. */
async function leaveWorkout() {
  await saveOpenWorkout();
  await closeWorkout();
  hasRestoredStore.set(false);
}

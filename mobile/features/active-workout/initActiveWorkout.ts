import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { setWorkoutInProgress } from '#/shell/navigation/workoutInProgress';
import { activeWorkoutStore } from './activeWorkoutStore';
import { advanceProgram } from './session/advanceProgram';
import { pauseIfAbandoned } from './session/autoPause';
import { closeWorkout } from './session/closeWorkout';
import { hasRestoredStore } from './session/followActiveLog';
import { saveOpenWorkout, startSaving } from './session/workoutSaver';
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
    void saveOpenWorkout();
  });
  registerSignOutCleanup(async () => {
    await saveOpenWorkout();
    await forgetWorkout();
  });
  onWorkoutEnded(({ how, workout }) => (how === 'finished' ? advanceProgram(workout) : undefined));
  // Its records are being put away with their owner's.
  onUserChange(forgetWorkout);
}

/** Whoever signs in next has their own workout restored, as after a start of the app. */
async function forgetWorkout() {
  await closeWorkout();
  hasRestoredStore.set(false);
}

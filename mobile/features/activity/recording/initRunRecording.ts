import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { defineLocationTask } from '#/platform/location/locationTask';
import { RUN_LOCATION_TASK } from './runLocationTask';

/** Call it once at each start, also when the phone wakes the app only to hand over positions. */
export function initRunRecording() {
  ensureRunLocationTaskDefined();
  const leave = async () => (await import('./runTracker')).leaveRunRecording();
  registerSignOutCleanup(leave);
  onUserChange(({ previousUserId }) => (previousUserId === null ? undefined : leave()));
}

const ensureRunLocationTaskDefined = () =>
  defineLocationTask(RUN_LOCATION_TASK, async (samples) => {
    const { feedRun } = await import('./feedRun');
    await feedRun(samples, 'background');
  });

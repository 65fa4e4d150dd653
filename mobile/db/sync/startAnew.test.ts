import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type RunningServer, start } from '../../../server/src/start';
import { signedIn } from '../../../server/src/testing/signedIn';
import { type Device, startDevice } from './testing/startDevice';

let server: RunningServer;
let mia: ReturnType<typeof signedIn>;
let phone: Device;

const legs = { workoutId: 'w', workoutTitle: 'Legs', workoutType: 'Template' as const };

/** The modules of the device that was started last. */
const loadDevice = async () => ({
  ...(await import('./startAnew')),
  ...(await import('../workouts/localWorkouts')),
  ...(await import('./syncState')),
});

beforeEach(async () => {
  server = await start();
  mia = signedIn(server, 'mia');
  phone = await startDevice({ server, account: mia });
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  await phone.saveLocalWorkout(legs);
  await phone.syncDatabase({});
});
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
});

test('an emptied device waits for its first sync, which brings everything back', async () => {
  const { startAnew, clearLocalWorkouts, getSyncState } = await loadDevice();
  // It may be asked for while a sync goes on.
  const running = phone.syncDatabase({}).catch(() => {});
  await startAnew(clearLocalWorkouts);
  await running;
  expect(getSyncState()).toEqual({ kind: 'never' });
  expect(await phone.getLocalWorkoutById('w')).toBeNull();
  await phone.syncDatabase({});
  expect(await phone.getLocalWorkoutById('w')).toMatchObject({ workoutTitle: 'Legs' });
});

test('one that failed halfway loses nothing for good', async () => {
  const { startAnew, clearLocalWorkouts } = await loadDevice();
  const failing = startAnew(async () => {
    await clearLocalWorkouts();
    throw new Error('The disk is full.');
  });
  await expect(failing).rejects.toThrow('The disk is full.');
  await phone.syncDatabase({});
  expect(await phone.getLocalWorkoutById('w')).toMatchObject({ workoutTitle: 'Legs' });
});

test('after a sign-out nobody empties what the last person has not sent', async () => {
  const { startAnew, clearLocalWorkouts } = await loadDevice();
  const { changeSession, signedOutState } = await import('#/lib/session/sessionState');
  await phone.saveLocalWorkout({ ...legs, workoutId: 'unsent' });
  changeSession({ ...signedOutState, authData: undefined as never });
  await expect(startAnew(clearLocalWorkouts)).rejects.toThrow('somebody else');
  expect(await phone.getLocalWorkoutById('unsent')).not.toBeNull();
});

/*
 * Checks how long a session counts when the app is closed, left or handed to another person. The
 * clock and the intervals are faked, so hours pass at once and each beat falls on a known time.
 * open() loads the modules anew, signs somebody in and waits until their drafts are read, which is
 * also when a running session is paused.
 */
import { startSession } from '@corvanta/shared/src/activity/recording/SessionDraft';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wipeDevice } from '#/platform/storage/device.node';

const START = Date.parse('2026-03-10T18:00:00Z');
const MINUTE = 60_000;

beforeEach(() => {
  wipeDevice();
  vi.useFakeTimers({ now: START, toFake: ['Date', 'setInterval', 'clearInterval'] });
});
afterEach(() => void vi.useRealTimers());

/** The app as it starts anew, used by this person. */
async function open(userId = 'ada', previousUserId: string | null = null) {
  vi.resetModules();
  const { announceUserChange } = await import('#/lib/session/userChange');
  const { keepLastPerson } = await import('#/lib/session/userCache');
  const { enterAppPhase } = await import('#/platform/app-state/appState.node');
  const drafts = await import('./sessionDrafts');
  const signIn = async (id: string, previous: string | null) => {
    await announceUserChange({ userId: id, previousUserId: previous });
    await keepLastPerson(id);
  };
  await signIn(userId, previousUserId);
  await drafts.whenSessionDraftsRead();
  return { ...drafts, signIn, enterAppPhase, now: () => drafts.sessionDrafts.getSnapshot() };
}

test('each activity has a session of its own, which a restart pauses at its last sign of life', async () => {
  const first = await open();
  first.putSessionDraft(startSession('rowing', 'r', START));
  first.pauseRunningSessions(START + MINUTE);
  first.putSessionDraft(startSession('yoga', 'y', START));
  // Beats come every 15 seconds, the last one at ten minutes. The five seconds after it are not
  // counted.
  vi.advanceTimersByTime(10 * MINUTE + 5000);
  // Saving isn't awaited by putSessionDraft, so the app is opened again until the device has the
  // drafts.
  await vi.waitFor(async () => {
    const second = await open();
    expect(second.now()).toMatchObject({
      rowing: { phase: 'paused', accumMs: MINUTE },
      yoga: { phase: 'paused', accumMs: 10 * MINUTE, pausedBecause: 'app_closed' },
    });
  });
});

test('a session lives on while the display is off, when timers stand still', async () => {
  const app = await open();
  const { tickInBackground } = await import('#/platform/audio/backgroundAudio.node');
  app.putSessionDraft(startSession('yoga', 'y', START));
  // Moves the clock without firing an interval, as when timers stand still. The tick below is then
  // the only beat.
  vi.setSystemTime(START + 60 * MINUTE);
  tickInBackground();
  expect(app.now().yoga).toMatchObject({ phase: 'recording', aliveAt: START + 60 * MINUTE });
});

test('a session that nobody looks at ends its count after two hours, though the app lives on', async () => {
  const app = await open();
  app.putSessionDraft(startSession('yoga', 'y', START));
  vi.advanceTimersByTime(30 * MINUTE);
  app.enterAppPhase('background');
  vi.advanceTimersByTime(600 * MINUTE);
  // 30 minutes in view and the 120 allowed after leaving make 150; the rest of the 600 is dropped.
  expect(app.now().yoga).toMatchObject({ accumMs: 150 * MINUTE, pausedBecause: 'background_timeout' });
});

test('nobody finds the session of another person', async () => {
  const app = await open();
  app.putSessionDraft(startSession('yoga', 'y', START));
  await app.signIn('bob', 'ada');
  expect(app.now()).toEqual({});
  // Her session is read from the device again, which pauses it as a restart does.
  await app.signIn('ada', 'bob');
  expect(app.now().yoga).toMatchObject({ id: 'y', phase: 'paused' });
});

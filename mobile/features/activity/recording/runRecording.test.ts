import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import { gpsProfileForActivityCategory } from '@corvanta/shared/src/activity/recording/gpsProfiles';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';

const RUNNING = gpsProfileForActivityCategory('running');
/**
 * The real clock, because signing out pauses at Date.now() and not at a time that the test hands
 * in.
 */
const START = Date.now();
/**
 * Degrees of latitude in one metre: 600 metres north are about 0.0054 degrees.
 */
const METRE = 1 / 111_195;

/** So many metres north of the start, so many seconds after it. */
const at = (metres: number, seconds: number): LocationSample => ({
  coords: { latitude: 48 + metres * METRE, longitude: 11, accuracy: 5, speed: 3 },
  timestamp: START + seconds * 1000,
});

/** The app as it starts anew, with whatever the device has kept. */
async function open() {
  // Without this the imports below would return the modules already loaded, with their draft and
  // watch still in memory.
  vi.resetModules();
  const [
    tracker,
    drafts,
    location,
    task,
    { initRunRecording },
    { RUN_LOCATION_TASK },
    people,
    change,
    access,
    appState,
  ] = await Promise.all([
    import('./runTracker'),
    import('./activeRunDraft'),
    import('#/platform/location/location.node'),
    import('#/platform/location/locationTask.node'),
    import('./initRunRecording'),
    import('./runLocationTask'),
    import('#/lib/session/userCache'),
    import('#/lib/session/userChange'),
    import('./locationAccess'),
    import('#/platform/app-state/appState.node'),
  ]);
  // Defines the location task, so it has to run before deliver() hands anything over.
  initRunRecording();
  return {
    ...tracker,
    ...drafts,
    ...location,
    ...access,
    enterAppPhase: appState.enterAppPhase,
    backgroundLocation: task.backgroundLocation,
    deliver: (...samples: LocationSample[]) => task.deliverLocations(RUN_LOCATION_TASK, samples),
    isFollowed: () => task.backgroundLocation.fed.has(RUN_LOCATION_TASK),
    signOut: change.runSignOutCleanups,
    signIn: async (userId: string) => {
      // The last person is read before the new one is kept. In the other order nobody would seem
      // to have left, and the recording of the person before would not be paused.
      await change.announceUserChange({ userId, previousUserId: await people.getLastPerson() });
      await people.keepLastPerson(userId);
    },
  };
}

let app: Awaited<ReturnType<typeof open>>;
const run = () => app.getActiveRunDraftSnapshot();

beforeEach(async () => {
  wipeDevice();
  app = await open();
  await app.signIn('ada');
});

describe('a recording', () => {
  test('is fed by the phone while another app is open, and outlives the app', async () => {
    expect(await app.startRunRecording(RUNNING, { activityId: 'run' }, START)).toBe(true);
    await app.deliver(at(0, 1), at(600, 201));
    app = await open();
    expect(await app.getActiveRunDraft()).toMatchObject({ phase: 'recording', activityId: 'run' });
    expect(run()?.distanceM).toBeCloseTo(600, 0);
    expect(run()?.segments[0]).toHaveLength(2);
  });

  test('has the way that the phone gathered in the background, though a new position came first', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    await app.deliver(at(0, 1), at(4, 2));
    app.enterAppPhase('background');
    // Faked before the app comes back, since that is when the four-second hold sets its timer.
    // Only setTimeout is faked; Date goes on as usual.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    app.enterAppPhase('active');
    await vi.waitFor(() => expect(app.locationPhone.watches).toHaveLength(1));
    // The newest position, at second 121, comes in before the gathered ones of seconds 12 to 111.
    // Fed at once, it would shut them all out.
    app.locationPhone.moveTo(at(0, 121));
    // Six places out to 180 metres and six back to 0. From metre 4 that makes about 356 metres;
    // without them the way would be about 4.
    await app.deliver(
      ...Array.from({ length: 12 }, (_none, place) =>
        at(place < 6 ? 30 * (place + 1) : 30 * (11 - place), 12 + place * 9),
      ),
    );
    // Longer than the hold of 4000 ms, so the held position is fed now, after the gathered ones.
    vi.advanceTimersByTime(5000);
    vi.useRealTimers();
    await expect.poll(() => run()?.lastAccepted?.ts).toBe(START + 121_000);
    expect(run()?.distanceM).toBeGreaterThan(320);
    await app.endRunRecording();
  });

  test('stays paused, finished or discarded whatever the phone still delivers', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    await app.deliver(at(0, 1));
    app.pauseRunRecording(START + 2000);
    await app.deliver(at(9, 3));
    expect(run()).toMatchObject({ phase: 'paused', distanceM: 0 });
    await app.resumeRunRecording(START + 60_000);
    // Not awaited, so that the recording ends while this position is still being taken in.
    const late = app.deliver(at(20, 61));
    await app.endRunRecording();
    await late;
    expect(run()).toBeNull();
    // endRunRecording doesn't wait for the phone's updates to stop, so this may come true a little
    // later.
    await vi.waitFor(() => expect(app.isFollowed()).toBe(false));
    expect([...device.plain.keys()]).toEqual([]);
  });

  test('is not replaced by another one before it is saved', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    app.finishRunRecording(START + 5000);
    app = await open();
    // The finished draft is read from the device and blocks the new one. The start time tells the
    // two apart.
    expect(await app.startRunRecording(RUNNING, {}, START + 9000)).toBe(false);
    expect(run()).toMatchObject({ phase: 'finished', startTs: START });
  });

  test('is not begun where the phone follows nobody', async () => {
    app.backgroundLocation.isAvailable = false;
    expect(await app.startRunRecording(RUNNING)).toBe(false);
    expect(run()).toBeNull();
  });

  test('is there without the part of its way that the device has damaged', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    await app.deliver(at(0, 1), at(300, 101));
    const page = [...device.plain.keys()].find((key) => key.includes('.way.')) ?? '';
    // Broken JSON costs the whole page, and two positions fill only one. The head still counts a
    // stretch of two, which comes back empty.
    device.plain.set(page, '[[11,48');
    app = await open();
    expect(await app.getActiveRunDraft()).toMatchObject({ phase: 'recording', segments: [[]] });
    await app.takeUpRunRecording(START + 102_000);
    await app.deliver(at(600, 201));
    app = await open();
    // One place only: the page was written anew from what was left. The distance is still 600, as
    // it stands in the head and not in the pages.
    expect(await app.getActiveRunDraft()).toMatchObject({ segments: [[[11, expect.any(Number)]]] });
    expect(run()?.distanceM).toBeCloseTo(600, 0);
  });

  test('that nobody has fed for long comes back paused at its last position', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    await app.deliver(at(0, 1), at(300, 101));
    app = await open();
    // Nine hours are more than the ten minutes allowed, so the pause is set back to the last
    // update, at second 101.
    await app.takeUpRunRecording(START + 9 * 3_600_000);
    expect(run()).toMatchObject({ phase: 'paused', pauseStartedAt: START + 101_000 });
  });

  test('belongs to its person, who finds it paused after signing out', async () => {
    await app.startRunRecording(RUNNING, {}, START);
    await app.signOut();
    expect(app.isFollowed()).toBe(false);
    await app.signIn('bob');
    expect(await app.getActiveRunDraft()).toBeNull();
    expect(await app.startRunRecording(RUNNING, {}, START + 60_000)).toBe(true);
    // Bob's recording is under way and is left by this change. Ada's is known by its start, a
    // minute before his.
    await app.signIn('ada');
    expect(await app.getActiveRunDraft()).toMatchObject({ phase: 'paused', startTs: START });
  });
});

test.each([
  ['all', { status: 'granted', android: { accuracy: 'fine' } }, true],
  ['only roughly where they are', { status: 'granted', android: { accuracy: 'coarse' } }, false],
  ['a reduced position', { status: 'granted', ios: { accuracy: 'reduced' } }, false],
  ['nothing', { status: 'denied' }, false],
] as const)('a person who lets the app know %s', async (_what, permission, isEnough) => {
  app.locationPhone.permission = permission;
  expect(await app.requestRunLocationPermission()).toBe(isEnough);
  expect(app.locationPhone.questions).toEqual(['foreground']);
  // They change it in the phone's settings, and come back.
  app.locationPhone.permission = { status: 'granted', android: { accuracy: 'fine' } };
  // Reads only what the phone says now. It does so after a refusal too, since 'denied' counts as
  // having been asked; before the first question it would do nothing.
  await app.rereadRunLocationPermission();
  expect(app.locationAccess.getSnapshot().precise).toBe('granted');
  expect(app.locationPhone.questions).toEqual(['foreground']);
});

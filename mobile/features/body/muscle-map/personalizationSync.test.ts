/*
 * Runs the body sync against a real server in the same process and compares what the app holds
 * with what the server has stored. Before each test the device is emptied, a server started, the
 * app opened against it and a person called ada signed up. The tests then delay or refuse answers
 * through `server.moods`, switch people or reopen the app, and check which debts
 * (`frontPushPending`, `pendingClear`, `facePushPending`) remain. `server` and `app` are shared
 * variables, so a test that opens the app again must assign `app`, or the helpers go on reading
 * the old one.
 */
import { encodePng } from '@corvanta/shared/src/media/png';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD, signUpAs, startApp } from '#/lib/session/testing/startApp';
import { wipeDeviceFolders } from '#/platform/files/deviceFolder.node';
import { wipeDevice } from '#/platform/storage/device.node';
import { openBodyViews } from '../../../../server/src/body/bodyViews';
import { type RunningServer, start } from '../../../../server/src/start';

let server: RunningServer;
let app: Awaited<ReturnType<typeof open>>;

/**
 * Imports the three modules after `startApp`, not at the top of the file, and merges their exports
 * with the session into one object. It waits for `session.started`, so callers get an app that has
 * finished starting.
 */
async function open() {
  const session = await startApp(server);
  const [store, sync, files] = await Promise.all([
    import('./personalizationStore'),
    import('./personalizationSync'),
    import('./bodyFiles'),
  ]);
  await session.started;
  return { ...session, ...store, ...sync, ...files };
}

// The order matters: the device is wiped before anything can read it, `open` needs the running
// server, and signing up needs the opened app.
beforeEach(async () => {
  wipeDevice();
  wipeDeviceFolders();
  server = await start();
  app = await open();
  await signUpAs(app, server, 'ada');
});
afterEach(() => server.close());

const OUTLINE = [[0.1, 0.1], [0.9, 0.1], [0.5, 0.9]] as const; // prettier-ignore
const userId = () => app.state().authData?.userInfo.userId ?? '';
/**
 * Reads the front view straight from the server's own storage, past the app. The default owner is
 * worked out at each call, so it follows whoever is signed in at that moment.
 */
const kept = (owner = userId()) => openBodyViews(server.context).read(owner).front;

/** A new body, as the sheet leaves it. */
async function wear(frontChoiceId: string) {
  // Four pixels of four bytes make the 16 bytes: 2 × 2 × 4.
  const picture = { pixels: new Uint8Array(16).fill(200), width: 2, height: 2 };
  const frontImageUri = await app.keepBodyPicture('front', await encodePng(picture));
  // Marks the side as owed, because `adopt` leaves a picture made here alone only while its push
  // is pending.
  app.updateMuscleDiagramPersonalization({
    frontImageUri,
    frontOutline: OUTLINE,
    frontChoiceId,
    frontPushPending: true,
  });
  return frontImageUri;
}
/**
 * Passes undefined through when the server has no view, so that a waiting expectation can go on
 * polling instead of failing to parse.
 */
const choiceOf = (view: ReturnType<typeof kept>) =>
  view && (JSON.parse(view.dataJson) as { choiceId: string }).choiceId;

test('what changes while a side is sent is sent again', async () => {
  // With an answer held back for 60 and the change made after 30, `hideHead` changes while the
  // save is under way. `push` then finds that the record differs from what it sent and leaves the
  // flag set.
  server.moods.delay = 60;
  const uri = await wear('one');
  const pushed = app.pushMuscleDiagramViewToServer('front', uri);
  await new Promise((done) => setTimeout(done, 30));
  app.updateMuscleDiagramPersonalization({ hideHead: false });
  await pushed;
  expect(app.getMuscleDiagramPersonalizationSnapshot().frontPushPending).toBe(true);
  app.retryPendingMuscleDiagramSync();
  await vi.waitFor(() => expect(app.getMuscleDiagramPersonalizationSnapshot().frontPushPending).toBe(false));
  expect(kept()?.hideHead).toBe(false);
});

test('a removal that the server never heard of does not take the next body with it', async () => {
  await app.pushMuscleDiagramViewToServer('front', await wear('one'));
  // The removal fails and `pendingClear` stays. The next push tries that removal first and breaks
  // off with it, which is why the server still has 'one' and not 'two'.
  Object.assign(server.moods, { status: 503, only: '/muscle-diagram' });
  await app.removeOwnBody();
  const uri = await wear('two');
  await app.pushMuscleDiagramViewToServer('front', uri);
  expect(choiceOf(kept())).toBe('one');
  Object.assign(server.moods, { status: undefined });
  // Now the removal goes through before the picture is sent. In the other order the removal would
  // wipe 'two'.
  app.retryPendingMuscleDiagramSync();
  await vi.waitFor(() => expect(choiceOf(kept())).toBe('two'));
  expect(app.getMuscleDiagramPersonalizationSnapshot()).toMatchObject({
    pendingClear: false,
    frontImageUri: uri,
  });
});

test('a body that was removed without a network is still gone after a sign-out', async () => {
  await app.pushMuscleDiagramViewToServer('front', await wear('one'));
  // Kept now, as `userId()` will give bob's id later.
  const ada = userId();
  Object.assign(server.moods, { status: 503, only: '/muscle-diagram' });
  await app.removeOwnBody();
  await app.signOut();
  Object.assign(server.moods, { status: undefined });
  await signUpAs(app, server, 'bob');
  // Bob's sync must not settle ada's removal. Her body stays on the server until she signs in
  // again and her own sync sends what she owes.
  await app.syncMuscleDiagramPersonalizationFromServer();
  expect(kept(ada)).toBeDefined();
  expect(app.getMuscleDiagramPersonalizationSnapshot().frontImageUri).toBeUndefined();
  await app.signOut();
  await app.login('ada@example.com', PASSWORD);
  await app.syncMuscleDiagramPersonalizationFromServer();
  expect(kept(ada)).toBeUndefined();
});

test('an answer for somebody who has signed out changes nothing for the next person', async () => {
  const uri = await wear('one');
  server.moods.delay = 80;
  const pushed = app.pushMuscleDiagramViewToServer('front', uri);
  await new Promise((done) => setTimeout(done, 20));
  await app.signOut();
  delete server.moods.delay;
  await signUpAs(app, server, 'bob');
  // Serves as a marker: if the late answer to ada's push were applied, it would set bob's flag to
  // false. `isSameVisit` is what stops it.
  app.updateMuscleDiagramPersonalization({ frontPushPending: true });
  await pushed;
  expect(app.getMuscleDiagramPersonalizationSnapshot()).toMatchObject({
    frontPushPending: true,
    frontOutline: null,
  });
  expect(await app.findBodyPicture(uri)).toBeNull();
});

test('copies of the pictures go with the person, also those on their way', async () => {
  const { openDeviceFolder, webFiles } = await import('#/platform/files/deviceFolder.node');
  const url = 'https://pictures.example/front.png';
  // The name of the copy is the address with other characters turned into dashes, so '://' becomes
  // one dash, and '.png' added at the end.
  const name = 'https-pictures-example-front-png.png';
  const isThere = async () => (await openDeviceFolder('body-map-fetched')).find(name) !== null;
  webFiles.set(url, await encodePng({ pixels: new Uint8Array(16).fill(200), width: 2, height: 2 }));
  await app.readBodyBase64(url);
  expect(await isThere()).toBe(true);
  await app.removeOwnBody();
  expect(await isThere()).toBe(false);
  await app.readBodyBase64(url);
  await app.signOut();
  expect(await isThere()).toBe(false);
  // The read is started but not awaited, so the emptying overtakes it. It has to reject and leave
  // no copy behind.
  const late = app.readBodyBase64(url);
  const emptied = app.emptyBodyCopies();
  await expect(late).rejects.toThrow('no longer wanted');
  await emptied;
  expect(await isThere()).toBe(false);
});

test('pictures that are known already are no answer to a new wish', async () => {
  const views = openBodyViews(server.context);
  const make = (view: 'front' | 'back') =>
    views.keepChoices(userId(), view, [{ image: views.keepPicture(userId(), new Uint8Array(1)) }]);
  make('front');
  make('back');
  // Records a wish made now and follows it. Any set made up to ten minutes before still counts as
  // recent.
  const wish = () => {
    app.updateMuscleDiagramPersonalization({ generationPendingSince: Date.now() });
    return app.watchBackgroundMuscleMapGeneration();
  };
  expect(await wish()).toBe('completed');
  const { generatedFront } = app.getMuscleDiagramPersonalizationSnapshot();
  expect(generatedFront).toHaveLength(1);
  // The server's set is still recent enough, but its ids are in the record already, so
  // `hasNewChoices` says no and the wish fails without touching `generatedFront`.
  expect(await wish()).toBe('failed');
  expect(app.getMuscleDiagramPersonalizationSnapshot()).toMatchObject({
    generatedFront,
    generationPendingSince: null,
  });
  // Nothing is pending any more, and `watch` answers 'completed' at once in that case.
  expect(await app.watchBackgroundMuscleMapGeneration()).toBe('completed');
});

test('a wish whose requests are still being sent is not taken for one that failed', async () => {
  const pendingSince = () => app.getMuscleDiagramPersonalizationSnapshot().generationPendingSince;
  app.bodyRequests.areOut = true;
  app.updateMuscleDiagramPersonalization({ generationPendingSince: Date.now() });
  app.followEarlierGeneration(); // the sheet is opened again
  await new Promise((done) => setTimeout(done, 200)); // more than the server's answer takes
  expect(pendingSince()).not.toBeNull();
  // With the flag down the server is asked. It has made nothing for ada, so the watch gives up and
  // clears the wish.
  app.bodyRequests.areOut = false;
  app.followEarlierGeneration();
  await vi.waitFor(() => expect(pendingSince()).toBeNull());
});

test('another device draws the same body, until it is removed there', async () => {
  await app.pushMuscleDiagramViewToServer('front', await wear('one'));
  // Signing out wipes the local record and resets `hasSynced`, so the same device can stand in for
  // another one.
  await app.signOut();
  await app.login('ada@example.com', PASSWORD);
  await app.syncMuscleDiagramPersonalizationFromServer();
  const adopted = app.getMuscleDiagramPersonalizationSnapshot();
  expect(adopted).toMatchObject({ frontOutline: OUTLINE, frontChoiceId: 'one', frontPushPending: false });
  expect(adopted.frontImageUri).toMatch(/^http/);

  // Whoever covers their face sends the picture again, and the server forgets the one before.
  const isThere = () => {
    const { frontImageUri } = app.getMuscleDiagramPersonalizationSnapshot();
    const id = frontImageUri?.split('/').at(-1);
    return id === kept()?.imageUrl.split('/').at(-1);
  };
  const { webFiles } = await import('#/platform/files/deviceFolder.node');
  const picture = await encodePng({ pixels: new Uint8Array(16).fill(200), width: 2, height: 2 });
  // The adopted picture lies at the server's address, and the app has to read it from there to
  // send it again.
  webFiles.set(adopted.frontImageUri ?? '', picture);
  const before = kept()?.imageUrl;
  // `coverFace` stores the opposite of its argument, so passing the present `hideHead` flips it.
  app.coverFace(adopted.hideHead);
  await vi.waitFor(() => expect(kept()?.imageUrl).not.toBe(before));
  await vi.waitFor(() => expect(isThere()).toBe(true));
  const views = openBodyViews(server.context);
  const { dataJson = '', hideHead = false } = kept() ?? {};
  views.save(userId(), 'front', picture, { dataJson, hideHead: !hideHead });
  for (const side of ['front', 'back'] as const) {
    views.keepChoices(userId(), side, [{ image: views.keepPicture(userId(), picture) }]);
  }
  // A sync that succeeded is not repeated until a sign-out or a new start, hence the app is opened
  // again.
  app = await open();
  await app.syncMuscleDiagramPersonalizationFromServer();
  expect(isThere()).toBe(true);
  const choosing = app.getMuscleDiagramPersonalizationSnapshot();
  expect([choosing.hideHead, choosing.generatedFront.length]).toEqual([!hideHead, 1]);

  views.clear(userId());
  app = await open();
  await app.syncMuscleDiagramPersonalizationFromServer();
  expect(app.getMuscleDiagramPersonalizationSnapshot()).toMatchObject({
    frontOutline: null,
    frontChoiceId: null,
    generatedFront: [],
    generatedBack: [],
  });
});

test('whoever covers their face does so on the body that another device has chosen, or removed, since', async () => {
  await app.pushMuscleDiagramViewToServer('front', await wear('one'));
  const views = openBodyViews(server.context);
  const picture = await encodePng({ pixels: new Uint8Array(16).fill(90), width: 2, height: 2 });
  // Plays the other device: the same outline under another choice, saved with the head hidden.
  const dataJson = (kept()?.dataJson ?? '').replace('one', 'two');
  views.save(userId(), 'front', picture, { dataJson, hideHead: true });
  const { webFiles } = await import('#/platform/files/deviceFolder.node');
  const { getMyMuscleDiagramPersonalization } =
    await import('@corvanta/shared/src/api/client/getMyMuscleDiagramPersonalization.generated');
  const { data } = await getMyMuscleDiagramPersonalization();
  webFiles.set(data.front?.imageUrl ?? '', picture);
  app.coverFace(true);
  // `pushFace` adopts the server's body before it sends, and `facePushPending` keeps that adoption
  // from overwriting the new `hideHead`. So 'two' survives with the face covered.
  await vi.waitFor(() => expect(kept()).toMatchObject({ hideHead: false }));
  expect(choiceOf(kept())).toBe('two');
  const isSettled = () => !app.getMuscleDiagramPersonalizationSnapshot().facePushPending;
  await vi.waitFor(() => expect(isSettled()).toBe(true));

  // With the body gone from the server, adopting empties the local side too. There is no picture
  // left to send, and the debt is settled without bringing the body back.
  views.clear(userId());
  app.coverFace(false);
  await vi.waitFor(() => expect(isSettled()).toBe(true));
  expect(kept()).toBeUndefined();
  expect(app.getMuscleDiagramPersonalizationSnapshot().frontImageUri).toBeUndefined();
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { app, server } from '#/lib/session/testing/eachSession';
import type { ChallengeController, ChallengeParticipant } from './ChallengeRoom';
import type { SharedDocument } from '#/lib/collab/openSharedDocument';
import { Doc } from 'yjs';
import { createChallengeRoomStore } from './createChallengeRoomStore';
import type { FinishedRound } from './createChallengeSession';
import { beginRound, readResults, type RoomRound, writeResult } from './roomDocument';

const opened: ChallengeController[] = [];
let ahead = 0;

beforeEach(() => {
  ahead = 0;
  server.context.now = () => Date.now() + ahead;
});
afterEach(() => {
  for (const controller of opened.splice(0)) controller.disconnect();
});

async function enter(id: string, role: 'creator' | 'guest' = 'guest', game?: 'FLAPPY_BURN') {
  expect(app).toBeDefined(); // the addresses of the server are known once the app has started
  const { createChallengeSession } = await import('./createChallengeSession');
  const { openSharedDocument } = await import('#/lib/collab/openSharedDocument');
  const participant: ChallengeParticipant = { id, name: id, color: '#ffffff', avatarUri: null };
  const store = createChallengeRoomStore('ONE_MIN_MAX');
  const told: FinishedRound[] = [];
  let document: SharedDocument | undefined;
  const controller = createChallengeSession({
    roomId: 'one',
    role,
    store,
    localParticipant: participant,
    game,
    onResultsUpdated: (finished) => told.push(finished),
    openDocument: (options) => (document = openSharedDocument(options)),
  });
  opened.push(controller);
  await vi.waitFor(() => expect(store.getSnapshot().connection).toBe('connected'));
  const rows = () =>
    Object.fromEntries(store.getSnapshot().rows.map(({ id: who, count, phase }) => [who, [count, phase]]));
  /** The others see this phone no longer. */
  const vanish = () => document?.presence.setLocalState(null);
  return {
    controller,
    store,
    told,
    rows,
    vanish,
    doc: () => document?.doc ?? new Doc(),
    state: () => store.getSnapshot().meta.state,
  };
}

const start = async (...people: Awaited<ReturnType<typeof enter>>[]) => {
  const [first, ...others] = people;
  for (const { controller } of others) controller.setReady(true);
  await vi.waitFor(() =>
    expect(first?.store.getSnapshot().rows.filter(({ ready }) => ready)).toHaveLength(others.length),
  );
  first?.controller.start();
  for (const { state } of people) await vi.waitFor(() => expect(state()).toBe('live'), 5000);
};

test('whoever is ready plays, and everybody sees what the others have', { timeout: 20_000 }, async () => {
  ahead = 90_000; // both phones are a minute and a half behind
  const [mia, ben, zoe] = [await enter('mia', 'creator'), await enter('ben'), await enter('zoe')];
  await start(mia, ben);
  expect(zoe.store.getSnapshot().meta.playerIds).toEqual(['mia', 'ben']);
  mia.controller.reportCount(2);
  ben.controller.reportCount(3);
  zoe.controller.reportCount(50); // only watches
  await vi.waitFor(() => expect(zoe.rows()).toEqual({ mia: [2, 'counting'], ben: [3, 'counting'] }));

  // Ben's phone goes, and he comes back to the round with what he had.
  ben.controller.commitFinal();
  ben.controller.disconnect();
  const again = await enter('ben');
  await vi.waitFor(() => expect(again.rows().ben?.[0]).toBe(3));
  again.controller.reportCount(4);
  again.controller.commitFinal();
  mia.controller.commitFinal();
  await vi.waitFor(() => expect(mia.state()).toBe('finished'));
  await vi.waitFor(() =>
    expect(
      mia.told
        .at(-1)
        ?.results.map(({ id, count, final }) => [id, count, final])
        .toSorted(),
    ).toEqual([
      ['ben', 4, true],
      ['mia', 2, true],
    ]),
  );
  expect(zoe.told).toEqual([]);

  mia.controller.rematch();
  await vi.waitFor(() => expect(zoe.state()).toBe('lobby'));
  expect(mia.rows()).toMatchObject({ mia: [0, 'joined'], zoe: [0, 'joined'] });
});

test(
  'whoever had no signal goes on, and whoever has left hears how it ends',
  { timeout: 20_000 },
  async () => {
    const [mia, ben] = [await enter('mia', 'creator'), await enter('ben')];
    await start(mia, ben);
    mia.vanish();
    const rowOfMia = () => ben.store.getSnapshot().rows.find(({ id }) => id === 'mia');
    await vi.waitFor(() => expect(rowOfMia()?.connected).toBe(false));
    ben.controller.reportCount(3);
    ben.controller.commitFinal();
    ben.controller.disconnect();
    await vi.waitFor(() => expect(mia.rows().ben).toEqual([3, 'done']));
    expect(mia.state()).toBe('live');
    mia.controller.reportCount(5);
    mia.controller.commitFinal();
    const countOfMia = () => ben.told.at(-1)?.results.find(({ id }) => id === 'mia')?.count;
    await vi.waitFor(() => expect(countOfMia()).toBe(5));
  },
);

test('when the host is gone, whoever has been there longest can start', async () => {
  const [mia, ben, zoe] = [await enter('mia', 'creator'), await enter('ben'), await enter('zoe')];
  const starter = () => zoe.store.getSnapshot().meta.starterId;
  await vi.waitFor(() => expect(starter()).toBe('mia'));
  mia.controller.disconnect();
  await vi.waitFor(() => expect(starter()).toBe('ben'));
  ben.controller.setAble(false); // he has no camera
  await vi.waitFor(() => expect(starter()).toBe('zoe'));
});

test('a flight is over once all birds are down', { timeout: 20_000 }, async () => {
  const [mia, ben] = [await enter('mia', 'creator', 'FLAPPY_BURN'), await enter('ben')];
  await start(mia, ben);
  mia.controller.reportFlight({ altitude: 0.4, score: 2 });
  await vi.waitFor(() => expect(ben.store.getGhosts().get('mia')).toBe(0.4));
  await vi.waitFor(() => expect(ben.rows().mia).toBeDefined());
  const redrawn = vi.fn<() => void>();
  const stop = ben.store.subscribe(redrawn);
  for (const altitude of [0.5, 0.6, 0.7]) {
    await new Promise((resolve) => setTimeout(resolve, 100)); // others are told only so often
    mia.controller.reportFlight({ altitude, score: 2 });
  }
  await vi.waitFor(() => expect(ben.store.getGhosts().get('mia')).toBe(0.7));
  expect(redrawn).not.toHaveBeenCalled();
  stop();
  mia.controller.reportCrash({ score: 2, survivedMs: 9000 });
  expect(mia.state()).toBe('live');
  ben.controller.reportCrash({ score: 0, survivedMs: 4000 });
  await vi.waitFor(() => expect(mia.state()).toBe('finished'));
  expect(mia.told.at(-1)?.results.find(({ id }) => id === 'mia')).toMatchObject({
    score: 2,
    survivedMs: 9000,
  });
});

test('what strangers write counts neither for others nor as a round', { timeout: 20_000 }, async () => {
  const [mia, eve] = [await enter('mia', 'creator'), await enter('eve')];
  const aYear = Date.now() + 365 * 24 * 60 * 60_000;
  const odd = { game: 'ONE_MIN_MAX', seed: null, players: [{ id: 'eve' }] };
  eve
    .doc()
    .getMap('room')
    .set('round', { ...odd, startAtMs: aYear, endAtMs: aYear + 60_000 });
  eve
    .doc()
    .getMap('room')
    .set('round', { ...odd, startAtMs: Date.now(), endAtMs: aYear });
  await vi.waitFor(() => expect(mia.doc().getMap('room').has('round')).toBe(true));
  expect(mia.state()).toBe('lobby');

  await start(mia, eve);
  mia.controller.reportCount(2);
  await vi.waitFor(() => expect(eve.rows().mia).toEqual([2, 'counting']));
  const { startAtMs } = mia.store.getSnapshot().meta;
  const forged = { id: 'mia', name: 'mia', color: '#ffffff', count: 150, final: true };
  eve.doc().getMap(`results:${startAtMs}`).set('mia', forged);
  await vi.waitFor(() => expect(mia.doc().getMap(`results:${startAtMs}`).get('mia')).toEqual(forged));
  expect(mia.rows().mia).toEqual([2, 'counting']);
  // The next round begins while she is still in this one.
  const next = Date.now() + 3000;
  const players = [{ id: 'eve', name: 'eve', color: '#ffffff', avatarUri: null }];
  beginRound(eve.doc(), {
    startAtMs: next,
    endAtMs: next + 60_000,
    game: 'ONE_MIN_MAX',
    seed: null,
    players,
  });
  await vi.waitFor(() => expect(mia.told.at(-1)?.results.find(({ id }) => id === 'mia')?.count).toBe(2));
});

test('a new round leaves only the results of the one before', () => {
  const doc = new Doc();
  const rounds = [1, 2, 3, 4].map((at): RoomRound => ({
    startAtMs: at,
    endAtMs: at + 1,
    game: 'ONE_MIN_MAX',
    seed: null,
    players: [],
  }));
  const result = { id: 'mia', name: 'mia', color: '#ffffff', avatarUri: null, count: 3, final: true };
  for (const round of rounds) {
    beginRound(doc, round);
    writeResult(doc, round, result);
  }
  expect(rounds.map((round) => readResults(doc, round).length)).toEqual([0, 0, 1, 1]);
});

import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import type { RequestFn } from '@corvanta/shared/src/api/client';
import { start } from '../../../../server/src/start';
import { openSyncRows } from '../../../../server/src/sync/syncRows';
import { openServerFields } from '../../../../server/src/training/workouts/serverFields';
import { signedIn } from '../../../../server/src/testing/signedIn';
import { createChance } from '@corvanta/shared/src/testing/chance';
import { change } from './changeRecord';
import { createMortalDisk } from './mortalDisk';
import { goalKind, recordKinds } from './recordKinds';
import { travel } from './roughNetwork';
import { startDevice } from './startDevice';
import {
  DELETED,
  keyOf,
  type Payload,
  type Phone,
  type PhoneSettings,
  readRecords,
  tell,
  tellStoryOf,
  type World,
} from './world';

const STEPS = 300;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/**
 * Two devices of one person and the server through some hundred random steps. In the end all three must hold the same
 * records, and each record as one of the devices last left it. Everything random comes from the seed, so a run that
 * fails does so again.
 */
export async function runConvergence(seed: number): Promise<void> {
  const world = await createWorld(seed);
  try {
    for (let step = 0; step < STEPS; step += 1) await takeStep(world);
    await comeToRest(world);
    await checkRecords(world);
  } catch (failure) {
    const { message } = failure as Error;
    throw new Error(`Seed ${seed}: ${message}\n${tellStoryOf(world, message)}`, { cause: failure });
  } finally {
    for (const { folder } of world.phones) rmSync(folder, { recursive: true });
    await world.server.close();
  }
}

async function createWorld(seed: number): Promise<World> {
  const chance = createChance(seed);
  const clock = { now: Date.parse('2026-03-01T10:00:00Z') };
  const server = await start({ clock: () => clock.now });
  const world: World = {
    chance,
    clock,
    server,
    account: signedIn(server, 'mia'),
    guest: signedIn(server, 'leo'),
    guestsTasks: new Set(),
    phones: [],
    changes: 0,
    isCalm: false,
    pushes: 0,
    onTheWay: undefined,
    story: [],
  };
  for (const name of ['a', 'b']) {
    const folder = mkdtempSync(join(tmpdir(), 'corvanta-'));
    const clockError = Math.round((chance.draw() - 0.5) * 10 * MINUTE);
    const phone: PhoneSettings = {
      name,
      folder,
      clockError,
      isOnline: true,
      isLent: false,
      isIncomplete: false,
      marks: new Map(),
    };
    world.phones.push(Object.assign(phone, await startApp(world, phone)));
  }
  return world;
}

async function startApp(world: World, phone: PhoneSettings) {
  const disk = createMortalDisk();
  /** If the app was closed, what it had sent still arrives, but the answer is lost. */
  const mortal =
    (reach: RequestFn): RequestFn =>
    async (request) => {
      const answer = reach(request);
      world.onTheWay = answer.catch(() => undefined);
      const response = await answer;
      return disk.isDead() ? new Promise(() => {}) : response;
    };
  const app = await startDevice({
    server: world.server,
    account: world.account,
    sessionId: phone.name,
    folder: phone.folder,
    now: () => world.clock.now + phone.clockError,
    random: world.chance.draw,
    disk: disk.wrap,
    network: (reach) => (request) => travel(world, phone, request, mortal(reach)),
  });
  return { app, disk };
}

async function takeStep(world: World): Promise<void> {
  const { chance, clock } = world;
  const phone = chance.pick(world.phones);
  clock.now += chance.below(chance.pick([2, 1000, MINUTE, 60 * MINUTE]));
  if (chance.happens(0.05)) phone.isOnline = !phone.isOnline;
  if (chance.happens(0.01)) phone.clockError = Math.round((chance.draw() - 0.5) * 2 * DAY);
  if (chance.happens(0.05)) phone.disk.dieAfter(1 + chance.below(60));
  phone.disk.refuse(chance.happens(0.05) ? 1 + chance.below(3) : 0);
  await Promise.race([act(world, phone), phone.disk.death]);
  if (chance.happens(0.01)) await phone.disk.die();
  if (!phone.disk.isDead()) return;
  await world.onTheWay;
  tell(world, phone, 'starts again');
  Object.assign(phone, await startApp(world, phone));
  if (phone.isLent) await takeBack(world, phone);
}

async function act(world: World, phone: Phone): Promise<unknown> {
  const doing = world.chance.pickWeighted({ change: 60, sync: 20, both: 10, lend: 1 });
  switch (doing) {
    case 'change':
      return change(world, phone);
    case 'sync':
      return syncOnce(world, phone);
    case 'both':
      return Promise.all([syncOnce(world, phone), change(world, phone)]);
    case 'lend':
      return lend(world, phone);
  }
}

/** Another person signs in, perhaps during a sync, and logs something. Then the owner signs in again. */
async function lend(world: World, phone: Phone): Promise<void> {
  const { chance, guest, guestsTasks } = world;
  phone.isLent = true;
  phone.disk.refuse(0); // nobody could sign in
  const syncing = chance.happens(0.5) && syncOnce(world, phone);
  tell(world, phone, 'is lent');
  await phone.app.signIn(guest);
  await syncing;
  world.changes += 1;
  const id = `guest-${world.changes}`;
  await phone.app.upsertLocalQuickTask({ quickTaskId: id, title: id });
  guestsTasks.add(id);
  if (chance.happens(0.5)) await syncOnce(world, phone);
  await takeBack(world, phone);
}

async function takeBack(world: World, phone: Phone): Promise<void> {
  await phone.app.signIn(world.account);
  phone.isLent = false;
  phone.isIncomplete = true;
  tell(world, phone, 'is given back');
}

async function syncOnce(world: World, phone: Phone): Promise<void> {
  tell(world, phone, 'syncs');
  try {
    await phone.app.syncDatabase({});
    phone.isIncomplete = phone.isLent;
  } catch (failure) {
    tell(world, phone, `fails: ${(failure as Error).message}`);
  }
}

async function comeToRest(world: World): Promise<void> {
  world.isCalm = true;
  for (const phone of world.phones) {
    phone.disk.dieAfter(Infinity);
    phone.disk.refuse(0);
    await phone.app.signIn(world.guest);
    await phone.app.syncDatabase({});
    await phone.app.signIn(world.account);
  }
  for (let round = 0; round < 3; round += 1) {
    world.clock.now += DAY;
    for (const phone of world.phones) await phone.app.syncDatabase({});
  }
  world.pushes = 0;
  for (const { name, app } of world.phones) {
    await app.syncDatabase({});
    if (world.pushes > 0 || (await app.hasPendingLocalSyncChanges()))
      throw new Error(`${name} still has something to send`);
  }
}

async function checkRecords(world: World): Promise<void> {
  const rows = openSyncRows(world.server.context);
  const withServerFields = openServerFields(world.server.context);
  const guestsTasks = new Set(rows.list(world.guest.userId, 'quick_tasks').map(({ id }) => id));
  const lost = [...world.guestsTasks].filter((id) => !guestsTasks.has(id));
  const mixedUp = [...guestsTasks].filter((id) => !id.startsWith('guest'));
  if (lost.length + mixedUp.length > 0)
    throw new Error(`The guest lost ${lost.join()}, and was given ${mixedUp.join()}`);
  for (const kind of recordKinds) {
    const atServer = new Map(
      rows
        .list(world.account.userId, kind.table)
        .map((row) => [row.id, JSON.parse(withServerFields(row)) as Payload]),
    );
    for (const id of kind.ids) {
      const key = keyOf(kind, id);
      const record = atServer.get(id);
      const name = kind.goalOf ? `${key} of ${keyOf(goalKind, kind.goalOf(id))}` : key;
      for (const phone of world.phones) {
        const onPhone = (await readRecords(phone, kind)).get(id);
        if (isDeepStrictEqual(onPhone, record)) continue;
        throw new Error(
          `${name} is ${describe(onPhone)} on ${phone.name} and ${describe(record)} at the server`,
        );
      }
      const possible = new Set(world.phones.flatMap(({ marks }) => [...(marks.get(key) ?? [])]));
      if (possible.size === 0) continue;
      // An entry is deleted with its goal.
      if (kind.goalOf || kind.mayVanish) possible.add(DELETED);
      const mark = record ? String(kind.markOf(record)) : DELETED;
      if (!possible.has(mark))
        throw new Error(`${name} is ${mark}, but was last ${[...possible].join(' or ')}`);
    }
  }
}

const describe = (record: Payload | undefined) => (record ? JSON.stringify(record) : DELETED);

import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { type ApiRequest, NetworkError, type RequestFn } from '@corvanta/shared/src/api/client';
import {
  type SyncedTable,
  syncIdFields,
  type SyncRecord,
  type SyncRequest,
  type SyncResponse,
  type TableChangeSet,
} from '@corvanta/shared/src/sync/protocol';
import { type RunningServer, start } from '../../../../server/src/start';
import { openSyncRows } from '../../../../server/src/sync/syncRows';
import { signedIn } from '../../../../server/src/testing/signedIn';
import { type Chance, createChance } from './chance';
import { createMortalDisk, type MortalDisk } from './mortalDisk';
import { type RecordKind, recordKinds } from './recordKinds';
import { type Device, startDevice } from './startDevice';

const STEPS = 300;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const DELETED = 'deleted';

interface PhoneSettings {
  name: string;
  folder: string;
  /** Milliseconds by which its clock is wrong. */
  clockError: number;
  isOnline: boolean;
  /** What it last made of each record; several marks when it died while writing. */
  marks: Map<string, Set<string>>;
}

interface Phone extends PhoneSettings {
  app: Device;
  disk: MortalDisk;
}

interface World {
  chance: Chance;
  clock: { now: number };
  server: RunningServer;
  account: ReturnType<typeof signedIn>;
  phones: Phone[];
  changes: number;
  /** Nothing goes wrong any more. */
  isCalm: boolean;
  pushes: number;
  /** The last request. */
  onTheWay: Promise<unknown> | undefined;
  /** Everything that happened, some of it to one record, for whoever has to find a fault. */
  story: { line: string; key: string | undefined }[];
}

interface Target {
  kind: RecordKind;
  id: string;
}

type Payload = Record<string, unknown>;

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
    const settings = { name, folder, clockError, isOnline: true, marks: new Map() };
    world.phones.push({ ...settings, ...(await startApp(world, settings)) });
  }
  return world;
}

async function startApp(world: World, phone: PhoneSettings) {
  const disk = createMortalDisk();
  /** What was sent before the app died arrives, but nobody takes the answer. */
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
  if (chance.happens(0.05)) phone.disk.dieAfter(1 + chance.below(60));
  const doing = chance.pickWeighted({ change: 6, sync: 2, both: 1 });
  await Promise.race([
    Promise.all([doing !== 'change' && syncOnce(world, phone), doing !== 'sync' && change(world, phone)]),
    phone.disk.death,
  ]);
  if (chance.happens(0.01)) await phone.disk.die();
  if (!phone.disk.isDead()) return;
  await world.onTheWay;
  tell(world, phone, 'starts again');
  Object.assign(phone, await startApp(world, phone));
}

async function syncOnce(world: World, phone: Phone): Promise<void> {
  tell(world, phone, 'syncs');
  await phone.app.syncDatabase({}).catch((failure: Error) => tell(world, phone, `fails: ${failure.message}`));
}

const pickRecord = (chance: Chance): Target => {
  const kind = chance.pick(recordKinds);
  return { kind, id: chance.pick(kind.ids) };
};

const recordsIn = ({ changes }: SyncRequest): Target[] =>
  toRows(changes).flatMap(({ table, id }) => {
    const kind = recordKinds.find((one) => one.table === table && one.ids.includes(id));
    return kind ? { kind, id } : [];
  });

/** Changes or deletes a record as a person does: only what the device shows. */
async function change(world: World, phone: Phone, { kind, id } = pickRecord(world.chance)): Promise<void> {
  const { chance } = world;
  const live = await readRecords(phone, kind);
  const goals = kind.goalOf && (await readRecords(phone, goalKind));
  if (kind.goalOf && !goals?.has(kind.goalOf(id))) return;
  if (kind.staysDeleted && !live.has(id) && (await hasTombstone(phone, kind, id))) return;
  const removes = kind.remove && live.has(id) && chance.happens(0.25);
  world.changes += 1;
  const mark = removes ? DELETED : `${phone.name}${world.changes}`;
  const key = keyOf(kind, id);
  tell(world, phone, `makes it ${mark}`, key);
  // Until the write is confirmed, both are possible: the app may die.
  const before = phone.marks.get(key) ?? [DELETED];
  phone.marks.set(key, new Set([...before, mark]));
  await (removes ? kind.remove?.(phone.app, id) : kind.write(phone.app, id, mark, world.clock.now));
  phone.marks.set(key, new Set([mark]));
}

const goalKind = recordKinds.find(({ table }) => table === 'goal_instances') as RecordKind;

const keyOf = ({ table }: RecordKind, id: string) => `${table}:${id}`;

function tell(world: World, { name, clockError }: PhoneSettings, what: string, key?: string) {
  const at = new Date(world.clock.now + clockError).toISOString();
  world.story.push({ key, line: `${at} ${name} ${what}` });
}

/** What happened to the records that the message names, and to all. */
const tellStoryOf = ({ story }: World, message: string) =>
  story.flatMap(({ line, key }) => (!key || message.includes(`${key} `) ? line : [])).join('\n');

/** Tells each row that goes either way. */
function tellRows(world: World, phone: PhoneSettings, verb: string, changes: SyncRequest['changes'] = {}) {
  for (const { table, id, record } of toRows(changes)) {
    tell(world, phone, `${verb} ${record?.payloadJson ?? DELETED}`, `${table}:${id}`);
  }
}

const toRows = (changes: SyncRequest['changes']) =>
  (Object.entries(changes) as [SyncedTable, TableChangeSet][]).flatMap(
    ([table, { created, updated, deleted }]) => [
      ...[...created, ...updated].map((record) => ({
        table,
        id: String(record[syncIdFields[table]]),
        record,
      })),
      ...deleted.map((id) => ({ table, id, record: undefined })),
    ],
  );

/** The way of a request, on which much can happen. */
async function travel(
  world: World,
  phone: PhoneSettings,
  request: ApiRequest,
  server: RequestFn,
): ReturnType<RequestFn> {
  const { chance } = world;
  const reach: RequestFn = async (passed) => {
    tellRows(world, phone, 'sends', (passed.data as SyncRequest).changes);
    const response = await server(passed);
    tellRows(world, phone, 'is sent', (response.data as { data: SyncResponse }).data.changes);
    return response;
  };
  if (!(request.data as SyncRequest).pull) world.pushes += 1;
  if (world.isCalm) return reach(request);
  if (!phone.isOnline) throw new NetworkError('offline');

  const mood = chance.pickWeighted({ fine: 80, lost: 6, busy: 6, '422': 2, '429': 2, '503': 4 });
  if (mood !== 'fine') tell(world, phone, `meets ${mood}`);
  const changeMeanwhile = async () => {
    const current = world.phones.find(({ name }) => name === phone.name);
    if (!current || !chance.happens(0.3)) return;
    // Mostly what is being sent: that is where a change is easily lost.
    const sent = recordsIn(request.data as SyncRequest);
    await change(world, current, sent.length > 0 && chance.happens(0.7) ? chance.pick(sent) : undefined);
  };
  await changeMeanwhile();
  switch (mood) {
    case 'fine':
    case 'lost': {
      const response = await reach(request);
      await changeMeanwhile();
      if (mood === 'lost') throw new NetworkError('The answer was lost.');
      return response;
    }
    case 'busy':
      return refuseOneRow(world, request, reach);
    case '422':
    case '429':
    case '503':
      throw Object.assign(new Error(`status ${mood}`), { status: Number(mood) });
  }
}

/** The server takes all rows but one, which it refuses for now. */
async function refuseOneRow({ chance }: World, request: ApiRequest, reach: RequestFn): ReturnType<RequestFn> {
  const sent = request.data as SyncRequest;
  const rows = toRows(sent.changes);
  if (rows.length === 0) return reach(request);
  const { table, id } = chance.pick(rows);
  const { created = [], updated = [], deleted = [] } = sent.changes[table] ?? {};
  const isOther = (record: SyncRecord) => record[syncIdFields[table]] !== id;
  const others = {
    created: created.filter(isOther),
    updated: updated.filter(isOther),
    deleted: deleted.filter((other) => other !== id),
  };
  const response = await reach({
    ...request,
    data: { ...sent, changes: { ...sent.changes, [table]: others } },
  });
  const { data } = response.data as { data: SyncResponse };
  data.acknowledgements[table]?.rejected.push({ id, operation: 'updated', reasonCode: 'busy' });
  return response;
}

async function comeToRest(world: World): Promise<void> {
  world.isCalm = true;
  for (const phone of world.phones) phone.disk.dieAfter(Infinity);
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
  for (const kind of recordKinds) {
    const atServer = new Map(
      rows
        .list(world.account.userId, kind.table)
        .map(({ id, payload }) => [id, JSON.parse(payload) as Payload]),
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
      // An entry goes with its goal.
      if (kind.goalOf) possible.add(DELETED);
      const mark = record ? String(kind.markOf(record)) : DELETED;
      if (!possible.has(mark))
        throw new Error(`${name} is ${mark}, but was last ${[...possible].join(' or ')}`);
    }
  }
}

const describe = (record: Payload | undefined) => (record ? JSON.stringify(record) : DELETED);

/** The live records of a phone, as they are at the server. Throws when it has one twice. */
async function readRecords({ app, name }: Phone, { table }: RecordKind): Promise<Map<string, Payload>> {
  const found = await app.database.fetchRaw<{ payload: string }>(
    `SELECT payload FROM "${table}" WHERE deleted_at = 0`,
  );
  const records = new Map<string, Payload>();
  for (const { payload } of found) {
    const { serverUpdatedAt: _version, syncAction: _action, ...record } = JSON.parse(payload) as Payload;
    const id = String(record[syncIdFields[table]]);
    if (records.has(id)) throw new Error(`${table}:${id} is twice on ${name}`);
    records.set(id, record);
  }
  return records;
}

async function hasTombstone({ app }: Phone, { table }: RecordKind, id: string): Promise<boolean> {
  const found = await app.database.fetchRaw(
    `SELECT 1 FROM "${table}" WHERE deleted_at > 0 AND payload ->> '${syncIdFields[table]}' = ?`,
    [id],
  );
  return found.length > 0;
}

import { syncIdFields } from '@corvanta/shared/src/sync/protocol';
import type { RunningServer } from '../../../../server/src/start';
import type { signedIn } from '../../../../server/src/testing/signedIn';
import type { Chance } from './chance';
import type { MortalDisk } from './mortalDisk';
import type { RecordKind } from './recordKinds';
import type { Device } from './startDevice';

export const DELETED = 'deleted';

export interface PhoneSettings {
  name: string;
  folder: string;
  /** Milliseconds by which its clock is wrong. */
  clockError: number;
  isOnline: boolean;
  /** Somebody else is signed in, or about to be. */
  isLent: boolean;
  /** It has its owner's records again, but for what only the server has. */
  isIncomplete: boolean;
  /** What it last made of each record; several marks when it died while writing. */
  marks: Map<string, Set<string>>;
}

export interface Phone extends PhoneSettings {
  app: Device;
  disk: MortalDisk;
}

export interface World {
  chance: Chance;
  clock: { now: number };
  server: RunningServer;
  account: ReturnType<typeof signedIn>;
  /** Who borrows the phones now and then, and the tasks that he is sure to have written. */
  guest: ReturnType<typeof signedIn>;
  guestsTasks: Set<string>;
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

export interface Target {
  kind: RecordKind;
  id: string;
}

export type Payload = Record<string, unknown>;

export const keyOf = ({ table }: RecordKind, id: string) => `${table}:${id}`;

export function tell(world: World, { name, clockError }: PhoneSettings, what: string, key?: string) {
  const at = new Date(world.clock.now + clockError).toISOString();
  world.story.push({ key, line: `${at} ${name} ${what}` });
}

/** What happened to the records that the message names, and to all. */
export const tellStoryOf = ({ story }: World, message: string) =>
  story.flatMap(({ line, key }) => (!key || message.includes(`${key} `) ? line : [])).join('\n');

/** The live records of a phone, as they are at the server. Throws when it has one twice. */
export async function readRecords(
  { app, name }: Phone,
  { table }: RecordKind,
): Promise<Map<string, Payload>> {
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

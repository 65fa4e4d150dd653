import { goalCadenceEnum } from '@corvanta/shared/src/api/valueSets/goalCadenceEnum.generated';
import { goalMeasurementTypeEnum } from '@corvanta/shared/src/api/valueSets/goalMeasurementTypeEnum.generated';
import { goalTrackingSourceEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingSourceEnum.generated';
import { loggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { joinDailyActivities } from '@corvanta/shared/src/health/joinDailyActivities';
import { asShoppingList } from '@corvanta/shared/src/meals/asShoppingList';
import { isFutureSchema, parseMealPlan } from '@corvanta/shared/src/meal-plans/parseMealPlan';
import { mergeMealPlans } from '@corvanta/shared/src/meal-plans/mergeMealPlans';
import { mergeShoppingLists } from '@corvanta/shared/src/meals/mergeShoppingLists';
import { joinProgramProgress } from '@corvanta/shared/src/programs/joinProgramProgress';
import {
  type Acknowledgement,
  pullOnlyTables,
  type Rejection,
  type SyncedTable,
  syncIdFields,
} from '@corvanta/shared/src/sync/protocol';
import { readList, readRecord } from '../input.ts';
import { parseJson } from '../parseJson.ts';
import { withoutServerFields } from '../workouts/serverFields.ts';
import type { SyncRow, SyncRows } from './syncRows.ts';

/** Several people follow the same program, and each has a progress row under the program's id. */
const SHARED_IDS: readonly SyncedTable[] = ['user_program_progress'];

export type PushedTable = Exclude<SyncedTable, (typeof pullOnlyTables)[number]>;

export const isPushedTable = (name: string): name is PushedTable =>
  Object.hasOwn(syncIdFields, name) && !pullOnlyTables.some((table) => table === name);

type Refused = Pick<Rejection, 'reasonCode' | 'message'>;
type Accepted = { version: number };

interface Target {
  rows: SyncRows;
  userId: string;
  table: SyncedTable;
}

/** Stores what a device sent for one table. A row that cannot be taken is refused by itself: the others still count. */
export function acceptChanges(
  rows: SyncRows,
  userId: string,
  table: PushedTable,
  sent: Record<string, unknown>,
): Acknowledgement {
  const target = { rows, userId, table };
  const accepted = { created: [] as string[], updated: [] as string[], deleted: [] as string[] };
  const rejected: Rejection[] = [];
  const versionTokens = new Map<string, string>();

  for (const operation of ['created', 'updated'] as const) {
    for (const record of readList(sent, operation).map(readRecord)) {
      const id = toText(record[syncIdFields[table]]);
      const outcome = store(target, operation, id, record);
      if ('reasonCode' in outcome) {
        rejected.push({ id, operation, ...outcome });
        continue;
      }
      accepted[operation].push(id);
      versionTokens.set(id, toVersionToken(outcome.version));
    }
  }
  for (const id of readList(sent, 'deleted').map(toText)) {
    const refused = refuseOthers(target, id);
    if (refused) {
      rejected.push({ id, operation: 'deleted', ...refused });
      continue;
    }
    rows.remove(userId, table, id);
    accepted.deleted.push(id);
  }
  return { ...accepted, rejected, versionTokens: Object.fromEntries(versionTokens) };
}

export const toVersionToken = (version: number) => new Date(version).toISOString();

function store(
  target: Target,
  operation: 'created' | 'updated',
  id: string,
  record: Record<string, unknown>,
): Accepted | Refused {
  const { rows, userId, table } = target;
  const refused = refuseOthers(target, id);
  if (refused) return refused;
  // Others read recipes with their author and their allergens, which must not come from a device.
  if (table === 'recipes') return invalid('Recipes are saved by their own operation.');
  const payload = readPayload(table, id, record.payloadJson);
  if (typeof payload !== 'string') return payload;

  // An edit of a deleted record brings it back, whatever version it builds on.
  const live = rows.findLive(userId, table, id);
  // The answer to the first request was lost and the device sends it again. Nothing has changed, so other devices
  // aren't informed.
  if (live?.payload === payload) return live;
  const knowsVersion = table === 'workouts' && operation === 'updated';
  if (live && knowsVersion && isOutdated(record.versionToken, live.version)) {
    return { reasonCode: 'version_conflict', message: 'Another device has changed this workout.' };
  }
  const stored = live ? join(rows, live, payload, record.updatedAt) : payload;
  if (stored === payload || !Object.hasOwn(joinsWithPast, table)) {
    return { version: rows.put(userId, table, id, stored) };
  }
  // The device's next change builds on what it has sent, not on what that was joined with.
  const version = rows.put(userId, table, id, payload);
  rows.put(userId, table, id, stored);
  return { version };
}

/** What is kept when another device may have changed the record, too. In most tables the last write counts. */
function join(rows: SyncRows, live: SyncRow, payload: string, basis: unknown): string {
  const joinWithPast = joinsWithPast[live.table];
  if (joinWithPast) {
    const version = typeof basis === 'string' ? Date.parse(basis) : NaN;
    if (version === live.version) return payload;
    const before = rows.readPast(live.userId, live.id, version || 0);
    const joined = joinWithPast(before, JSON.parse(live.payload), JSON.parse(payload));
    return joined ? JSON.stringify(joined) : payload;
  }
  if (live.table === 'daily_activities') return joinRecords(joinDailyActivities, live, payload);
  return live.table === 'user_program_progress' ? joinRecords(joinProgramProgress, live, payload) : payload;
}

const joinRecords = <Payload>(
  joined: (stored: Payload, sent: Payload) => Payload,
  live: SyncRow,
  payload: string,
) => JSON.stringify(joined(JSON.parse(live.payload) as Payload, JSON.parse(payload) as Payload));

type JoinWithPast = (before: unknown, stored: unknown, sent: unknown) => object | null;

/** These are joined by what each device has changed since the version that it builds on. */
const joinsWithPast: Partial<Record<SyncedTable, JoinWithPast>> = {
  /** Somebody ticks a list off in the shop while somebody else writes on it at home. */
  shopping_lists: (...versions) => {
    const [before = null, stored, sent] = versions.map(asShoppingList);
    return stored && sent ? mergeShoppingLists(before, stored, sent) : null;
  },
  /** Somebody logs a planned meal on the phone while the plan lies open on the tablet. */
  meal_plans: (...versions) => {
    if (!versions[0] || versions.some(isFutureSchema)) return null;
    const [before, stored, sent] = versions.map((version) => parseMealPlan(version));
    return before && stored && sent ? mergeMealPlans(before, stored, sent) : null;
  },
};

/** Of workouts and shopping lists alone it matters what an edit builds on. */
const isOutdated = (versionToken: unknown, version: number) =>
  typeof versionToken === 'string' && Date.parse(versionToken) < version;

function refuseOthers({ rows, userId, table }: Target, id: string): Refused | undefined {
  if (!id) return { reasonCode: 'missing_id' };
  const stored = rows.find(userId, table, id);
  const isOthers = stored && stored.userId !== userId && !SHARED_IDS.includes(table);
  return isOthers || (table === 'goal_instances' && isMembersCopy(stored))
    ? { reasonCode: 'not_owner', message: 'This record is not yours.' }
    : undefined;
}

/** Members of a shared goal have it on their devices. Only its owner changes it. */
const isMembersCopy = (stored: SyncRow | undefined) =>
  stored !== undefined && !stored.isDeleted && (JSON.parse(stored.payload) as GoalInstance).isOwner === false;

/** What the server and other people's devices work with: a value that none of them knows would stop them. */
const CHOICES: Partial<Record<SyncedTable, Record<string, Record<string, unknown>>>> = {
  diary_entries: { loggedVia: loggedViaEnum },
  goal_instances: {
    cadence: goalCadenceEnum,
    measurementType: goalMeasurementTypeEnum,
    trackingSource: goalTrackingSourceEnum,
  },
};

/** The record to store, without what only concerns the device that sent it. */
function readPayload(table: SyncedTable, id: string, text: unknown): string | Refused {
  if (typeof text !== 'string' || text.trim() === '') return { reasonCode: 'missing_payload' };
  const payload = parseRecord(text);
  if (!payload) return invalid('The payload is no JSON object that can be read.');
  const idField = syncIdFields[table];
  if ((payload[idField] ?? id) !== id) return invalid(`The payload has another ${idField}.`);
  for (const [field, choices] of Object.entries(CHOICES[table] ?? {})) {
    const chosen = payload[field] ?? undefined;
    if (chosen !== undefined && !Object.values(choices).includes(chosen)) {
      return invalid(`The payload has an unknown ${field}.`);
    }
  }
  const { syncAction: _action, serverUpdatedAt: _basis, ...sent } = payload;
  const record = table === 'workouts' ? withoutServerFields(sent) : sent;
  // Devices refuse a whole table's changes when one record does not name itself.
  return JSON.stringify({ ...record, [idField]: id });
}

function parseRecord(text: string): Record<string, unknown> | undefined {
  try {
    return readRecord(parseJson(text));
  } catch {
    return undefined;
  }
}

const invalid = (message: string): Refused => ({ reasonCode: 'invalid_payload', message });

const toText = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

import { type ApiRequest, NetworkError, type RequestFn } from '@corvanta/shared/src/api/client';
import {
  type SyncedTable,
  syncIdFields,
  type SyncRecord,
  type SyncRequest,
  type SyncResponse,
  type TableChangeSet,
} from '@corvanta/shared/src/sync/protocol';
import { openSyncRows } from '../../../../server/src/sync/syncRows';
import { change } from './changeRecord';
import { recordKinds } from './recordKinds';
import { DELETED, type PhoneSettings, tell, type Target, type World } from './world';

type Answer = { data: SyncResponse };

/** Sends a request through a network on which much can go wrong. */
export async function travel(
  world: World,
  phone: PhoneSettings,
  request: ApiRequest,
  server: RequestFn,
): ReturnType<RequestFn> {
  const { chance } = world;
  const reach: RequestFn = async (passed) => {
    tellRows(world, phone, 'sends', (passed.data as SyncRequest).changes);
    const response = await server(passed);
    if (!world.isCalm && !phone.isLent) cutPage(world, passed.data as SyncRequest, response.data as Answer);
    tellRows(world, phone, 'is sent', (response.data as Answer).data.changes);
    return response;
  };
  if (!(request.data as SyncRequest).pull) world.pushes += 1;
  if (world.isCalm) return reach(request);
  if (!phone.isOnline) throw new NetworkError('offline');

  const mood = chance.pickWeighted({ fine: 80, lost: 6, busy: 6, '422': 2, '429': 2, '503': 4 });
  if (mood !== 'fine') tell(world, phone, `meets ${mood}`);
  const changeMeanwhile = async () => {
    const current = world.phones.find(({ name }) => name === phone.name);
    if (!current || current.isLent || !chance.happens(0.3)) return;
    // Mostly concerns records that are being sent, because their changes are most easily lost.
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

/** Leaves of a pull only the first rows, as the server does with thousands. */
function cutPage({ chance, server, account }: World, { pull, lastPulledAt }: SyncRequest, { data }: Answer) {
  if (!pull || !chance.happens(0.3)) return;
  const rows = [
    ...openSyncRows(server.context).changesAfter(account.userId, Date.parse(lastPulledAt ?? '1970-01-01')),
  ];
  const kept = rows.slice(0, 1 + chance.below(5));
  const last = kept.at(-1);
  if (!last || kept.length === rows.length) return;
  const isKept = (table: SyncedTable, id: unknown) =>
    kept.some((row) => row.table === table && row.id === id);
  for (const [table, changes] of Object.entries(data.changes) as [SyncedTable, TableChangeSet][]) {
    changes.updated = changes.updated.filter((record) => isKept(table, record[syncIdFields[table]]));
    changes.deleted = changes.deleted.filter((id) => isKept(table, id));
  }
  Object.assign(data, { timestamp: last.version, hasMore: true });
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
  const { data } = response.data as Answer;
  data.acknowledgements[table]?.rejected.push({ id, operation: 'updated', reasonCode: 'busy' });
  return response;
}

const recordsIn = ({ changes }: SyncRequest): Target[] =>
  toRows(changes).flatMap(({ table, id }) => {
    const kind = recordKinds.find((one) => one.table === table && one.ids.includes(id));
    return kind ? { kind, id } : [];
  });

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

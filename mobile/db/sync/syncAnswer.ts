import type { Acknowledgement, SyncedTable, SyncResponse } from '@corvanta/shared/src/sync/protocol';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** The server wraps its answers in `data`. */
export const unwrapSyncResponse = (result: unknown): Partial<SyncResponse> => {
  const body = isRecord(result) ? (result.data ?? result) : {};
  return body as Partial<SyncResponse>;
};

export function requireAcknowledgement(
  response: Partial<SyncResponse>,
  table: SyncedTable,
): Partial<Acknowledgement> {
  const acknowledgement = response.acknowledgements?.[table];
  if (!acknowledgement) throw new Error(`Sync push response missing ${table} acknowledgements`);
  return acknowledgement;
}

export const namesAnyRow = ({ acknowledgements = {} }: Partial<SyncResponse>) =>
  Object.values(acknowledgements).some(({ created, updated, deleted, rejected }) =>
    [created, updated, deleted, rejected].some((list) => normalizeSyncRecords<unknown>(list).length > 0),
  );

/** The ids that the server took. One that it also refuses is not among them. */
export function getAcceptedIds(acknowledgement: Partial<Acknowledgement> | undefined): string[] {
  if (!acknowledgement) return [];
  const { created, updated, deleted, rejected } = acknowledgement;
  const refused = new Set(normalizeSyncIds(normalizeSyncRecords(rejected).map(({ id }) => id)));
  return [created, updated, deleted].flatMap(normalizeSyncIds).filter((id) => !refused.has(id));
}

export function normalizeSyncTimestamp(timestamp: unknown): number {
  if (typeof timestamp === 'number' && Number.isFinite(timestamp)) return timestamp;
  throw new Error('Sync response missing valid timestamp');
}

export const hasMoreSyncData = (response: Partial<SyncResponse>) => response.hasMore === true;

export const normalizeSyncRecords = <Item>(list: Item[] | null | undefined): Item[] =>
  Array.isArray(list) ? list : [];

/** A list that may be left out. */
export function requireSyncArray<Item>(value: Item[] | null | undefined, label: string): Item[] {
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value)) throw new Error(`Sync ${label} must be an array`);
  return value;
}

/** The texts of a list, trimmed, each once. */
export function normalizeSyncIds(ids: unknown): string[] {
  if (!Array.isArray(ids)) return [];
  const texts = ids.flatMap((id: unknown) => (typeof id === 'string' ? id.trim() : []));
  return [...new Set(texts)].filter(Boolean);
}

import { normalizeSyncIds } from '../syncAnswer';
import type { PendingPushChanges } from '../../syncTypes';

export const hasPendingPushChanges = ({ created, updated, deleted }: PendingPushChanges<unknown>) =>
  created.length + updated.length + deleted.length > 0;

/** The first changes, created before updated before deleted, and whether there are more. */
export function slicePendingPushChanges<Pushed>(
  { created, updated, deleted, ...rest }: PendingPushChanges<Pushed>,
  limit: number,
): { chunk: PendingPushChanges<Pushed>; truncated: boolean } {
  const deletedIds = normalizeSyncIds(deleted);
  const chunk = {
    created: created.slice(0, limit),
    updated: [] as Pushed[],
    deleted: [] as string[],
    ...rest,
  };
  chunk.updated = updated.slice(0, limit - chunk.created.length);
  chunk.deleted = deletedIds.slice(0, limit - chunk.created.length - chunk.updated.length);
  return { chunk, truncated: created.length + updated.length + deletedIds.length > limit };
}

/** Ids as the server names them. `requireId` throws for a record without one. */
export const getPendingPushIds = <Pushed>(
  { created, updated, deleted }: PendingPushChanges<Pushed>,
  requireId: (record: Pushed) => string,
): Set<string> => new Set([...[...created, ...updated].map(requireId), ...normalizeSyncIds(deleted)]);

/** The part of what was pushed that these ids name. */
export const filterAcceptedPendingPushChanges = <Pushed>(
  { created, updated, deleted }: PendingPushChanges<Pushed>,
  ids: ReadonlySet<string>,
  requireId: (record: Pushed) => string,
): PendingPushChanges<Pushed> => ({
  created: created.filter((record) => ids.has(requireId(record))),
  updated: updated.filter((record) => ids.has(requireId(record))),
  deleted: normalizeSyncIds(deleted).filter((id) => ids.has(id)),
});

import { randomUUID } from 'node:crypto';
import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const segmentsSchema = `
  CREATE TABLE IF NOT EXISTS segments (
    segment_id TEXT PRIMARY KEY,
    creator_profile_id TEXT NOT NULL REFERENCES accounts (creator_profile_id) ON DELETE CASCADE,
    activity_type TEXT NOT NULL,
    segment TEXT NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS segment_efforts (
    segment_id TEXT NOT NULL REFERENCES segments ON DELETE CASCADE,
    fitness_activity_id TEXT NOT NULL,
    elapsed_seconds INTEGER NOT NULL,
    timing_method TEXT NOT NULL,
    PRIMARY KEY (segment_id, fitness_activity_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS segment_efforts_by_activity ON segment_efforts (fitness_activity_id);`;

export type StoredSegment = Omit<Segment, 'athleteCount' | 'bestEffort'>;

/** Stretches on which people compare their times. */
export const openSegmentRows = oncePerServer(({ database, now }: ServerContext) => {
  const find = database.prepare('SELECT segment FROM segments WHERE segment_id = ?');
  const listAll = database.prepare('SELECT segment FROM segments');
  const listOfType = database.prepare('SELECT segment FROM segments WHERE activity_type = ?');
  const put = database.prepare(
    `INSERT INTO segments VALUES (?, ?, ?, ?)
     ON CONFLICT DO UPDATE SET activity_type = excluded.activity_type, segment = excluded.segment`,
  );
  const remove = database.prepare('DELETE FROM segments WHERE segment_id = ?');
  const give = database.prepare(
    'UPDATE segments SET creator_profile_id = ?, segment = ? WHERE segment_id = ?',
  );
  const toSegment = (row: Record<string, unknown>) => JSON.parse(String(row.segment)) as StoredSegment;

  return {
    list: () => listAll.all().map(toSegment),
    listOfType: (activityType: StoredSegment['activityType']) => listOfType.all(activityType).map(toSegment),
    find(segmentId: string): StoredSegment | undefined {
      const row = find.get(segmentId);
      return row && toSegment(row);
    },
    add(segment: Omit<StoredSegment, 'segmentId' | 'createdAt'> & { segmentId?: string }): StoredSegment {
      const added = { segmentId: randomUUID(), createdAt: new Date(now()).toISOString(), ...segment };
      put.run(added.segmentId, added.creatorProfileId, added.activityType, JSON.stringify(added));
      return added;
    },
    /** From now on it is somebody else's. */
    give: (segment: StoredSegment, creatorProfileId: string) =>
      void give.run(creatorProfileId, JSON.stringify({ ...segment, creatorProfileId }), segment.segmentId),
    remove: (segmentId: string) => void remove.run(segmentId),
  };
});

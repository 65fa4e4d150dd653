import { randomUUID } from 'node:crypto';
import type { BodyScan } from '@corvanta/shared/src/body/BodyScan';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { readScanPose } from '@corvanta/shared/src/body/scanPoses';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const bodyScansSchema = `
  CREATE TABLE IF NOT EXISTS body_scans (
    body_scan_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    weight_log_id TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    coverage TEXT NOT NULL,
    result TEXT
  ) STRICT;
  CREATE INDEX IF NOT EXISTS body_scans_by_user ON body_scans (user_id, created_at);`;

/** What a look at the photos would take. */
const LOOKING_MS = 8000;

export type ScanResult = Pick<BodyScan, 'regions' | 'metrics' | 'changes'>;
const NOTHING: ScanResult = { regions: [], metrics: [], changes: [] };

/** Nothing here can judge a body: a scan fails after a while, unless somebody gave it sample scores. */
export const openBodyScans = oncePerServer(({ database, now }: ServerContext) => {
  const insert = database.prepare('INSERT INTO body_scans VALUES (?, ?, ?, ?, ?, ?)');
  const list = database.prepare('SELECT * FROM body_scans WHERE user_id = ? ORDER BY created_at DESC');
  const settle = database.prepare('UPDATE body_scans SET result = ? WHERE body_scan_id = ?');
  const toScan = (row: Record<string, unknown>): BodyScan => {
    const createdAt = Number(row.created_at);
    const isLooking = now() < createdAt + LOOKING_MS;
    const result = typeof row.result === 'string' ? (JSON.parse(row.result) as ScanResult) : undefined;
    return {
      bodyScanId: String(row.body_scan_id),
      weightLogId: String(row.weight_log_id),
      status: result ? 'COMPLETED' : isLooking ? 'PENDING' : 'FAILED',
      scanCoverage: row.coverage === 'FULL_BODY' ? 'FULL_BODY' : 'UPPER_BODY',
      createdAt: new Date(createdAt).toISOString(),
      ...(result ?? NOTHING),
    };
  };
  return {
    list: (userId: string): BodyScan[] => list.all(userId).map(toScan),

    /** Photos that name a pose are to be looked at. The upload says so, since the weigh-in itself doesn't. */
    start(userId: string, weightLogId: string, photos: readonly MediaAsset[], createdAt = now()) {
      const poses = new Set(photos.flatMap(({ description }) => readScanPose(description) ?? []));
      if (poses.size === 0) return undefined;
      const bodyScanId = randomUUID();
      const coverage = poses.has('front') && poses.has('back') ? 'FULL_BODY' : 'UPPER_BODY';
      insert.run(bodyScanId, userId, weightLogId, createdAt, coverage, null);
      return bodyScanId;
    },

    /** Sample scores, for tests and for looking at screens. */
    finish: (bodyScanId: string, result: ScanResult) => settle.run(JSON.stringify(result), bodyScanId),
  };
});

import { randomUUID } from 'node:crypto';
import type { BodyScanList } from '@corvanta/shared/src/body/BodyScan';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { isUuid } from '@corvanta/shared/src/utils/isUuid';
import { isValidBodyWeightKg } from '@corvanta/shared/src/training/measurements/bodyWeight';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { readOwner } from '../access/readOwner.ts';
import { isYoung } from '../account/isYoung.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { serve } from '../api/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { bodyScansSchema, openBodyScans } from './bodyScans.ts';

/** Weigh-ins with photos, and what is seen on them. Those without photos come with the sync. */
export const bodyTracking: ServerModule = {
  schema: bodyScansSchema,

  routes: (api, context) => {
    const rows = openSyncRows(context);
    const scans = openBodyScans(context);
    const assets = openMediaAssets(context);

    serve(api, 'getCreatorProfileWeightLog', (request) => {
      const { userId } = readOwner(request, 'read', 'weightLog');
      const entries = rows.readAll(userId, 'weight_log');
      entries.sort((a, b) => Date.parse(b.recordedAt) - Date.parse(a.recordedAt));
      return answer(withAddresses(entries, request));
    });

    serve(api, 'addCreatorProfileWeightLog', (request) => {
      const owner = readOwner(request, 'write', 'weightLog');
      const { userId } = owner;
      const body = readRecord(request.body);
      const { weightKg } = body;
      if (typeof weightKg !== 'number' || !isValidBodyWeightKg(weightKg)) {
        throw badInput('weightKg', 'must be the weight of a person');
      }
      const recordedAt = readText(body, 'recordedAt');
      if (Number.isNaN(Date.parse(recordedAt))) throw badInput('recordedAt', 'must be a moment');
      const mediaAssets = readList(body, 'mediaAssetIds').map((id) => readPhoto(userId, id));
      // Who got no answer sends it again, perhaps with the weight put right. Older apps name the moment alone.
      const ownId = isUuid(body.id) ? body.id : undefined;
      const before = rows
        .readAll(userId, 'weight_log')
        .find((entry) => entry.id === ownId || entry.recordedAt === recordedAt);
      const entry: WeightLogEntry = {
        id: before?.id ?? ownId ?? randomUUID(),
        weightKg,
        recordedAt,
        notes: readOptionalText(body, 'notes') ?? null,
        source: 'MANUAL',
        mediaAssets,
      };
      return inTransaction(context, () => {
        rows.put(userId, 'weight_log', entry.id, JSON.stringify(entry));
        if (!before?.mediaAssets?.length && !isYoung(context, owner)) {
          scans.start(userId, entry.id, mediaAssets);
        }
        return answer(withAddresses(entry, request));
      });
    });

    serve(api, 'getCreatorProfileBodyScans', (request) => {
      const { userId } = readOwner(request, 'read', 'bodyScans');
      const kept = new Set(rows.list(userId, 'weight_log').map(({ id }) => id));
      return answer({
        scans: scans.list(userId).filter(({ weightLogId }) => kept.has(weightLogId)),
      } satisfies BodyScanList);
    });

    function readPhoto(userId: string, id: unknown): MediaAsset {
      try {
        return assets.readOwn(userId, String(id)).asset;
      } catch {
        throw badInput('mediaAssetIds', 'must name photos of your own');
      }
    }
  },
};

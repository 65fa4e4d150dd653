import { createSegment as sendSegment } from '@corvanta/shared/src/api/client/createSegment.generated';
import { deleteSegment as sendDeletion } from '@corvanta/shared/src/api/client/deleteSegment.generated';
import { getActivitySegmentEfforts as askForEfforts } from '@corvanta/shared/src/api/client/getActivitySegmentEfforts.generated';
import { getSegmentById as askForSegment } from '@corvanta/shared/src/api/client/getSegmentById.generated';
import { getSegmentLeaderboard as askForLeaderboard } from '@corvanta/shared/src/api/client/getSegmentLeaderboard.generated';
import { getSegments as askForSegments } from '@corvanta/shared/src/api/client/getSegments.generated';
import { previewSegment as askForPreview } from '@corvanta/shared/src/api/client/previewSegment.generated';
import type { Once, QueryRecord } from '@corvanta/shared/src/api/client';
import type { Segment, SegmentCut } from '@corvanta/shared/src/activity/segments/Segment';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureStatus } from '#/lib/client/apiErrors';

/** The server's segments. Nothing is asked about an id that is empty. */

export const previewSegment = async (cut: SegmentCut) => (await askForPreview(cut)).data ?? null;

type Created = { segment: Segment } | { duplicates: Segment[] };

/** Where the same stretch is a segment already, that one is handed back, and none is made. */
export async function createSegment(body: SegmentCut & { name: string }, once: Once): Promise<Created> {
  try {
    const { data } = await sendSegment(body, { once });
    if (!data) throw new Error('Segment creation returned no data.');
    return { segment: data };
  } catch (failure) {
    if (getFailureStatus(failure) !== 409) throw failure;
    const { error } = toRecord(failure);
    const named = Array.isArray(error) ? error : toRecord(error).data;
    return { duplicates: Array.isArray(named) ? (named as Segment[]) : [] };
  }
}

export const getSegmentById = async (segmentId: string) =>
  segmentId ? ((await askForSegment(segmentId)).data ?? null) : null;

export async function getSegments(params: QueryRecord = {}) {
  const { data, pagination } = await askForSegments(params);
  return { segments: data ?? [], pagination };
}

export async function getSegmentLeaderboard(segmentId: string, params: QueryRecord = {}) {
  if (!segmentId) return { entries: [] };
  const { data, pagination } = await askForLeaderboard(segmentId, params);
  return { entries: data ?? [], pagination };
}

export async function deleteSegment(segmentId: string, once: Once): Promise<void> {
  if (segmentId) await sendDeletion(segmentId, { once });
}

export const getActivitySegmentEfforts = async (fitnessActivityId: string) =>
  fitnessActivityId ? ((await askForEfforts(fitnessActivityId)).data ?? []) : [];

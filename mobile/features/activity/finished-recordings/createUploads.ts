import { getFitnessActivityById } from '@corvanta/shared/src/api/client/getFitnessActivityById.generated';
import { updateCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/updateCreatorProfileFitnessActivity.generated';
import { upsertCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/upsertCreatorProfileFitnessActivity.generated';
import type {
  FitnessActivity,
  FitnessActivityUpsertRequest,
} from '@corvanta/shared/src/activity/FitnessActivity';
import { hasPendingMedia, type Recording, toSyncState } from '@corvanta/shared/src/activity/Recording';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { reporter } from '#/lib/reporting/reporter';
import { registerUnsentRecords } from '#/lib/session/unsentRecords';
import { keepActivity } from './changedActivities';
import type { Recordings } from './createRecordings';
import { exportActivitiesToHealth, exportActivityToHealth } from '#/features/health/export/healthExport';
import { isTerminalUpsertError } from './isTerminalUpsertError';
import { removeMediaFile, sendMediaFile, toRecordedMedia } from './mediaFiles';
import { deleteUnwantedActivities, rejectActivity } from './unwantedActivities';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface UploadsOptions<Item extends Recording> {
  recordings: Recordings<Item>;
  toRequest: (item: Item) => FitnessActivityUpsertRequest;
  /** What the server's answer adds to the recording. */
  toResult: (activity: Partial<FitnessActivity>, now: string) => Partial<Item>;
  /** Whether the server still lacks something of a recording that it has. */
  isIncomplete?: ((item: Item) => boolean) | undefined;
  /** Whether a refused recording is tried again when its owner changes it. */
  retriesRejected?: boolean | undefined;
  /** Names this kind in reports, and what they tell of a recording. */
  feature: string;
  name: string;
  describe: (item: Item) => Record<string, unknown>;
}

/** Brings the recordings of one kind to the server and to the health platform. Nothing here rejects. */
export function createUploads<Item extends Recording>(options: UploadsOptions<Item>) {
  const { recordings, toRequest, toResult, isIncomplete, retriesRejected = false } = options;
  const sending = new Map<string, Promise<void>>();
  const attaching = new Map<string, Promise<void>>();
  const unreadable = new Set<string>();
  let sweeping: Promise<void> | null = null;

  const report = (item: Item, failure: unknown) => {
    const status = getFailureStatus(failure);
    const extra = { ...options.describe(item), status: status ?? null };
    if (status === undefined) {
      const message = `${options.name} sync deferred (offline?)`;
      reporter.addBreadcrumb({ category: 'activity.sync', level: 'info', message, data: extra });
      return;
    }
    const tags = { feature: options.feature, terminal: String(isTerminalUpsertError(failure)) };
    reporter.captureException(failure, { tags, extra });
  };

  /** A recording with an impossible time stays here. The others are sent all the same. */
  const readRequest = (item: Item): FitnessActivityUpsertRequest | null => {
    try {
      return toRequest(item);
    } catch (failure) {
      const tags = { feature: options.feature, terminal: 'true' };
      if (!unreadable.has(item.id))
        reporter.captureException(failure, { tags, extra: options.describe(item) });
      unreadable.add(item.id);
      return null;
    }
  };

  /** With `force`, also what the server has already. Then it resolves only once the media were sent, too. */
  const send = async ({ id }: Pick<Item, 'id'>, { force = false } = {}): Promise<void> => {
    const item = recordings.find(id);
    // Somebody else may have signed in since the caller read the list.
    const request = item && readRequest(item);
    if (!request) return;
    const { syncState, fitnessActivityId } = item;
    void exportActivityToHealth(request);
    if (syncState === 'synced' && fitnessActivityId && !force) return;
    if ((syncState === 'rejected' && !retriesRejected) || sending.has(id)) return;
    const upload = upsert(item, request);
    sending.set(id, upload);
    await upload.finally(() => sending.delete(id));
    if (force) await attachMedia(id);
  };

  const upsert = async (item: Item, request: FitnessActivityUpsertRequest): Promise<void> => {
    const { id } = item;
    try {
      const activity = readActivity(await upsertCreatorProfileFitnessActivity('me', request));
      if (!activity.fitnessActivityId) throw new Error('Upsert succeeded but returned no fitnessActivityId');
      const syncedAt = new Date().toISOString();
      void recordings.patch(id, () => ({
        ...toResult(activity, syncedAt),
        fitnessActivityId: activity.fitnessActivityId,
        creatorProfileId: activity.creatorProfileId,
        syncedAt,
        syncState: 'synced',
      }));
      void attachMedia(id);
    } catch (failure) {
      const next = isTerminalUpsertError(failure) ? 'rejected' : 'failed';
      void recordings.patch(id, (now) => ({ syncState: toSyncState(now.syncState, next) }));
      report(item, failure);
    }
  };

  /**
   * Brings the media of an uploaded recording to the server: first the files that only this device has, then the whole
   * list. An empty list takes the last photo away there, too.
   */
  const attachMedia = (id: string): Promise<void> => {
    const running = attaching.get(id) ?? attachAll(id).finally(() => attaching.delete(id));
    attaching.set(id, running);
    return running;
  };

  const attachAll = async (id: string): Promise<void> => {
    try {
      // People add and remove photos meanwhile. Only the list that was sent counts as sent.
      for (let item = recordings.find(id); item; item = recordings.find(id)) {
        const { fitnessActivityId, media = [] } = item;
        if (!fitnessActivityId || !hasPendingMedia(item)) return;
        const unsent = media.find(({ mediaAssetId }) => !mediaAssetId);
        if (unsent) {
          const sent = await sendMediaFile(unsent);
          const isKept = await recordings.patch(id, (now) => ({
            media: replaceItem(now.media ?? [], unsent, sent),
          }));
          // Who is interrupted before sends the file again. It is also left to a person who has signed out meanwhile.
          if (isKept) await removeMediaFile(unsent);
          continue;
        }
        // Other devices may have added some while the files were sent.
        const { data: shown } = await getFitnessActivityById(fitnessActivityId);
        if (findOthers(shown, item).length > 0) {
          await recordings.patch(id, (now) => ({
            media: [...findOthers(shown, now), ...(now.media ?? [])],
          }));
          continue;
        }
        const mediaAssetIds = media.map(({ mediaAssetId }) => mediaAssetId);
        const { data } = await updateCreatorProfileFitnessActivity('me', fitnessActivityId, {
          mediaAssetIds,
        });
        const isCurrent = recordings.find(id)?.media === item.media;
        if (isCurrent) {
          keepActivity(data);
          void recordings.patch(id, () => ({ mediaSyncState: 'synced' }));
        }
      }
    } catch (failure) {
      const next = isTerminalUpsertError(failure) ? 'rejected' : 'failed';
      void recordings.patch(id, (now) => ({ mediaSyncState: toSyncState(now.mediaSyncState, next) }));
      const item = recordings.find(id);
      if (item) report(item, failure);
    }
  };

  const isMissing = (item: Item) =>
    item.syncState !== 'rejected' &&
    (!item.fitnessActivityId || item.syncState !== 'synced' || isIncomplete?.(item) === true);

  /** Sends whatever the server still lacks, one after another. */
  const sendPending = async (): Promise<void> => {
    await recordings.whenRead();
    void exportActivitiesToHealth(recordings.getSnapshot().flatMap((item) => readRequest(item) ?? []));
    sweeping ??= sweep().finally(() => (sweeping = null));
    await sweeping;
  };
  const sweep = async () => {
    for (const item of recordings.getSnapshot()) {
      if (isMissing(item)) await send(item, { force: Boolean(item.fitnessActivityId) });
    }
    for (const { id } of recordings.getSnapshot().filter(hasPendingMedia)) await attachMedia(id);
  };
  registerUnsentRecords({
    send: sendPending,
    isWaiting: async () => {
      await recordings.whenRead();
      return recordings
        .getSnapshot()
        .some((item) => !unreadable.has(item.id) && (isMissing(item) || hasPendingMedia(item)));
    },
  });

  /** Deletes a recording, also from the server, which may have it although this device was never told. */
  const discard = async (id: string): Promise<void> => {
    const item = recordings.find(id);
    if (!item) return;
    const request = readRequest(item);
    if (request) await rejectActivity(request.externalId).catch(reportUnexpected); // known at least until the app is closed
    recordings.remove(id);
    for (const medium of item.media ?? []) void removeMediaFile(medium);
    // What is on its way may arrive.
    await sending.get(id);
    await deleteUnwantedActivities();
  };

  return { send, sendMedia: attachMedia, sendPending, discard };
}

/** What other devices have added to an activity. A file that was sent from here is known by its name, if its answer was lost. */
const findOthers = ({ mediaAssets = [] }: FitnessActivity, { media = [], removedMedia = [] }: Recording) =>
  mediaAssets
    .filter(
      ({ mediaAssetId = '', fileName }) =>
        !removedMedia.includes(mediaAssetId) &&
        !media.some(
          (own) => own.mediaAssetId === mediaAssetId || (own.fileName && own.fileName === fileName),
        ),
    )
    .map(toRecordedMedia);

const replaceItem = <Item>(items: readonly Item[], before: Item, after: Item | null) =>
  items.flatMap((item) => (item === before ? (after ?? []) : item));

function readActivity(answer: unknown): Partial<FitnessActivity> {
  const { data, Data } = toRecord(answer);
  return toRecord(data ?? Data);
}

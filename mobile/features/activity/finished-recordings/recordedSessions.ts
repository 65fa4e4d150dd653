/*
 * Sets up a store and an uploader for each of three kinds of session: dance, studio and swim. A
 * finished session is added to its store, and the matching uploader reads it there, sends it and
 * patches the answer back into it. Creating an uploader also registers it for unsent records, so
 * loading this module is enough for that. The kinds share the backup mark and the basic report
 * fields, but differ in their request and in how a refusal is treated.
 */
import type {
  RecordedDanceSession,
  RecordedSession,
  RecordedStudioSession,
  RecordedSwimSession,
} from '@corvanta/shared/src/activity/recordedSessions';
import {
  toDanceRequest,
  toStudioRequest,
  toSwimRequest,
} from '@corvanta/shared/src/activity/sessionRequests';
import { createRecordings } from './createRecordings';
import { createUploads } from './createUploads';

/** Finished sessions without a route, by the recorder that they come from. */

export const danceSessions = createRecordings<RecordedDanceSession>({
  key: 'cv-recorded-dances',
  feature: 'activity-recorded-dance',
});
/**
 * Failures to store are reported under this feature, failed uploads under the one given to
 * createUploads.
 */
export const studioSessions = createRecordings<RecordedStudioSession>({
  key: 'cv-recorded-studio-sessions',
  feature: 'activity-recorded-studio-sessions',
});
export const swimSessions = createRecordings<RecordedSwimSession>({
  key: 'cv-recorded-swims',
  feature: 'activity-recorded-swim-sessions',
});

/** What an answer brings for every session, and how it can be told that one came before this was kept. */
const privateBackup = {
  toResult: (_activity: unknown, now: string) => ({ privateBackupSyncedAt: now }),
  // A synced session without the mark still counts as missing, so the next sweep sends it again by
  // force. The answer sets the mark through toResult, which ends the repetition.
  isIncomplete: ({ privateBackupSyncedAt }: RecordedSession) => !privateBackupSyncedAt,
};

const describeSession = ({ id, durationSec }: RecordedSession) => ({
  sessionId: id,
  durationSec: Math.round(durationSec),
});
const hasMedia = ({ media = [] }: RecordedSession) => media.length > 0;

/**
 * Without retriesRejected, a dance that the server has refused for good is not sent again, even
 * when send is called for it directly.
 */
export const {
  send: syncRecordedDance,
  sendMedia: syncRecordedDanceMedia,
  sendPending: syncPendingRecordedDance,
  discard: discardRecordedDance,
} = createUploads({
  ...privateBackup,
  recordings: danceSessions,
  toRequest: toDanceRequest,
  feature: 'activity-dance-sync',
  name: 'recorded-dance',
  describe: (dance) => ({
    ...describeSession(dance),
    styleCount: dance.styles.length,
    momentCount: dance.moments.length,
  }),
});

/**
 * A refused session goes out again only when send is called for it, since sweeps pass over
 * rejected ones. The same holds for swims.
 */
export const {
  send: syncRecordedStudioSession,
  sendMedia: syncRecordedStudioSessionMedia,
  sendPending: syncPendingRecordedStudioSessions,
  discard: discardRecordedStudioSession,
} = createUploads({
  ...privateBackup,
  recordings: studioSessions,
  toRequest: toStudioRequest,
  retriesRejected: true,
  feature: 'activity-studio-session-sync',
  name: 'studio-session',
  // Reports tell only whether there are media, not which.
  describe: (session) => ({
    ...describeSession(session),
    activityId: session.activityId,
    hasMedia: hasMedia(session),
  }),
});

export const {
  send: syncRecordedSwimSession,
  sendMedia: syncRecordedSwimSessionMedia,
  sendPending: syncPendingRecordedSwimSessions,
  discard: discardRecordedSwimSession,
} = createUploads({
  ...privateBackup,
  recordings: swimSessions,
  toRequest: toSwimRequest,
  retriesRejected: true,
  feature: 'activity-swim-session-sync',
  name: 'swim-session',
  describe: (swim) => ({ ...describeSession(swim), lapCount: swim.lapCount, hasMedia: hasMedia(swim) }),
});

import type {
  RecordedDanceSession,
  RecordedSession,
  RecordedStudioSession,
  RecordedSwimSession,
} from '../recordedSessions.ts';
import { elapsedMs, type SessionDraft } from './SessionDraft.ts';

/** What is kept of finished sessions. Only what their owner has told is in them. */

export const toDanceSession = (draft: SessionDraft): RecordedDanceSession => {
  const { startedAt, moments = [], styles = [], showMomentsInFeed = true } = draft;
  return {
    ...toSession(draft),
    id: `${Date.parse(startedAt)}-${moments.length}`,
    styles,
    moments: moments.map(({ offsetSeconds, label }) => ({
      offsetSeconds,
      ...(label?.trim() && { label: label.trim() }),
    })),
    showMomentsInFeed,
  };
};

export const toStudioSession = (draft: SessionDraft): RecordedStudioSession => ({
  ...toSession(draft),
  activityId: draft.activityId,
});

export const toSwimSession = (draft: SessionDraft): RecordedSwimSession => {
  const { lapCount = 0, poolLengthMeters = 0 } = draft;
  return {
    ...toSession(draft),
    activityId: 'swimming',
    lapCount,
    poolLengthMeters,
    distanceMeters: lapCount * poolLengthMeters,
  };
};

function toSession(draft: SessionDraft): RecordedSession {
  const { id, startedAt, rpe, media = [], showEffortInFeed = false, showInFeed = true } = draft;
  return {
    id,
    startedAt,
    durationSec: elapsedMs(draft, draft.aliveAt) / 1000,
    syncState: 'pending',
    showEffortInFeed,
    showInFeed,
    ...filled('title', draft.title),
    ...filled('sessionType', draft.sessionType),
    ...filled('location', draft.location),
    ...filled('notes', draft.notes),
    ...(rpe !== undefined && { rpe }),
    ...(media.length > 0 && { media, mediaSyncState: 'pending' }),
  };
}

const filled = <Name extends string>(name: Name, text = ''): Partial<Record<Name, string>> =>
  text.trim() ? ({ [name]: text.trim() } as Record<Name, string>) : {};

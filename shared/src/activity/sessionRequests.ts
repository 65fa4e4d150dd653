import { timeOfDayLabel, buildRecordedSessionTitle } from './activityTypes.ts';
import { getActivity } from './catalogue.ts';
import type { ActivityMoment, FitnessActivityUpsertRequest } from './FitnessActivity.ts';
import type {
  RecordedDanceSession,
  RecordedSession,
  RecordedStudioSession,
  RecordedSwimSession,
} from './recordedSessions.ts';

/** What the server gets of sessions: what others may see, and beside it what stays the person's own. */

export const toDanceRequest = (session: RecordedDanceSession): FitnessActivityUpsertRequest => ({
  activityType: 'DANCE',
  activityId: 'dance',
  title: trimmed(session.title) ?? defaultDanceTitle(session.startedAt),
  externalId: `dance:${session.id}`,
  ...toCommonFields(session),
  styles: session.styles.length > 0 ? [...session.styles] : null,
  moments: toMoments(session.moments, session.showMomentsInFeed ?? true),
  privateMoments: toMoments(session.moments, true),
  showMomentsInFeed: session.showMomentsInFeed ?? true,
});

export const defaultDanceTitle = (startedAt: string) =>
  `${timeOfDayLabel(new Date(startedAt))} Dance Session`;

export const toStudioRequest = (session: RecordedStudioSession): FitnessActivityUpsertRequest => ({
  activityType: studioTypeOf(session.activityId),
  activityId: session.activityId,
  title: titleOf(session, getActivity(session.activityId)?.label.source ?? ''),
  externalId: `studio:${session.id}`,
  ...toCommonFields(session),
});

export const toSwimRequest = (session: RecordedSwimSession): FitnessActivityUpsertRequest => ({
  activityType: 'SWIM',
  activityId: 'swimming',
  title: titleOf(session, 'Swimming'),
  externalId: `swim:${session.id}`,
  ...toCommonFields(session),
  distanceMeters: positive(Math.round(session.distanceMeters)),
  lapCount: positive(session.lapCount),
  poolLengthMeters: positive(session.poolLengthMeters),
});

function toCommonFields(session: RecordedSession) {
  const { startedAt, durationSec, rpe = null, showEffortInFeed = false, showInFeed = true } = session;
  return {
    source: 'MANUAL',
    sessionType: trimmed(session.sessionType),
    location: trimmed(session.location),
    startedAt,
    endedAt: new Date(Date.parse(startedAt) + durationSec * 1000).toISOString(),
    durationSeconds: Math.max(0, Math.round(durationSec)),
    rpe: showEffortInFeed ? rpe : null,
    privateRpe: rpe,
    notes: trimmed(session.notes),
    showEffortInFeed,
    showInFeed,
  } as const;
}

const trimmed = (text: string | undefined) => text?.trim() || null;
const positive = (count: number) => (count > 0 ? count : null);

const titleOf = ({ title, sessionType, location }: RecordedSession, label: string) =>
  trimmed(title) ?? buildRecordedSessionTitle(label, sessionType, location);

function toMoments(moments: readonly ActivityMoment[], withLabels: boolean): ActivityMoment[] | null {
  if (moments.length === 0) return null;
  return moments.map(({ offsetSeconds, label }) => ({
    offsetSeconds,
    label: (withLabels && label?.trim()) || null,
  }));
}

const STUDIO_TYPES: Readonly<Record<string, FitnessActivityUpsertRequest['activityType']>> = {
  rowing: 'ROWING',
  elliptical: 'ELLIPTICAL',
  hiit: 'HIIT',
  circuit_training: 'HIIT',
};

/** Yoga and strength have whole categories; the rest go by their own names. */
function studioTypeOf(activityId: string): FitnessActivityUpsertRequest['activityType'] {
  const category = getActivity(activityId)?.category;
  if (category === 'mindBody') return 'YOGA';
  if (category === 'strength') return 'STRENGTH';
  return STUDIO_TYPES[activityId] ?? 'OTHER';
}

import { defaultRunTitle, resolveActivity } from '../activityTypes.ts';
import type { RecordedRun } from '../RecordedRun.ts';
import { downsamplePath } from '../geo/downsamplePath.ts';
import { encodePolyline } from '../geo/polyline.ts';
import { steadyGround } from '../geo/steadyGround.ts';
import { inEnglish } from '../../localization/phrase.ts';
import { guidedRunResult } from '../run-plans/guidedRunProgress.ts';
import { elapsedSecondsForDraft } from './runDraft.ts';
import { paceSecPerKm, speedKmh } from '../runFigures.ts';
import type { RunTrackingDraft } from './RunTrackingDraft.ts';

/** The line is drawn on maps and cards; the times of the way are kept beside it. */
const MOST_LINE_POINTS = 1000;
/** Below this, the person has hardly moved, and the pace follows the whole time. */
const LEAST_MOVING_SEC = 5;

/** What a recording amounts to at a moment. */
export function runFiguresAt(draft: RunTrackingDraft, now: number) {
  const durationSec = elapsedSecondsForDraft(draft, now);
  const movingSec = draft.movingMs / 1000;
  const basis = movingSec > LEAST_MOVING_SEC ? movingSec : durationSec;
  return {
    durationSec,
    movingSec,
    avgPaceSecPerKm: paceSecPerKm(draft.distanceM, basis),
    avgSpeedKmh: speedKmh(draft.distanceM, basis),
  };
}

export const runTitleOf = ({ activityId, guidedRun, startTs }: RunTrackingDraft): string =>
  guidedRun
    ? inEnglish(guidedRun.run.title)
    : defaultRunTitle(resolveActivity(activityId), new Date(startTs));

/** A finished recording as it is kept and sent. */
export function toRecordedRun(draft: RunTrackingDraft, now: number): RecordedRun {
  const {
    distanceM,
    elevGainM,
    splits,
    startedAt,
    followedRouteId,
    guidedRun,
    media = [],
    showInFeed = true,
  } = draft;
  const figures = runFiguresAt(draft, now);
  const way = draft.segments.flat().map(([lng, lat]) => ({ lat, lng }));
  return {
    id: `recorder-${draft.startTs}`,
    type: resolveActivity(draft.activityId).id,
    title: draft.title?.trim() || runTitleOf(draft),
    polyline: way.length < 2 ? '' : encodePolyline(downsamplePath(way, MOST_LINE_POINTS)),
    distanceM,
    elevGainM,
    splits,
    ...figures,
    acceptedForegroundFixes: draft.acceptedForegroundFixes,
    acceptedBackgroundFixes: draft.acceptedBackgroundFixes,
    startedAt,
    endedAt: new Date(draft.finishedAtMs ?? now).toISOString(),
    // Followed as while recording, so that the profile climbs as much as the figure says.
    routeTrack: steadyGround(draft.routeTrack, draft.ground?.isExact),
    showInFeed,
    ...(followedRouteId && { followedRouteId }),
    ...(guidedRun && { guidedRun: guidedRunResult(guidedRun, figures.durationSec) }),
    ...(media.length > 0 && { media, mediaSyncState: 'pending' }),
  };
}

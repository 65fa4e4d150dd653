import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { Segment, SegmentEffort, SegmentStanding } from '@corvanta/shared/src/activity/segments/Segment';
import { openAccess } from '../../access/access.ts';
import { mayKnowPlace } from '../../access/mayKnowPlace.ts';
import { requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { touchesZones } from '@corvanta/shared/src/activity/routes/outsideZones';
import { openZoneRows } from '../../access/zoneRows.ts';
import { openEfforts, type StoredEffort } from './efforts.ts';
import type { StoredSegment } from './segmentRows.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

interface Caller {
  userId: string;
  creatorProfileId: string;
}

const toEffort = ({ userId: _userId, isShown: _isShown, ...effort }: StoredEffort): SegmentEffort => effort;

/** Who may see which segment, and whose times stand beside it. */
export const openStandings = oncePerServer((context: ServerContext) => {
  const efforts = openEfforts(context);
  const zones = openZoneRows(context);
  const access = openAccess(context);

  /** The best of everybody whose way the caller may see here. Who has a privacy zone on it stays out, also for themselves. */
  const listBest = (callerId: string, segment: StoredSegment, sinceMs = 0): StoredEffort[] => {
    const way = decodePolyline(segment.polyline);
    const seen = new Set<string>();
    return efforts.list(segment.segmentId).filter(({ userId, isShown, startedAt }) => {
      if (!isShown || Date.parse(startedAt) < sinceMs || seen.has(userId)) return false;
      if (!mayKnowPlace(context, callerId, requireAccount(context, userId), startedAt)) return false;
      seen.add(userId);
      return !touchesZones(way, zones.listHidden(userId));
    });
  };

  return {
    /** A way through a zone of whom it comes from is shown to nobody else. */
    isOpen({ userId }: Caller, { creatorProfileId, polyline, createdAt }: StoredSegment): boolean {
      const hidden = zones.listAgainst(userId, creatorProfileId, createdAt);
      const isHidden = touchesZones(decodePolyline(polyline), hidden);
      const shownTo = isHidden ? null : 'everybody';
      return access.may(userId, 'see', { subject: 'segments', creatorProfileId, shownTo });
    },

    toSegment({ userId }: Caller, segment: StoredSegment): Segment {
      const own = efforts.list(segment.segmentId).find((effort) => effort.userId === userId);
      return {
        ...segment,
        athleteCount: listBest(userId, segment).length,
        bestEffort: own ? toEffort(own) : null,
      };
    },

    rank({ userId }: Caller, segment: StoredSegment, sinceMs: number): SegmentStanding[] {
      const best = listBest(userId, segment, sinceMs);
      return best.map((effort) => ({
        ...toEffort(effort),
        rank: 1 + best.findIndex(({ elapsedSeconds }) => elapsedSeconds === effort.elapsedSeconds),
        creatorProfile: toCreatorProfile(requireAccount(context, effort.userId)),
      }));
    },

    /** The time of one activity, among those of the same person that the caller may see. */
    timeOf({ userId }: Caller, segment: StoredSegment, fitnessActivityId: string) {
      const all = efforts.list(segment.segmentId);
      const effort = all.find((each) => each.fitnessActivityId === fitnessActivityId);
      if (!effort) return null;
      const isOwn = effort.userId === userId;
      const hidden = isOwn ? [] : zones.listHiddenFrom(userId, effort.userId, effort.startedAt);
      if (touchesZones(decodePolyline(segment.polyline), hidden)) return null;
      const best = all.find((each) => each.userId === effort.userId && (isOwn || each.isShown));
      return { ...toEffort(effort), isPersonalBest: best === effort };
    },
  };
});

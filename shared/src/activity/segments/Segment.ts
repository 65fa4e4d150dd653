import type { FitnessActivityTypeEnum } from '../../api/valueSets/fitnessActivityTypeEnum.generated.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';

/** A stretch of a way on which people compare their times. Everybody may see it. */
export interface Segment {
  segmentId: string;
  creatorProfileId: string;
  name: string;
  activityType: FitnessActivityTypeEnum;
  polyline: string;
  distanceMeters: number;
  /** These two are null where the heights aren't known. */
  elevationGainMeters: number | null;
  averageGradePercent: number | null;
  /** How many people have a time on it. */
  athleteCount: number;
  /** The caller's own, also from activities that nobody else sees. */
  bestEffort: SegmentEffort | null;
  createdAt: string;
}

/** How long an activity took for a segment. */
export interface SegmentEffort {
  fitnessActivityId: string;
  startedAt: string;
  elapsedSeconds: number;
  timingMethod: TimingMethod;
}

/** "PROPORTIONAL" is an estimate for activities that tell their way, but not when they were where. */
export type TimingMethod = 'TRACK' | 'PROPORTIONAL';

/** Somebody's best time on a segment. */
export interface SegmentStanding extends SegmentEffort {
  /** From 1. Equal times share it. */
  rank: number;
  creatorProfile: CreatorProfile;
}

/** A segment that an activity has passed. */
export interface ActivitySegmentEffort extends SegmentEffort {
  segment: Pick<Segment, 'segmentId' | 'name' | 'distanceMeters' | 'averageGradePercent'>;
  isPersonalBest: boolean;
}

/** Which stretch of an activity's line a segment is cut from, in metres from its start. */
export interface SegmentCut {
  fitnessActivityId: string;
  startDistanceMeters: number;
  endDistanceMeters: number;
}

/** What a stretch would be as a segment. */
export interface SegmentPreview extends Pick<
  Segment,
  'polyline' | 'distanceMeters' | 'elevationGainMeters' | 'averageGradePercent'
> {
  /** The time that the activity itself took. */
  effort: SegmentEffort | null;
  /** Segments that lead the same way. With any, this one can't be made. */
  duplicates: Segment[];
}

/** Over a shorter way, times say more about positions than about people. */
export const LEAST_SEGMENT_M = 200;

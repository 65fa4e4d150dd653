import type { ActivityMoment } from './FitnessActivity.ts';
import type { Recording } from './Recording.ts';

/** A finished session without a route. */
export interface RecordedSession extends Recording {
  durationSec: number;
  title?: string;
  /** What kind it was, and where, in the person's own words. */
  sessionType?: string;
  location?: string;
  /** How hard it felt, from 1 to 10. */
  rpe?: number;
  notes?: string;
  showEffortInFeed?: boolean;
  /** Absent counts as yes. */
  showInFeed?: boolean;
  /** When the server got what others don't see. Without it, the session is sent once more. */
  privateBackupSyncedAt?: string;
}

export interface RecordedDanceSession extends RecordedSession {
  styles: readonly string[];
  moments: readonly ActivityMoment[];
  /** Whether others see what the moments are called. Absent counts as yes. */
  showMomentsInFeed?: boolean;
}

export interface RecordedStudioSession extends RecordedSession {
  activityId: string;
}

export interface RecordedSwimSession extends RecordedSession {
  activityId: 'swimming';
  lapCount: number;
  distanceMeters: number;
  poolLengthMeters: number;
}

import type { GarminPush } from './GarminSend.ts';

/** How a person stands with their watch's service. */
export interface GarminStatus {
  connected: boolean;
  /** What became of an earlier connection. Null without one. */
  connectionStatus: string | null;
  /** What the person lets us add there. */
  features: GarminFeatures;
  /** When the person agreed that what they send is copied there. */
  transferConsentAt: string | null;
  aiConsent: GarminAiConsent;
  /** What was sent and is still there. */
  pushes: GarminPush[];
  /** What became of the last try to connect. "open" while the person is on the service's own page. */
  attempt: 'open' | 'declined' | 'agreed' | null;
  /** Deleted data is still being removed, and nobody can connect until that is done. */
  deletionPending: boolean;
}

export interface GarminFeatures {
  workouts: boolean;
  courses: boolean;
}

/** Whether features that use AI may read data of the person's watch. */
export interface GarminAiConsent {
  granted: boolean;
}

/** What is gone after a deletion. */
export interface GarminDeletion {
  deletedActivities: number;
  platformDataDeleted: boolean;
  disconnected: boolean;
  /** The rest goes by itself. */
  platformPurgePending: boolean;
}

/** Where a person lets their watch's service know that they agree. */
export interface WearableConnection {
  url: string;
}

/** How a person stands with their watch's service. */
export interface GarminStatus {
  connected: boolean;
  /** What became of the last try to connect. "open" while the person is on the service's own page. */
  attempt: 'open' | 'declined' | 'agreed' | null;
  /** Deleted data is still being removed, and nobody can connect until that is done. */
  deletionPending: boolean;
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

/** Whether the server has something: failures are tried again, refusals are final. */
export type SyncState = 'pending' | 'synced' | 'failed' | 'rejected';

/** A photo or video of a recording. It lies on the device until the server has it. */
export interface RecordedMedia {
  /** Absent counts as a picture. */
  mediaType?: 'IMAGE' | 'VIDEO';
  /** The name of its file on the device, while it waits to be sent. The server knows it by that, too. */
  fileName?: string;
  /** The server's id and address, once it has the file. */
  mediaAssetId?: string;
  uri?: string;
  thumbHash?: string;
}

/** What all finished recordings of this device have in common. */
export interface Recording {
  id: string;
  /** ISO 8601, like all its times. */
  startedAt: string;
  /** Absent counts as pending. */
  syncState?: SyncState;
  /** What the server calls the activity and its owner, once it has them. */
  fitnessActivityId?: string;
  creatorProfileId?: string;
  syncedAt?: string;
  media?: readonly RecordedMedia[];
  /** Whether the server shows exactly these media. Absent when there never were any. */
  mediaSyncState?: SyncState;
  /** The ids of those that were taken away here. What else the server shows was added by other devices. */
  removedMedia?: readonly string[];
}

/** The last medium may have been taken away: the empty list waits to be sent like any other. */
export const hasPendingMedia = ({ mediaSyncState }: Recording) =>
  mediaSyncState === 'pending' || mediaSyncState === 'failed';

/** Nothing that comes late undoes a success. */
export const toSyncState = (before: SyncState | undefined, next: 'failed' | 'rejected'): SyncState =>
  before === 'synced' ? before : next;

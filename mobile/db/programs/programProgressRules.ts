/**
 * A pulled record replaces unsent progress only if it is newer than the version that the progress is based on. 0
 * means no version.
 */
export function shouldApplyPulledProgramProgressUpdate(
  localSyncStatus: string,
  localVersion: number,
  pulledVersion: number,
): boolean {
  if (localSyncStatus === 'synced') return true;
  if (localSyncStatus !== 'pending_update' && localSyncStatus !== 'pending_delete') return false;
  return pulledVersion > localVersion;
}

/** Unsent progress stays when the server deletes the record. */
export const shouldApplyPulledProgramProgressToLocal = (localSyncStatus: string) =>
  localSyncStatus === 'synced';

import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';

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

/** Keeps the days that a coach took out, unless the pulled record has its own that are as new. */
export function retainProgramTimeOffMetadata(
  incoming: ProgramProgress,
  stored: ProgramProgress | null | undefined,
): ProgramProgress {
  const kept = stored?.workoutProgramId === incoming.workoutProgramId ? stored.programTimeOff : null;
  if (!kept) return incoming;
  const version = incoming.programTimeOff?.version;
  const isAsNew = version !== undefined && kept.version !== undefined && version >= kept.version;
  return isAsNew ? incoming : { ...incoming, programTimeOff: kept };
}

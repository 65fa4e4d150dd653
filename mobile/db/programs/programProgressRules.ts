import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';

/** A pulled record replaces unsent progress only when it is newer than what that progress builds on. 0 is no version. */
export function shouldApplyPulledProgramProgressUpdate(
  localSyncStatus: string,
  localVersion: number,
  pulledVersion: number,
): boolean {
  if (localSyncStatus === 'synced') return true;
  if (localSyncStatus !== 'pending_update' && localSyncStatus !== 'pending_delete') return false;
  return pulledVersion > localVersion;
}

/** Unsent progress outlives a deletion from the server. */
export const shouldApplyPulledProgramProgressToLocal = (localSyncStatus: string) =>
  localSyncStatus === 'synced';

/** Keeps the days that a coach took out, unless the record brings its own that are as new. */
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

import type { ProgramProgress } from './ProgramProgress.ts';

/**
 * Keeps the breaks that are stored, unless the incoming record has its own that are as new. One without breaks has no news
 * of them: to take out the last one, a newer empty list is stored.
 */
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

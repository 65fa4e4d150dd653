import type { ProgramProgress } from './ProgramProgress.ts';

const dayOf = ({ lastCompletedDay }: ProgramProgress) => Number(lastCompletedDay) || 0;

/**
 * Joins what two devices know of one way through a program, on which nobody goes back: the record that is further counts,
 * with the days that either knows as done.
 */
export function joinProgramProgress(stored: ProgramProgress, sent: ProgramProgress): ProgramProgress {
  if (sent.startedAt !== stored.startedAt || dayOf(sent) >= dayOf(stored)) return sent;
  const completedDayIds = [...new Set([stored, sent].flatMap((one) => one.completedDayIds ?? []))];
  return { ...stored, completedDayIds };
}

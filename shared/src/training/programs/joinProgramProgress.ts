import type { ProgramProgress } from './ProgramProgress.ts';
import { retainProgramTimeOffMetadata } from './retainProgramTimeOffMetadata.ts';

const dayOf = ({ lastCompletedDay }: ProgramProgress) => Number(lastCompletedDay) || 0;

/**
 * Joins what two devices know of a person's way through a program. Nobody goes back on it: the record of the later start
 * counts, and of one start the record that is further, with the days that either knows as done.
 */
export function joinProgramProgress(stored: ProgramProgress, sent: ProgramProgress): ProgramProgress {
  // Breaks are the coach's: a device that hasn't heard of one must not take it out.
  return retainProgramTimeOffMetadata(retainProgramTimeOffMetadata(joinPlaces(stored, sent), sent), stored);
}

function joinPlaces(stored: ProgramProgress, sent: ProgramProgress): ProgramProgress {
  const [before, now] = [stored.startedAt ?? '', sent.startedAt ?? ''];
  if (before !== now) return now !== '' && now < before ? stored : sent;
  const completedDayIds = [...new Set([stored, sent].flatMap((one) => one.completedDayIds ?? []))];
  const further = dayOf(sent) >= dayOf(stored) ? sent : stored;
  if (completedDayIds.length === 0) return further;
  // An older record may know how many days were done, and not which.
  const counts = [stored, sent].map((one) =>
    one.completedDayIds?.length ? 0 : (one.totalWorkoutsCompleted ?? 0),
  );
  return {
    ...further,
    completedDayIds,
    totalWorkoutsCompleted: Math.max(completedDayIds.length, ...counts),
  };
}

import { type Phrase, phrase } from '../../localization/phrase.ts';
import { activeProgramTimeOff, type ProgramTimeOff, type TimeOffPeriod } from './programTimeOff.ts';

/** The break in force on a day of the saved record. */
export const savedTimeOffToday = (
  saved: ProgramTimeOff | null | undefined,
  day: string | null | undefined,
): TimeOffPeriod | undefined => (saved && day ? activeProgramTimeOff(saved, day) : undefined);

/** Why these breaks can't be: each ends after it begins, and before the next one. */
export function timeOffProblem(periods: readonly TimeOffPeriod[]): Phrase | null {
  if (periods.some(({ startDate }) => !startDate)) return phrase('Choose the first day off.');
  if (periods.some(({ startDate, resumeOn }) => resumeOn && resumeOn <= startDate)) {
    return phrase('Training resumes after the first day off.');
  }
  const sorted = periods.toSorted((one, other) => (one.startDate < other.startDate ? -1 : 1));
  const overlaps = sorted.some(({ resumeOn }, index) => {
    const next = sorted[index + 1];
    return next !== undefined && (!resumeOn || resumeOn > next.startDate);
  });
  return overlaps ? phrase('Two breaks overlap.') : null;
}

/** What is left of somebody's breaks once nobody is there to end them: the one in force ends on this day. */
export function endTimeOff(timeOff: ProgramTimeOff, day: string): ProgramTimeOff {
  const periods = (timeOff.periods ?? []).flatMap((period) => {
    if (period.resumeOn && period.resumeOn <= day) return period;
    return period.startDate < day ? { ...period, resumeOn: day } : [];
  });
  return { ...timeOff, version: (timeOff.version ?? 0) + 1, periods };
}

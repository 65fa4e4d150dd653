import { type Phrase, phrase } from '../localization/phrase.ts';
import { joinItems } from '../utils/joinChanges.ts';
import { mergeFields } from '../utils/mergeFields.ts';
import { activeProgramTimeOff, type ProgramTimeOff, type TimeOffPeriod } from './programTimeOff.ts';

/** The break in force on a day of the saved record. */
export const savedTimeOffToday = (
  saved: ProgramTimeOff | null | undefined,
  day: string | null | undefined,
): TimeOffPeriod | undefined => (saved && day ? activeProgramTimeOff(saved, day) : undefined);

/** Whether a break differs from what is saved of it. */
export function isUnsavedBreak(edited: TimeOffPeriod, saved: readonly TimeOffPeriod[]): boolean {
  const known = saved.find(({ timeOffId }) => timeOffId === edited.timeOffId);
  const toKey = ({ title, startDate, resumeOn }: TimeOffPeriod) =>
    JSON.stringify([(title ?? '').trim(), startDate, resumeOn || null]);
  return !known || toKey(known) !== toKey(edited);
}

/** Carries what somebody has changed of their list of breaks onto the list that another device has saved meanwhile. */
export const rebaseBreaks = (
  before: readonly TimeOffPeriod[],
  stored: readonly TimeOffPeriod[],
  edited: readonly TimeOffPeriod[],
): TimeOffPeriod[] =>
  joinItems(before, edited, stored, {
    nameOf: ({ timeOffId }) => timeOffId,
    join: (old, mine, theirs) => mergeFields(old, theirs, mine),
    outlivesRemoval: () => false,
  });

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

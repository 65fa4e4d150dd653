/** Breaks that a coach put into a program. */
export interface ProgramTimeOff {
  /** The higher version is the newer. */
  version?: number;
  /** The time zone in which the days are counted, even if the person travels. UTC if it is missing. */
  timeZone?: string | null;
  periods?: TimeOffPeriod[] | null;
}

/** Days are written YYYY-MM-DD, so that they compare as texts. */
export interface TimeOffPeriod {
  timeOffId: string;
  title?: string | null;
  startDate: string;
  /** The first day of training after the break; empty until the coach sets it. */
  resumeOn?: string | null;
}

/** The calendar day that an instant falls on where the program counts its days. */
export function programTimeOffDateKey(
  timeOff: Pick<ProgramTimeOff, 'timeZone'> | null | undefined,
  now: Date = new Date(),
): string {
  const inZone = (timeZone: string) => {
    const options = { timeZone, year: 'numeric', month: '2-digit', day: '2-digit' } as const;
    // No language is sure to write a day as records do.
    const parts = new Intl.DateTimeFormat('en-US', options).formatToParts(now);
    return (['year', 'month', 'day'] as const)
      .map((name) => parts.find(({ type }) => type === name)?.value)
      .join('-');
  };
  try {
    return inZone(timeOff?.timeZone || 'UTC');
  } catch {
    return inZone('UTC'); // a zone that the device doesn't know
  }
}

export const activeProgramTimeOff = (
  timeOff: ProgramTimeOff | null | undefined,
  day: string = programTimeOffDateKey(timeOff),
): TimeOffPeriod | undefined =>
  timeOff?.periods?.find(({ startDate, resumeOn }) => startDate <= day && (!resumeOn || resumeOn > day));

/** A program's author has planned this break for everybody who follows it: whoever also runs goes on with that. */
export const PLANNED_BREAK_ID = 'planned';

/** Whether a coach has given somebody a day off, perhaps for an illness. Nothing asks for training then. */
export const hasTimeOff = (
  programs: readonly { programTimeOff?: ProgramTimeOff | null }[],
  day?: string,
): boolean =>
  programs.some(({ programTimeOff }) => {
    const period = activeProgramTimeOff(programTimeOff, day);
    return period !== undefined && period.timeOffId !== PLANNED_BREAK_ID;
  });

export const upcomingProgramTimeOff = (
  timeOff: ProgramTimeOff | null | undefined,
  day: string = programTimeOffDateKey(timeOff),
): TimeOffPeriod[] =>
  (timeOff?.periods ?? [])
    .filter(({ startDate }) => startDate > day)
    .sort((a, b) => (a.startDate < b.startDate ? -1 : a.startDate > b.startDate ? 1 : 0));

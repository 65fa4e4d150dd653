import { orNull, readFinite, readListOf, readRecordOf, readText } from '../../utils/fieldReaders.ts';
import type { ProgramTimeOff, TimeOffPeriod } from './programTimeOff.ts';

const text = orNull(readText);
const readPeriod = readRecordOf<TimeOffPeriod>(
  { timeOffId: readText, title: text, startDate: readText, resumeOn: text },
  'startDate',
);

/** Breaks that come from a device, which may have written anything. */
export const readTimeOff = readRecordOf<ProgramTimeOff>({
  version: readFinite,
  timeZone: text,
  periods: orNull(readListOf(readPeriod)),
});

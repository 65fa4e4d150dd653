import { readDayHeader, WEEKDAY } from './planHeaders.ts';

const KIND = String.raw`(?:workout|day|session|circuit|d[ií]a|sesi[oó]n|entreno|entrenamiento|rutina|circuito)`;
const KIND_FIRST = new RegExp(String.raw`^${KIND}\s+`, 'i');
/** "Day 1 - squat & push" is called "1". */
const NUMBERED = new RegExp(String.raw`^${KIND}\s+([a-f\d])(?![\p{L}\d]).*$`, 'iu');
const WITH_NUMBER = new RegExp(String.raw`(?<!\p{L})${KIND}\s+\d(?!\d)`, 'giu');

/** What a schedule calls the workout with this title. */
export const toName = (title: string): string =>
  title.toLowerCase().replace(NUMBERED, '$1').replace(KIND_FIRST, '').trim();

export interface PlannedDay {
  weekday: number;
  name: string;
  manner: string;
}

const REST = /^(?:rest|off|descanso|libre)$/i;
const ON = String.raw`(?:(?:on|los|el)\s+)?${WEEKDAY}`;
const NEXT = new RegExp(
  String.raw`\s*[,;]\s*(?:(?:and|y)\s+)?|\.\s+|\s+(?:and|y)\s+(?=(?:(?:the|la|el)\s+)?${KIND}\s|(?!${WEEKDAY})\p{L}+\s+${ON})`,
  'iu',
);
/** "Do workout A on Mondays and Thursdays" and "upper Mon/Thu" */
const DAYS_BEHIND = new RegExp(
  String.raw`^(?:(?:do|haz)\s+)?(?:(?:the|la|el)\s+)?((?!${WEEKDAY})\p{L}[^,:]*?)\s+(${ON}(?!\p{L}).*)$`,
  'iu',
);

/** "Mon & Fri: upper, Wed: lower", "Tuesday: Day 2" and "Workout A on Mondays, workout B on Fridays" */
export function readSchedule(written: string): PlannedDay[] | undefined {
  if (/\d/.test(written.replaceAll(WITH_NUMBER, ''))) return undefined;
  // "Order: Monday upper A, Tuesday lower A"
  const [lead = ''] = /^[^:,]{3,20}:\s+(?=.*,)/.exec(written) ?? [];
  const line = readDayHeader(lead) ? written : written.slice(lead.length);
  const days = line.split(NEXT).map((part) => {
    const [, called, places = part] = DAYS_BEHIND.exec(part) ?? [];
    const { weekdays = [], rest = '' } = readDayHeader(places.replace(/^(?:on|los|el)\s+/i, '')) ?? {};
    // "Upper (heavy)" is the upper day.
    const [, plain = called ?? rest, manner = ''] = /^(.+?)\s*\(([^()]+)\)$/.exec(called ?? rest) ?? [];
    const name = toName(plain.replace(/[\s.]+$/, ''));
    return weekdays.length > 0 && name ? weekdays.map((weekday) => ({ weekday, name, manner })) : undefined;
  });
  return days.every((day) => day !== undefined)
    ? days.flat().filter(({ name }) => !REST.test(name))
    : undefined;
}

/*
 * Turns weekdays that stand behind a title, a lift or a list of lifts into day headers in front of
 * them. The three exported functions work independently: one on titles of days, one on a single
 * line that pairs lifts with days, and one on a line that says where the lifts of the other lines
 * belong. Each gives back its input where the pairing is not complete or clear.
 */
import { readDayHeader, readWeekHeader, WEEKDAY } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule } from '../lines/planLines.ts';

/**
 * The title has 2 to 31 characters and no punctuation that ends a sentence. What follows the
 * weekday must start with a digit, so "legs Monday if you can" does not fit.
 */
const DAY_BEHIND = new RegExp(
  String.raw`^([\p{L}][^,;:.!?]{1,30}?)[\s,:(-]+(${WEEKDAY}(?:\s*(?:\/|,|&|\+|and|y)\s*${WEEKDAY})*)\)?(?:\s+(\d[^,]*))?$`,
  'iu',
);

/** "Same as Monday" and "see you on Friday" */
const IN_SENTENCE =
  /^(?:same|repeat|like|as|igual|repetir|repite|lo\s+mismo|see|call|rest|off|from|until)(?!\p{L})|(?<!\p{L})(?:on|the|as|like|every|each|from|until|next|el|los|del?|que|cada|hasta)$/iu;

/** Writes "Workout 1 - Monday", "legs thurs" and "EMOM Tuesday 12 min" as days with titles, where several lines do so. */
export function putDaysFirst(lines: readonly string[]): readonly string[] {
  const found = lines.map((written) => {
    // "Chest Monday: bench 5x5, flyes 3x15"
    const [, lead = '', work = ''] = /^([^:]{4,30}):\s+(.*)$/.exec(cleanLine(written)) ?? [];
    const line = HAS_SETS.test(work) ? lead : cleanLine(written);
    const [, title = '', day = '', more = ''] = DAY_BEHIND.exec(line) ?? [];
    const isPlain = title && !IN_SENTENCE.test(title) && !HAS_SETS.test(`${title} `) && !readWeekHeader(line);
    if (!isPlain || (readDayHeader(line)?.weekdays.length ?? 0) > 0) return undefined;
    // "EMOM Tuesday 12 min" becomes "Tuesday" and "EMOM 12 min". "Chest Monday: bench 5x5" becomes
    // "Monday: Chest" with "bench 5x5" on a line below.
    return more ? [day, `${title} ${more}`] : [`${day}: ${title}`, ...(line === lead ? [work] : [])];
  });
  // A single line of this form may be a sentence, so it takes two to change anything.
  return found.filter(Boolean).length > 1 ? lines.flatMap((line, index) => found[index] ?? line) : lines;
}

const ON_DAYS = new RegExp(
  String.raw`^\W*(\p{L}[^\d:;.]*?)\s+(?:on|los)\s+(${WEEKDAY}(?:\s*(?:\/|,|&|\+|and|y)\s*${WEEKDAY})+)\W*$`,
  'iu',
);

/** Writes "squat, bench and deadlift on Mon, Wed, Fri" as three days. */
export function partLiftsAndDays(line: string): string[] {
  const [, lifts = '', days = ''] = ON_DAYS.exec(line) ?? [];
  const [names, places] = [lifts, days].map((list) =>
    list.split(/\s*(?:,|&|\+|\/|\s(?:and|y)\s)\s*/).filter(Boolean),
  );
  // Two lifts on three days have no clear pairing and stay one line. A line that does not match
  // gives empty lists and ends here too.
  return names && places && names.length > 1 && names.length === places.length
    ? names.map((name, index) => `${places[index]}: ${name}`)
    : [line];
}

/** Below weeks of "Squat: 4x8" and "Bench: 4x8", "squat Monday, bench Wednesday" says on which days they are. */
export function putLiftsOnDays(lines: readonly string[]): readonly string[] {
  const readDays = (written: string) =>
    cleanLine(written)
      .replace(/[.\s]+$/, '')
      .split(/\s*[,;]\s*|\s+(?:and|y)\s+/)
      .map((part) => {
        // "squat Monday" is turned round to "Monday: squat" so that readDayHeader can read it.
        // "Monday squat" is read as it stands.
        const [, behind = '', day = ''] = DAY_BEHIND.exec(part) ?? [];
        const { weekdays = [], rest = '' } = readDayHeader(day ? `${day}: ${behind}` : part) ?? {};
        return {
          day: weekdays.length > 0 ? day || part.slice(0, part.length - rest.length) : '',
          name: rest,
        };
      });
  const said = lines.findIndex((line) => {
    const days = HAS_SETS.test(cleanLine(line)) ? [] : readDays(line);
    return days.length > 1 && days.every(({ day, name }) => day && /^\p{L}[\p{L}\s]{2,}$/u.test(name));
  });
  if (said < 0) return lines;
  const days = readDays(lines[said] ?? '');
  // The name has to begin the line, so "bench" also finds the day of "Bench press: 4x8".
  const findDay = (line: string) =>
    days.find(({ name }) => cleanLine(line).toLowerCase().startsWith(name.toLowerCase()))?.day;
  const work = lines.filter(
    (line) => HAS_SETS.test(cleanLine(line)) && !isRule(line) && !readWeekHeader(line),
  );
  // One line of sets without a day leaves the whole plan as it was, since it would otherwise end
  // up below the day of the lift before it.
  if (work.length < days.length || !work.every(findDay)) return lines;
  return lines.flatMap((line, index) => {
    if (index === said) return [];
    return work.includes(line) ? [findDay(line) ?? '', line] : [line];
  });
}

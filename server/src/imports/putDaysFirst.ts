import { readDayHeader, readWeekHeader, WEEKDAY } from './planHeaders.ts';
import { cleanLine, HAS_SETS } from './planLines.ts';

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
    const line = cleanLine(written);
    const [, title = '', day = '', more = ''] = DAY_BEHIND.exec(line) ?? [];
    const isPlain = title && !IN_SENTENCE.test(title) && !HAS_SETS.test(`${title} `) && !readWeekHeader(line);
    if (!isPlain || (readDayHeader(line)?.weekdays.length ?? 0) > 0) return undefined;
    return more ? [day, `${title} ${more}`] : [`${day}: ${title}`];
  });
  return found.filter(Boolean).length > 1 ? lines.flatMap((line, index) => found[index] ?? line) : lines;
}

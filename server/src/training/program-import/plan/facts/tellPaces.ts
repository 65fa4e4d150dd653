/*
 * Reads a line that sets paces for kinds of run, cuts it into one part per kind, and tells each
 * part as a note and then its rests. Both are told with an empty place, so no week or day binds
 * them. A false return means nothing was told, and the caller can still read the line otherwise.
 */
import { cutLine, onlyTags } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { listAbove, type Now, tell } from './Now.ts';
import { tellRests } from './tellRests.ts';

const KINDS = String.raw`easy|steady|tempo|threshold|long|recovery|fast|hard|intervals?|repeats?|series|suaves?|rodajes?|umbral|r[aá]pid[oa]s?|fuertes?|h?mp|(?:marathon|race|goal)\s+pace`;
/**
 * A digit is enough after these ("2 mins"), while a kind needs a clock form such as 6:15.
 */
const WAYS = String.raw`\d+\s?(?:k|km|m)\s*(?:reps|repeats)|\d{3,4}m?s`;
const IS = String.raw`\s*(?:=|(?<!\p{L})(?:at|a|@|is|are|should\s+be)(?!\p{L}))\s*(?:(?:about|around|~)\s*)?`;
/** "Easy = 6:15/km", "series a 4:30" and "the 400s should be about 2 mins" */
const PACE = new RegExp(
  String.raw`(?:^|[,;.(])\W*(?:the\s+|los\s+)?(?:(${KINDS})(?:\s+(?:runs?|days?|pace))?${IS}(?=\d{1,2}:\d\d(?!\d))|(${WAYS})${IS}(?=\d))`,
  'giu',
);

/** "Easy = 6:15/km, intervals = 5:00/km with 90 s jog between" tells how runs are done that stand elsewhere. */
export function tellPaces(now: Now, line: PlanLine): boolean {
  const kinds = [...line.text.matchAll(PACE)].map(({ 0: all, 1: kind, 2: name = kind ?? '', index }) => ({
    name,
    start: index + all.indexOf(name),
  }));
  // Directly below a day with nothing listed yet, the line is taken as that day's own work.
  const isOfDay = !line.isApart && now.above?.role === 'day' && listAbove(now).length === 0;
  const isElsewhere = line.role !== 'talk' && !isOfDay && !/\p{L}/u.test(line.text.slice(0, kinds[0]?.start));
  if (kinds.length === 0 || !isElsewhere) return false;
  for (const [index, { name, start }] of kinds.entries()) {
    const part = cutLine(line, start, kinds[index + 1]?.start);
    // To a runner these aren't the sets of all exercises.
    const called = /^series$/i.test(name) ? 'intervals' : name;
    // The end counts the written name, since the text may have been swapped for a longer one.
    const kind: Mark = { tag: 'of', text: called, start: 0, end: name.length };
    // Drops the joining words left before the next kind: "Easy = 6:15/km, " becomes "Easy =
    // 6:15/km".
    const said: PlanLine = {
      ...part,
      role: 'rule',
      text: part.text.replace(/[\s,;.(]+(?:(?:and|the|y|los)\s+)*$/, ''),
      marks: [kind, ...onlyTags(part, 'rest').marks.filter(({ start }) => start > 0)],
    };
    tell(now, said, {}, { is: 'note' });
    tellRests(now, said, {}, said);
  }
  return true;
}

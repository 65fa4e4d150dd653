import { hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

const IN_ALL =
  /(?<!\p{L})(?:total|altogether|accumulate|acumula\p{L}*|(?:few|many)\s+sets\s+as|however|break\s+(?:it|them)\s+up|(?:in|en)\s+(?:as\s+many|las)\s+(?:sets|series))(?!\p{L})/iu;
const OF = /^\s+(?:of|de)(?!\p{L})/iu;
/** Nobody does so many of a lift in one set. */
const MANY = 40;

/** "50 reps of rows" among counted sets are done in as many as somebody needs, and "100 push-ups total" are no further set. */
export function countTotal(line: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine {
  const areSets = lines.some((one) => hasTag(one, 'sets')) && !lines.some((one) => hasTag(one, 'clock'));
  if (!areSets || !hasTag(line, 'exercise') || hasTag(line, 'rounds', 'time', 'distance', 'side'))
    return line;
  const isInAll = IN_ALL.test(line.text);
  const isTotal = ({ tag, text, end }: Mark) =>
    tag === 'reps' &&
    Number(/^\d+(?!\d|\s*-)/.exec(text)) >= MANY &&
    (isInAll || OF.test(line.text.slice(end)));
  const at = line.marks.findIndex(isTotal);
  const [before, total, behind] = [line.marks[at - 1], line.marks[at], line.marks[at + 1]];
  const isCounted = [before, behind].some((mark) => mark?.tag === 'sets' && /\d/.test(mark.text));
  if (!total || isCounted) return line;
  const text = /repe|series/i.test(line.text) ? 'En las series que necesites' : 'In as many sets as you need';
  const others = line.marks
    .slice(at + 1)
    // "In the sets that you need"
    .filter((mark) => !((mark.tag === 'sets' || mark.tag === 'reps') && !/\d/.test(mark.text)));
  const note: Mark = { tag: 'note', text, start: total.end, end: total.end };
  const isSaid = isInAll && hasTag(line, 'note');
  return { ...line, marks: [...line.marks.slice(0, at + 1), ...(isSaid ? [] : [note]), ...others] };
}

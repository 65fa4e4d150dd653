/*
 * Retags one line in three steps and returns talk and title lines as they are. A machine noted
 * before "or" and an exercise becomes an exercise too, then a bare "or" in the gap before an
 * exercise gets its own mark, and last a warm-up line may turn into a part. The machine goes first
 * because the warm-up check wants an exercise behind the time.
 */
import { AIMS, type Mark, type MarkedLine } from './tags.ts';

const OR = /^\s*\(?\s*(or|o|u)\s+(?:(?:an?|the|una?|el|la)\s+)?$/iu;
const MACHINE =
  /^(?:(?:exercise\s+|stationary\s+|spin\s+)?bike|treadmill|rower|rowing\s+machine|cross[\s-]?trainer|elliptical|ski\s?erg|stepper|bici(?:cleta)?|cinta|el[ií]ptica|remo)$/iu;
const WARM_UP = /^(?:warm[\s-]?up|calienta|calentamiento)$/iu;

/** "8 pull-ups (or rows)" and "on the bike or rower" are a choice, and "warm up with 5 min on the bike" opens a part. */
export function findChoices(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role === 'talk' || role === 'title') return line;
  const named = line.marks.map((mark, index, all): Mark => {
    const [next, other] = all.slice(index + 1);
    const isOther = next?.tag === 'or' && other?.tag === 'exercise' && MACHINE.test(mark.text);
    return mark.tag === 'note' && isOther ? { ...mark, tag: 'exercise' } : mark;
  });
  const marks = named.flatMap((mark, index): readonly Mark[] => {
    const next = named[index + 1];
    const isDone = mark.tag === 'exercise' || (role === 'work' && AIMS.includes(mark.tag));
    const gap = isDone && next?.tag === 'exercise' ? text.slice(mark.end, next.start) : '';
    const [all = '', or = ''] = OR.exec(gap) ?? [];
    // `all` begins where the mark ends: in "8 pull-ups (or rows)" the name ends at 10, the gap is
    // " (or ", and "or" gets 12 to 14.
    const start = mark.end + all.search(/[ou]/i);
    return or ? [mark, { tag: 'or', text: or, start, end: start + or.length }] : [mark];
  });
  const [first, ...others] = marks;
  const isWarmUp =
    role === 'work' &&
    first?.tag === 'exercise' &&
    WARM_UP.test(first.text) &&
    others[0]?.tag === 'time' &&
    others[1]?.tag === 'exercise';
  return isWarmUp
    ? { ...line, role: 'part', marks: [{ ...first, tag: 'title' }, ...others] }
    : { ...line, marks };
}

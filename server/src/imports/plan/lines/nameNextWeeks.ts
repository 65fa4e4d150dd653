import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readWeeks } from '../heads.ts';
import { OPEN } from '../rules/openRise.ts';
import { CHANGES, SETS } from '../telling/Telling.ts';
import type { PlanLine } from '../Told.ts';

/** "Next week", "the week after" and "la siguiente" behind it */
const NEXT =
  /(?<!\p{L})(?:the\s+|la\s+)?(?:(?:next|following)\s+week|week\s+after(?:\s+(?:that|next))?|(?:pr[oó]xima|siguiente)\s+semana|semana\s+(?:que\s+viene|siguiente|despu[eé]s)|que\s+viene|siguiente(?=\s+(?:sub|a[nñ]ad|lo|igual|con|\d|\+)))(?!\p{L}|['’])/giu;
const AGAIN =
  /^\W*(?:(?:then|and|luego|y)\s+)*(?:(?:do|repeat|haz|repite|repetimos|hacemos)(?!\p{L})|(?:the\s+)?same(?!\s+time)|igual|lo\s+mismo)[^?]*$/iu;

/** "Then an easy week" behind "next week" and "the week after" */
const THEN_EASIER =
  /^\W*(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s)(?=\s+(?:an?\s+|una\s+)?(?:(?:easy|light|easier|lighter|recovery|rest)\s+week|de-?load|semana\s+(?:suave|ligera|de\s+descarga)|descarga))/iu;

const AT_START = /^\W*(?:(?:and|then|so|y|luego|para|for|do|haz)\s+)*$/iu;
/** "Next week add a rep" and "same again next week", and not "when you get all reps add 5 kg next week" */
const isAtStart = (line: PlanLine, index: number): boolean =>
  AT_START.test(line.text.slice(0, index)) ||
  (!OPEN.test(line.text.slice(0, index)) &&
    line.marks.some(({ tag, start }) => tag === 'same' && start < index));

/** The marks without what another one covers. */
const placeMark = (marks: readonly Mark[], own: Mark, text: string): Mark[] =>
  [
    ...marks.flatMap((mark) => {
      if (mark.end <= own.start || mark.start >= own.end) return mark;
      const left = text.slice(mark.start, own.start).trim();
      return left ? { ...mark, end: mark.start + left.length, text: left } : [];
    }),
    own,
  ].toSorted((one, other) => one.start - other.start);

/** "Do it all again next week with a bit more weight" */
function sayAgain(text: string, [week]: readonly RegExpExecArray[]): Mark[] {
  const [start, end] = [week?.index ?? 0, (week?.index ?? 0) + (week?.[0].length ?? 0)];
  const said = text.slice(end).replace(/[\s.!]+$/, '');
  return [
    { tag: 'same', text: 'same', start: 0, end: start },
    ...(/\p{L}{3}/u.test(said)
      ? [{ tag: 'note' as const, text: said, start: end, end: end + said.length }]
      : []),
  ];
}

/** "Same again next week, and the week after 2 more" is said of the second and of the third week. */
export function nameNextWeeks(lines: readonly PlanLine[]): PlanLine[] {
  let last = 0;
  return lines.map((line) => {
    if (line.role === 'work' || (line.role === 'day' && hasTag(line, ...SETS))) last = Math.max(last, 1);
    const then = last > 1 ? THEN_EASIER.exec(line.text) : null;
    const found = [...line.text.matchAll(NEXT), ...(then ? [then] : [])];
    const isAgain = line.role === 'talk' && AGAIN.test(line.text);
    // "Mon A, Wed B, Fri A, and the week after start with B" is said of all weeks.
    const isSchedule = hasTag(line, 'title') && !hasTag(line, ...CHANGES, ...SETS);
    const isOwn = isAgain || then !== null || isAtStart(line, found[0]?.index ?? 0);
    if (
      isSchedule ||
      !isOwn ||
      last === 0 ||
      found.length === 0 ||
      !(['rule', 'week'].includes(line.role) || isAgain)
    ) {
      const told = listTexts(line, 'week').flatMap((week) => readWeeks(week, last)?.(0) ?? []);
      if (line.role !== 'work') last = Math.max(last, ...told);
      return line;
    }
    const start = isAgain ? sayAgain(line.text, found) : line.marks;
    const marks = found.reduce<readonly Mark[]>((held, { index, 0: said }) => {
      last += 1;
      const own: Mark = { tag: 'week', text: `week ${last}`, start: index, end: index + said.length };
      return placeMark(held, own, line.text);
    }, start);
    return { ...line, role: isAgain ? 'rule' : line.role, marks };
  });
}

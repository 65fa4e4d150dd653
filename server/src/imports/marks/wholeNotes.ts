import { tellsMore } from './noteRemarks.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

const letters = (words: string) => words.trim().split(/\s+/).join('|');
/** They lead what is said, and mean nothing without it: "sin", "if", "holding". */
const LEADS = new RegExp(
  String.raw`(?<![\p{L}'’])(?:${letters(`
    if when whenever while unless until without before after once don['’]?t never not keep
    si cuando mientras hasta sin antes después despues nunca
    rest hold holding against build building descansa descansando aguantando manteniendo
  `)})(?![\p{L}'’])`,
  'iu',
);
/** Nothing that somebody says ends with them. */
const IS_OPEN = new RegExp(
  String.raw`(?<![\p{L}'’])(?:${letters(`
    a an the and or of with without at is are your if when than as my
    al y o un una el la los las de del con sin en por para que si cuando tu
  `)})$`,
  'iu',
);
/** What is left of "if there's time" and "with the 8 kg ones" */
export const SAYS_NOTHING =
  /^\W*(?:(?:or|and|if|then|there['’]?s|the|an?|with|ones?|o|y|si|con|el|la|los|las)\W*)*$/iu;
const SIGN = /[,;()·&+@[\]]|[.:!?](?=\s|$)|\s[-–—]\s/u;
const SIGNS = new RegExp(SIGN, 'gu');

const TIMED = /\d|min|sec|seg|hour|hora/i;
const SAID: readonly Tag[] = ['note', 'exercise', 'title', 'step'];

/** From where the words before a mark belong to it. */
function findStart(mark: Mark, from: number, { role, text }: MarkedLine): number {
  const gap = text.slice(from, mark.start);
  const sign = [...gap.matchAll(SIGNS)].at(-1);
  const begin = sign ? sign.index + sign[0].length : 0;
  const words = gap.slice(begin);
  const lead =
    LEADS.exec(words)?.index ??
    (role !== 'rule' && role !== 'week' && tellsMore(words) ? words.length - words.trimStart().length : -1);
  return lead < 0 ? mark.start : from + begin + lead;
}

/** Up to where the words behind a mark belong to it. */
function findEnd(mark: Mark, to: number, text: string): number {
  const gap = text.slice(mark.end, to);
  const sign = SIGN.exec(gap);
  const isWhole = sign !== null || to === text.length;
  const words = gap.slice(0, sign?.index).trimEnd();
  return isWhole && /\p{L}/u.test(words) ? mark.end + words.length : mark.end;
}

/** "Curls if you've got time" and "stretch al terminar": what is kept as it was written is kept whole. */
export function wholeNotes(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role === 'talk' || role === 'title') return line;
  const marks: Mark[] = [];
  for (const [index, mark] of line.marks.entries()) {
    const before = marks.at(-1);
    const next = line.marks[index + 1];
    // "Rest when needed"
    const isNote = mark.tag === 'note' || (mark.tag === 'rest' && !TIMED.test(mark.text));
    const isOpen = SAID.includes(mark.tag) && IS_OPEN.test(mark.text);
    const start = isNote ? findStart(mark, before?.end ?? 0, line) : mark.start;
    const end = isNote || isOpen ? findEnd(mark, next?.start ?? text.length, text) : mark.end;
    const isFurther =
      before !== undefined &&
      // "3 seconds on the way down"
      (before.tag === 'note' || (before.tag === 'tempo' && /^\d$/.test(before.text))) &&
      (isNote || (mark.tag === 'exercise' && IS_OPEN.test(before.text))) &&
      !SIGN.test(text.slice(before.end, start));
    if (isFurther) marks.pop();
    const from = isFurther ? before.start : start;
    if (isNote && !isFurther && SAYS_NOTHING.test(text.slice(from, end))) continue;
    const isWhole = from === mark.start && end === mark.end;
    marks.push(
      isWhole ? mark : { tag: isFurther ? 'note' : mark.tag, start: from, end, text: text.slice(from, end) },
    );
  }
  return { ...line, marks };
}

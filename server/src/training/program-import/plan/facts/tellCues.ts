import { cutLine, hasTag } from '../../marks/MarkedLine.ts';
import type { Tag } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';

const PARTS = /[,;()]|[.!?](?=\s|$)|(?<!\p{L})(?:and|but|y|pero)(?!\p{L})/giu;
const LEADS = /^\W*(?:(?:and|but|then|please|also|always|just|y|pero|luego|siempre)\W+)*/iu;
const ORDERS =
  /^(?:keep|stay|pause|squeeze|drop|lower|control|breathe|push|drive|focus|lean|stop|watch|mind|make|try|leave|brace|touch|don['’]?t|do\s+not|never|no|mant[eé]n|pausa|aprieta|controla|respira|cuida|evita|nunca)(?!\p{L})/iu;
/** "Leave the bench and rows where they are" */
const STAYS = /^(?:leave|keep|deja\p{L}*|mant[eé]n)(?!\p{L})/iu;
const LEAST_WORDS = 3;
/** What names somebody or some day, and asks for nothing by itself. */
const PLACES: ReadonlySet<Tag> = new Set(['exercise', 'of', 'day', 'note', 'number']);

/** "Mondays pause every rep on the chest and rest 4 min": an order that no mark holds is kept beside what is told. */
export function tellCues(now: Now, line: PlanLine) {
  const ends = [...line.text.matchAll(PARTS)].map(({ index, 0: sign }) => ({
    index,
    next: index + sign.length,
  }));
  const starts = [0, ...ends.map(({ next }) => next)];
  for (const [index, start] of starts.entries()) {
    const part = cutLine(line, start, ends[index]?.index);
    const [head] = part.marks;
    const from = head?.tag === 'day' && !part.text.slice(0, head.start).trim() ? head.end : 0;
    const words = part.text.slice(from).replace(LEADS, '');
    const isCue =
      ORDERS.test(words) &&
      words.split(/\s+/).length >= LEAST_WORDS &&
      !/\d/.test(words) &&
      part.marks.every(({ tag }) => PLACES.has(tag)) &&
      !(STAYS.test(words) && hasTag(line, 'same'));
    if (isCue) tell(now, { ...part, text: part.text.replace(LEADS, '').trim() }, {}, { is: 'note' });
  }
}

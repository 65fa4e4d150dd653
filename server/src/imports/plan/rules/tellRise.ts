import type { Mark } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { OPEN } from './openRise.ts';
import type { PlanLine } from '../Told.ts';

const ENDS = /[,;:.!?](?=\s|$)|[()]|\s[-–—]\s/g;
/** "For 4 weeks" tells how long all of it goes on. */
const LENGTH = /^\D*\d+\s*(?:we?e?ks?|semanas?)\W*$/i;

/** ", and so on until you get to 15" */
const GOES_ON =
  /^\s*(?:(?:and|but|y|pero)\s+)?(?:so\s+on|until|till|up\s+to|if|unless|as\s+long\s+as|as[ií]|hasta|si|siempre\s+que|mientras)(?!\p{L})/iu;

const JOINS_NEXT = /\s+(?:and|y|but|pero|then|luego)\s*$/iu;

const isOfRise = ({ role, text: all, marks }: PlanLine, { tag, text, start, end }: Mark): boolean => {
  if (tag === 'often') return !LENGTH.test(inDigits(text));
  if (tag === 'step' || role !== 'rule') return tag === 'step';
  // "2 h in zone 2, 15 min more each week"
  const isBehind = marks.some((mark) => mark.tag === 'step' && mark.start < start);
  return tag === 'note' ? isBehind || OPEN.test(all.slice(0, end)) : tag === 'exercise' || tag === 'of';
};

/** The clauses that tell how something grows, as they were written. */
export function tellRise(line: PlanLine): string {
  const { text } = line;
  const marks = line.marks.filter((mark) => isOfRise(line, mark));
  const [first, last] = [marks[0], marks.at(-1)];
  if (!first || !last) return text.trim();
  const signs = [...text.matchAll(ENDS)];
  const before = signs.findLast(({ index }) => index < first.start);
  const behind = signs.find(
    ({ index, 0: sign }) => index >= last.end && !(sign === ',' && GOES_ON.test(text.slice(index + 1))),
  );
  const from = before ? before.index + before[0].length : 0;
  const said = text.slice(from, behind?.index).replace(JOINS_NEXT, '').trim();
  return said.includes('(') && !said.includes(')') ? `${said})` : said;
}

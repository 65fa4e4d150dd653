import { isWithin, putMark, toMark } from './putMark.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

const PART_OF_PLAN =
  /(?<!\p{L})(?:(?:after|from|tras|desde|a\s+partir\s+de)\s+)?(?:(?:the|el|la)\s+)?(?:(?:first|second|third|last|primer|segundo|tercer|[uú]ltimo)\s+(?:month|mes)|(?:first|second|last|primera|segunda)\s+(?:half|mitad)\s+(?:of|del?)\s+(?:(?:the|la|el)\s+)?(?:plan|program(?:me)?|block|programa|bloque|month|mes))(?!\p{L}|\s+(?:of|del?)\s)/giu;
const OF_WEEKS: readonly Tag[] = ['week', 'often', 'of'];

/** "First month 3 sets, second month 4" and "second half of the plan" */
function findParts(line: MarkedLine): readonly Mark[] {
  const found = [...(line.role === 'rule' ? line.text.matchAll(PART_OF_PLAN) : [])].map((one) =>
    toMark('week', one),
  );
  return found.reduce((held, own) => {
    const isFree = held.marks.every(
      (mark) =>
        !isWithin(mark, own.start, own.end) ||
        OF_WEEKS.includes(mark.tag) ||
        (mark.start >= own.start && mark.end <= own.end),
    );
    return isFree ? putMark(held, own) : held;
  }, line).marks;
}

const WEIGHTS_OF =
  /(?<!\p{L})(?:(?:el|los)\s+(?:mismos?\s+)?pesos?|(?:the\s+)?(?:same\s+)?weights?)\s+(?:de|of|from|as)\s+(?:(?:in|la)\s+)*(?:semana|week)\s+\d{1,2}(?!\d)/iu;

/** "Half the sets with the weights from week 1" */
function findWeights(line: MarkedLine): readonly Mark[] {
  const found = line.role === 'week' || line.role === 'rule' ? WEIGHTS_OF.exec(line.text) : null;
  return found ? putMark(line, toMark('same', found)).marks : line.marks;
}

/** Weeks that are named in more words than "week 3": "the second month", "the other two" and "tras 4 semanas". */
export const findWeeks = (line: MarkedLine): MarkedLine =>
  [findWeights, findParts].reduce((held, find) => ({ ...held, marks: find(held) }), line);

import type { Mark, MarkedLine, Tag } from './tags.ts';

const PART_OF_PLAN =
  /(?<!\p{L})(?:(?:after|from|tras|desde|a\s+partir\s+de)\s+)?(?:(?:the|el|la)\s+)?(?:(?:first|second|third|last|primer|segundo|tercer|[uú]ltimo)\s+(?:month|mes)|(?:first|second|last|primera|segunda)\s+(?:half|mitad)\s+(?:of|del?)\s+(?:(?:the|la|el)\s+)?(?:plan|program(?:me)?|block|programa|bloque|month|mes))(?!\p{L}|\s+(?:of|del?)\s)/giu;
const OF_WEEKS: readonly Tag[] = ['week', 'often', 'of'];

/** "First month 3 sets, second month 4" and "second half of the plan" */
function findParts({ role, text, marks }: MarkedLine): readonly Mark[] {
  const found = [...(role === 'rule' ? text.matchAll(PART_OF_PLAN) : [])].flatMap(
    ({ 0: said, index: start }): Mark[] => {
      const end = start + said.length;
      const held = marks.filter((mark) => mark.start < end && mark.end > start);
      const isFree = held.every(
        (mark) => OF_WEEKS.includes(mark.tag) || (mark.start >= start && mark.end <= end),
      );
      return isFree ? [{ tag: 'week', text: said, start, end }] : [];
    },
  );
  const left = marks.filter((mark) => !found.some(({ start, end }) => mark.start < end && mark.end > start));
  return [...left, ...found].toSorted((one, other) => one.start - other.start);
}

const WEIGHTS_OF =
  /(?<!\p{L})(?:(?:el|los)\s+(?:mismos?\s+)?pesos?|(?:the\s+)?(?:same\s+)?weights?)\s+(?:de|of|from|as)\s+(?:(?:in|la)\s+)*(?:semana|week)\s+\d{1,2}(?!\d)/iu;

/** "Half the sets with the weights from week 1" */
function findWeights({ role, text, marks }: MarkedLine): readonly Mark[] {
  const found = role === 'week' || role === 'rule' ? WEIGHTS_OF.exec(text) : null;
  if (!found) return marks;
  const { 0: said, index: start } = found;
  const end = start + said.length;
  const others = marks.filter((mark) => mark.start >= end || mark.end <= start);
  return [...others, { tag: 'same' as const, text: said, start, end }].toSorted(
    (one, other) => one.start - other.start,
  );
}

/** Weeks that are named in more words than "week 3": "the second month", "the other two" and "tras 4 semanas". */
export const findWeeks = (line: MarkedLine): MarkedLine =>
  [findWeights, findParts].reduce((held, find) => ({ ...held, marks: find(held) }), line);

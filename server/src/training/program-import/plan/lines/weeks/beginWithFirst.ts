import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';
import { isEvent } from '../../facts/readHead.ts';

/** The numbers of "weeks 5-8 and 10", and not those of "week 5 of 12" or "4 weeks" */
const toNumbers = (names: string) =>
  new RegExp(
    String.raw`(?<=(?<!\p{L})(?:${names})\.?\s*(?:[\d\s,&–-]|and|to|through|y|al?|hasta)*)(?<!\d)\d+`,
    'giu',
  );
/** The first that a plan counts by */
const KINDS = ['w(?:ee)?ks?|semanas?|sem', 'months?|mes(?:es)?', 'block|phase|stage|bloque|fase|etapa'].map(
  toNumbers,
);

const listWeeks = ({ role, marks }: PlanLine, numbers: RegExp): readonly number[] =>
  role === 'talk'
    ? []
    : marks.flatMap(({ tag, text }) => (tag === 'week' ? (text.match(numbers) ?? []).map(Number) : []));

const FIRST = /(?<!\p{L})(?:first|primer[oa]?s?)(?!\p{L})/iu;

/** "Weeks 5-8" and "week 5" above all that is done, and not "week 4 is easier" or "race in week 12" */
const opensWith = ({ role, marks }: PlanLine, { length }: readonly number[]): boolean =>
  role === 'week'
    ? length > 1 ||
      (length > 0 && !hasTag({ marks }, 'step', 'same') && !marks.some(({ text }) => isEvent(text)))
    : length > 1 && !hasTag({ marks }, 'step');

/** Who pastes weeks 5 to 8 begins with the fifth: it becomes the first, wherever the plan names it. */
export function beginWithFirst(lines: readonly PlanLine[]): readonly PlanLine[] {
  const numbers = KINDS.find((kind) => lines.some((line) => listWeeks(line, kind).length > 0));
  if (!numbers) return lines;
  const opening = lines.find(
    (line) => opensWith(line, listWeeks(line, numbers)) || line.role === 'work' || hasTag(line, ...SETS),
  );
  const [first] = opening ? listWeeks(opening, numbers) : [];
  const before = Math.min(...lines.flatMap((line) => listWeeks(line, numbers))) - 1;
  // "The first two weeks RPE 6, weeks 3 and 4 RPE 7" begins with the first.
  const isWhole = lines.some((line) => listTexts(line, 'week').some((week) => FIRST.test(week)));
  if (before < 1 || first !== before + 1 || isWhole) return lines;
  const countAnew = (mark: Mark): Mark =>
    mark.tag === 'week' || mark.tag === 'same'
      ? { ...mark, text: mark.text.replaceAll(numbers, (week) => String(Math.max(1, Number(week) - before))) }
      : mark;
  return lines.map((line) => ({ ...line, marks: line.marks.map(countAnew) }));
}

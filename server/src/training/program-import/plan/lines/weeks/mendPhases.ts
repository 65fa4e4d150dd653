import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import { readOften } from '../../../values/readOften.ts';
import type { Reading } from '../../../values/Reading.ts';
import { ANY_MONTH, countMonths } from '../../../values/readMonths.ts';
import type { PlanLine } from '../../Fact.ts';

const KINDS = 'block|phase|stage|wave|bloque|fase|etapa|ola';
const PHASE = new RegExp(String.raw`^\W*(?:${KINDS})(?!\p{L})`, 'iu');
const NUMBERED = new RegExp(String.raw`^\W*(?:${KINDS})\s+\d`, 'iu');
/** "At least 3 weeks for each stage" */
const OF_EACH = new RegExp(String.raw`(?:each|every|per|cada|por)\s+(?:${KINDS})(?!\p{L})`, 'iu');
const IS_WEEK = /we?e?k|semana|sem(?!\p{L})/iu;

/** "Phase 2 (weeks 5-8)" and "wave 1, week 2" are called so, and the weeks are counted beside it. */
export const callPhases = (line: PlanLine): PlanLine =>
  listTexts(line, 'week').some((week) => IS_WEEK.test(week))
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'week' && PHASE.test(mark.text) && !IS_WEEK.test(mark.text)
            ? { ...mark, tag: 'title' }
            : mark,
        ),
      }
    : line;

/** The line as the head of these weeks, which are called so. */
function openWeeks(line: PlanLine, name: string, marks: readonly Mark[], from: number, to: number): PlanLine {
  const start = Math.max(0, line.text.indexOf(name));
  const week: Mark = { tag: 'week', text: `weeks ${from}-${to}`, start, end: start };
  const title: Mark = { tag: 'title', text: name, start, end: start + name.length };
  return { ...line, role: 'week', marks: [week, title, ...marks] };
}

/** The weeks of stages, blocks and months, one behind the other: "block 1 (4 weeks)" and "block 2 (2 weeks)" are weeks 1 to 4 and 5 to 6. */
export function countPhases(lines: readonly PlanLine[], reading: Reading): readonly PlanLine[] {
  const lengthOf = (line: PlanLine) =>
    listTexts(line, 'often').flatMap((text) => readOften(text, reading).length ?? [])[0];
  const [each] = lines.flatMap((line) => (OF_EACH.test(line.text) ? (lengthOf(line) ?? []) : []));
  let last = 0;
  return lines.map((line) => {
    const title = line.marks.find(
      ({ tag, text }) => (tag === 'title' || tag === 'week' || tag === 'day') && PHASE.test(text),
    );
    const others = line.marks.filter((mark) => mark !== title);
    // "Stage 1 (until it stops hurting)" says how long, and "stage 1 gets heavier" changes it.
    const isNamed = NUMBERED.test(line.text) && !hasTag(line, 'exercise', 'step', 'same', ...SETS);
    const isHead = line.role !== 'title' && (isNamed || (title !== undefined && line.role !== 'rule'));
    const length = lengthOf(line) ?? (hasTag(line, ...SETS) ? undefined : each);
    if (!isHead || !length || hasTag({ marks: others }, 'week')) return line;
    const from = last + 1;
    last += length;
    const name = title?.text ?? NUMBERED.exec(line.text)?.[0].trim() ?? '';
    return openWeeks(line, name, others, from, last);
  });
}

const WEEKS_OF_MONTH = 4;
/** "October: 3x15", "from now until Christmas" and "in January and February it gets heavier" */
const SEASON = new RegExp(
  String.raw`^\W*(?:(?:from|in|until|till?|during|over|starting|now|desde|en|hasta|durante|ahora|a\s+partir\s+de)\s+)*(?:${ANY_MONTH}|christmas|new\s+year|easter|navidad|semana\s+santa)(?:\s*(?:-|–|to|,|&|and|y|a)\s*${ANY_MONTH})?(?!\s*\d)`,
  'iu',
);

/** A plan that goes by the calendar begins with its first part, whenever that is. */
export function countSeasons(lines: readonly PlanLine[]): readonly PlanLine[] {
  const heads = lines.filter(({ role, text }) => role !== 'title' && SEASON.test(text));
  if (heads.length < 2 || lines.some((line) => line.role === 'week' && !heads.includes(line))) return lines;
  let last = 0;
  return lines.map((line) => {
    if (!heads.includes(line)) return line;
    const [name = ''] = SEASON.exec(line.text) ?? [];
    const from = last + 1;
    last += WEEKS_OF_MONTH * Math.max(1, countMonths(name));
    const marks = line.marks.filter(({ start }) => start >= name.length);
    return openWeeks(line, name.trim(), marks, from, last);
  });
}

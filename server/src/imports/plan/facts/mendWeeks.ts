import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const SUM = /[,(]\s*(?:so|that['’]?s|which\s+(?:is|makes)|as[ií]\s+que|es\s+decir)\s/iu;

/** "Add 1 rep each week, so the 10s are 11s in week 2" adds it once. */
function withoutSum(line: PlanLine): PlanLine {
  const sum = SUM.exec(line.text)?.index ?? 0;
  const isGrowth = hasTag(cutLine(line, 0, sum), 'step') && hasTag(line, 'often');
  return isGrowth ? { ...line, marks: line.marks.filter(({ end }) => end <= sum) } : line;
}

const PAUSE = /(?<!\p{L})(?:weeks?\s+off|semanas?\s+de\s+descanso)(?!\p{L})/iu;

/** "Week 1 (6 Oct)" begins on that date, and opens no day. */
function withoutDates(line: PlanLine): PlanLine {
  const isDate = ({ tag, text, start }: Mark, index: number) =>
    tag === 'day' &&
    line.marks[index - 1]?.tag === 'week' &&
    readWeekdays(text).length === 0 &&
    /^\s*[(,–-]\s*$/.test(line.text.slice(line.marks[index - 1]?.end, start));
  return { ...line, marks: line.marks.filter((mark, index) => !isDate(mark, index)) };
}

const SPAN = /^\W*(?:month|phase|mes|fase)\s+\d/i;

/** "Month 2: squats 4x12" counts weeks, and no exercises. */
function openSpan(line: PlanLine): PlanLine {
  const [first, ...others] = line.marks;
  const [week] = others;
  // "1ª semana: 2 vueltas"
  if (first?.tag === 'number' && week?.tag === 'week' && /^\W*\d+(?:ª|a|st|nd|rd|th)$/iu.test(first.text)) {
    const text = `week ${Number.parseInt(first.text, 10)}`;
    return {
      ...line,
      role: 'week',
      marks: [{ ...first, tag: 'week', text, end: week.end }, ...others.slice(1)],
    };
  }
  return first?.tag === 'number' && SPAN.test(first.text)
    ? { ...line, role: 'week', marks: [{ ...first, tag: 'week' }, ...others] }
    : line;
}

const THEN = /(?<!\p{L})(?:then|followed\s+by|luego|despu[eé]s)\s+(?:(?:an?|one|your|una?)\s+)?$/iu;
const EASIER = /deload|easy|light|recovery|test|descarga|suave|ligera/i;

/** "4 weeks, then an easy week" has a fifth. */
function nameBehind(line: PlanLine): PlanLine {
  const [length] = listTexts(line, 'often').flatMap((often) => LENGTH.exec(inDigits(often))?.[1] ?? []);
  const at = line.marks.findIndex(
    ({ tag, text, start }) =>
      (tag === 'step' || tag === 'week') && EASIER.test(text) && THEN.test(line.text.slice(0, start)),
  );
  const easier = line.marks[at];
  if (!length || !easier || (hasTag(line, 'week') && easier.tag !== 'week')) return line;
  const week: Mark = {
    tag: 'week',
    text: `week ${Number(length) + 1}`,
    start: easier.start,
    end: easier.start,
  };
  return { ...line, marks: line.marks.toSpliced(at, 1, week, { ...easier, tag: 'step' }) };
}
const LENGTH = /(\d{1,2})[\s-]+(?:weeks?|semanas?)/i;

const BARE = /^\d{2,3}(?:[.,]\d)?(?:\s*\/\s*\d{2,3}(?:[.,]\d)?)*$/;

/** "Week 2: 3 @ 70, 3 @ 80, 3 @ 90" are percents where the plan counts in them. */
function addPercent(line: PlanLine): PlanLine {
  const loads = listTexts(line, 'load');
  const isSeries = loads.join('/').split('/').length > 1 || hasTag(line, 'same');
  const areShares =
    (line.role === 'week' || line.role === 'rule') &&
    isSeries &&
    !hasTag(line, 'exercise') &&
    loads.every((load) => BARE.test(load));
  return areShares
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'load' ? { ...mark, text: mark.text.replaceAll(/\d(?=\s*(?:\/|$))/g, '$&%') } : mark,
        ),
      }
    : line;
}

const EVERY = /(?:every|each|cada)\s+(?:(\d)\s+)?(?:weeks?|semanas?)/i;

/** "Reps change every 2 weeks: 12, 10, 8" */
function partSeries(line: PlanLine): readonly PlanLine[] {
  const every = EVERY.exec(inDigits(listTexts(line, 'often').join()));
  const [amount, ...others] = onlyTags(line, 'reps', 'load', 'effort', 'sets', 'time', 'distance').marks;
  const amounts = amount?.text.split(/\s*(?:,|→)\s*(?:then\s+)?/) ?? [];
  const isSeries =
    line.role === 'rule' &&
    every &&
    amount &&
    others.length === 0 &&
    amounts.length > 1 &&
    !hasTag(line, 'step', 'week');
  if (!isSeries) return [line];
  const span = Number(every[1] ?? 1);
  return amounts.map((text, index) => {
    const week: Mark = {
      tag: 'week',
      text: `weeks ${index * span + 1}-${(index + 1) * span}`,
      start: amount.start,
      end: amount.start,
    };
    return { ...line, marks: [week, { ...amount, text }] };
  });
}

const AFTER = /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:(?:the|your|las?|los)\s+)*$/iu;

/** "In weeks 1-4 after the pull-ups:" asks for what stands below, and for no pull-ups. */
function leadOn(line: PlanLine): PlanLine {
  const isHead = hasTag(line, 'week') && /:\s*$/.test(line.text) && !hasTag(line, 'step', ...SETS);
  return isHead
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'exercise' && AFTER.test(line.text.slice(0, mark.start))
            ? { ...mark, tag: 'of' }
            : mark,
        ),
      }
    : line;
}

const MEETS = /(?<!\p{L})(?:until|till?|hasta)(?!\p{L}).*\s(?:in|en|dentro\s+de)\s+$/iu;

/** "Every day until I see you again in two weeks" tells how long, and nothing of the second week. */
const tellLength = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'week' && line.role === 'rule' && MEETS.test(line.text.slice(0, mark.start))
      ? { ...mark, tag: 'often' }
      : mark,
  ),
});

const IN_SHARES = /%|(?<!\p{L})(?:tms?|training\s+max\p{L}*)(?!\p{L})/iu;

/** What weeks say that only the whole plan explains. */
export function mendWeeks(lines: readonly PlanLine[]): readonly PlanLine[] {
  const areInPercent = lines.some(({ text }) => IN_SHARES.test(text));
  return lines
    .map(tellLength)
    .map((line) =>
      PAUSE.test(line.text) ? withoutTags(line, 'week') : nameBehind(withoutDates(openSpan(leadOn(line)))),
    )
    .map((line) => (areInPercent ? addPercent(line) : line))
    .map((line) => (line.role === 'rule' ? withoutSum(line) : line))
    .flatMap(partSeries);
}

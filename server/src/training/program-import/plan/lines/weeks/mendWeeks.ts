/*
 * Spells out the weeks of a plan where a line only makes sense beside the others. The entry point
 * first runs the steps that take the whole list, then helpers that mend or split one line at a
 * time, and last the one that looks at the line above. Lines aren't changed in place: a helper
 * hands on the line it got or a copy with other marks. Marks point into the text by start and end,
 * and a week that is only inferred gets a mark without width, where both are the same.
 */
import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../../marks/tags.ts';
import { inDigits, listNumbers } from '../../../values/numbers.ts';
import { readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';
import { beginWithFirst } from './beginWithFirst.ts';
import { partEvents } from './mendEvents.ts';
import { callPhases, countSeasons } from './mendPhases.ts';
import { partSame } from './partSame.ts';
import { nameOnlyWeek, openSpan, openWeeks } from './openWeeks.ts';

const SUM = /[,(]\s*(?:so|that['’]?s|which\s+(?:is|makes)|as[ií]\s+que|es\s+decir)\s/iu;

/** "Add 1 rep each week, so the 10s are 11s in week 2" adds it once. */
function withoutSum(line: PlanLine): PlanLine {
  // Without such a clause this is 0, so the cut in front of it is empty and the line stays as it
  // is.
  const sum = SUM.exec(line.text)?.index ?? 0;
  const isGrowth = hasTag(cutLine(line, 0, sum), 'step') && hasTag(line, 'often');
  return isGrowth ? { ...line, marks: line.marks.filter(({ end }) => end <= sum) } : line;
}

const PAUSE = /(?<!\p{L})(?:weeks?\s+off|semanas?\s+de\s+descanso)(?!\p{L})/iu;

/** "Week 1 (6 Oct)" begins on that date, and opens no day. */
function withoutDates(line: PlanLine): PlanLine {
  // A weekday in the brackets, as in "Week 1 (Monday)", is a real day and keeps its mark. The gap
  // may hold one bracket, comma or dash and no words, so a day told further on isn't taken for the
  // date.
  const isDate = ({ tag, text, start }: Mark, index: number) =>
    tag === 'day' &&
    line.marks[index - 1]?.tag === 'week' &&
    readWeekdays(text).length === 0 &&
    /^\s*[(,–-]\s*$/.test(line.text.slice(line.marks[index - 1]?.end, start));
  return { ...line, marks: line.marks.filter((mark, index) => !isDate(mark, index)) };
}

/**
 * Tested on the text up to a mark, so the $ makes these words stand right in front of it.
 */
const THEN = /(?<!\p{L})(?:then|followed\s+by|luego|despu[eé]s)\s+(?:(?:an?|one|your|una?)\s+)?$/iu;
const EASIER = /deload|easy|light|recovery|test|descarga|suave|ligera/i;

const LAST =
  /(?<!\p{L})(?:last|final|[uú]ltima)(?:\s+(?:one|week|semana))?(?:\s+(?:is|as|being|es|de|a|una?))*\s*$/iu;

/** "4 weeks, then an easy week" has a fifth, and of "4 weeks, last one is a deload" the fourth is easy. */
function nameBehind(line: PlanLine): PlanLine {
  const [length] = listTexts(line, 'often').flatMap((often) => LENGTH.exec(inDigits(often))?.[1] ?? []);
  // Finds the easy week only where "then" or "last" leads straight to it; a deload told elsewhere
  // in the line names no number.
  const at = line.marks.findIndex(
    ({ tag, text, start }) =>
      (tag === 'step' || tag === 'week') &&
      EASIER.test(text) &&
      [THEN, LAST].some((words) => words.test(line.text.slice(0, start))),
  );
  const easier = line.marks[at];
  // Where the line already names a week, a mere step isn't given another one.
  if (!length || !easier || (hasTag(line, 'week') && easier.tag !== 'week')) return line;
  // "Then" adds one to the length and "last" adds nothing: 4 weeks give "week 5" in the first case
  // and "week 4" in the second.
  const week: Mark = {
    tag: 'week',
    text: `week ${Number(length) + Number(THEN.test(line.text.slice(0, easier.start)))}`,
    start: easier.start,
    end: easier.start,
  };
  return { ...line, marks: line.marks.toSpliced(at, 1, week, { ...easier, tag: 'step' }) };
}
const LENGTH = /(\d{1,2})[\s-]+(?:weeks?|semanas?)/i;

const MOST_SHARE = 110;
const BARE = /^\d{2,3}(?:[.,]\d)?(?:\s*\/\s*\d{2,3}(?:[.,]\d)?)*$/;

/** "Week 2: 3 @ 70, 3 @ 80, 3 @ 90" are percents where the plan counts in them. */
function addPercent(line: PlanLine): PlanLine {
  const loads = listTexts(line, 'load');
  // Counts loads over several marks as well as those within one, so "70/80/90" is a series of
  // three.
  const isSeries = loads.join('/').split('/').length > 1 || hasTag(line, 'same');
  // One load above the limit, or one with a unit, leaves the whole line alone: 200 / 130 / 230 are
  // weights and not shares.
  const areShares =
    (line.role === 'week' || line.role === 'rule') &&
    isSeries &&
    !hasTag(line, 'exercise') &&
    // "Based on 200 / 130 / 230"
    loads.every((load) => BARE.test(load) && listNumbers(load).every((share) => share <= MOST_SHARE));
  // The sign goes behind the last digit in front of a slash or the end, so "72.5 / 80" becomes
  // "72.5% / 80%".
  return areShares
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'load' ? { ...mark, text: mark.text.replaceAll(/\d(?=\s*(?:\/|$))/g, '$&%') } : mark,
        ),
      }
    : line;
}

const SPAN = /(?:weeks|semanas)\s+1\s*(?:-|–|to|a|al)\s*(\d+)/i;
const LEAST_SERIES = 3;

/** "Sundays 28k, 30k, 32k, 20k" in a plan of four weeks is one run of each. */
function runInTurn(lines: readonly PlanLine[]): readonly PlanLine[] {
  const [length = 0] = lines.flatMap((line) =>
    [...listTexts(line, 'week'), ...listTexts(line, 'often')].flatMap((text) =>
      Number((SPAN.exec(text) ?? LENGTH.exec(inDigits(text)))?.[1] ?? []),
    ),
  );
  return lines.map((line) => {
    const ways = line.marks.filter(({ tag }) => tag === 'distance');
    // One mark may hold the whole list, so it is cut at the commas, and the start of an item skips
    // the blanks in front of it to point at its own words.
    const items = ways.flatMap(({ text, start }) =>
      [...text.matchAll(/[^,]+/g)].map(({ 0: one, index }): Mark => {
        const from = start + index + one.length - one.trimStart().length;
        return { tag: 'distance', text: one.trim(), start: from, end: start + index + one.length };
      }),
    );
    const [first, last] = [items[0], items.at(-1)];
    // There must be exactly as many distances as weeks, or no week could be told for each. The
    // text from first to last may hold only numbers and units, since other words would mean more
    // than a bare list.
    const isSeries =
      first &&
      last &&
      items.length >= LEAST_SERIES &&
      items.length === length &&
      hasTag(line, 'day') &&
      !hasTag(line, 'sets', 'reps', 'week', 'time') &&
      /^[\d\s.,kmiles]+$/i.test(line.text.slice(first.start, last.end));
    if (!isSeries) return line;
    // A unit written once at the end is lent to the items without letters: "28, 30, 32 km" gives
    // "28 km", "30 km" and "32 km".
    const [, unit = ''] = /\d\s*(\p{L}+)$/u.exec(last.text) ?? [];
    const told = items.flatMap((item, index): Mark[] => [
      { tag: 'week', text: `week ${index + 1}`, start: item.start, end: item.start },
      { ...item, text: /\p{L}/u.test(item.text) ? item.text : `${item.text} ${unit}` },
    ]);
    // A week and its distance start at the same place, and the sort is stable, so the week stays
    // in front of what it dates.
    return {
      ...line,
      marks: [...line.marks.filter((mark) => !ways.includes(mark)), ...told].toSorted(
        (one, other) => one.start - other.start,
      ),
    };
  });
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
  // "Every week" has no number and counts as 1. With a span of 2, the amounts 12, 10 and 8 go to
  // weeks 1-2, 3-4 and 5-6.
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

const ORDER = /,?\s+(?:and|but|y|pero)\s+(?=(?:do|keep|make|hold|use|try|haz|mant\p{L}+|usa)\s)/iu;

/** "From week 4 add a set to the squats, and do the planks on your hands" says two things. */
function partOrders(line: PlanLine): readonly PlanLine[] {
  const [week] = line.marks;
  const found = line.role === 'rule' && week?.tag === 'week' ? ORDER.exec(line.text) : null;
  if (!week || !found) return [line];
  const rest = cutLine(line, found.index + found[0].length);
  // The second half must name an exercise and bring no change, day or week of its own; otherwise
  // the line stays whole.
  if (!hasTag(rest, 'exercise') || hasTag(rest, 'step', 'same', 'week', 'day')) return [line];
  // The words of the week stay in the first half, so the second gets a copy without width at its
  // start, and both orders begin in the same week.
  const marks = [{ ...week, start: 0, end: 0 }, ...rest.marks];
  return [cutLine(line, 0, found.index), { ...rest, marks, isFurther: true }];
}

/** "Every day until I see you in two weeks" and "numbers for next week" */
const MEETS = /(?<!\p{L})(?:until|till?|hasta)(?!\p{L}).*\s(?:in|en|dentro\s+de)\s+$/iu;
const IS_FOR = /^\D*\s(?:for|para)\s+(?:the\s+|la\s+)?$/iu;
const NEXT = /^(?:next|the\s+coming|pr[oó]xima)\s+(?:week|semana)$/iu;

/** What leads to some weeks may tell how long the plan is, and nothing of the second week. */
const tellLength = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index) => {
    // "Next week" counts as a length only as the first mark with no digit ahead of it, while a
    // meeting "until … in two weeks" may stand behind other marks.
    const ahead = line.text.slice(0, mark.start);
    const isLength = MEETS.test(ahead) || (index === 0 && NEXT.test(mark.text) && IS_FOR.test(ahead));
    return mark.tag === 'week' && line.role === 'rule' && isLength ? { ...mark, tag: 'often' } : mark;
  }),
});

const FIRST_WEEKS =
  /(?<!\p{L})(?:first\s+(?:\S+\s+)?weeks?|(?:\S+\s+)?primeras?\s+(?:\S+\s+)?semanas?)(?!\p{L})/iu;
const FROM_THEN =
  /(?<!\p{L})(?:then|after\s+that|afterwards|luego|despu[eé]s|a\s+partir\s+de\s+ah[ií])(?!\p{L})/iu;
const OF_WORDS: readonly Tag[] = ['week', 'note', 'step', 'of'];

/** "Go easy for the first two weeks, then we build it up" stays whole, and ends no plan behind the second one. */
const keepAdvice = (line: PlanLine): PlanLine =>
  line.marks.filter(({ tag }) => tag === 'week').length === 1 &&
  line.marks.every(({ tag, text }) => OF_WORDS.includes(tag) && (tag === 'week' || !/\d/.test(text))) &&
  FIRST_WEEKS.test(line.text) &&
  FROM_THEN.test(line.text)
    ? { ...line, role: 'talk', marks: [] }
    : line;

const IN_SHARES = /%|(?<!\p{L})(?:tms?|training\s+max\p{L}*)(?!\p{L})/iu;

/** "Wednesdays: week 1 6x400 m, week 2 off" */
function restAtEnd(line: PlanLine): PlanLine {
  const last = line.marks.at(-1);
  const [off = ''] = (last?.tag === 'week' && OFF.exec(line.text.slice(last.end))) || [];
  if (!last || !off || !hasTag(line, 'day')) return line;
  // The matched words are shared out between two marks that don't overlap: the blank in front
  // carries the step, and the rest says what it applies to.
  const [start, end] = [last.end, last.end + off.length];
  return {
    ...line,
    marks: [
      ...line.marks,
      { tag: 'step', text: 'skip', start, end: start + 1 },
      { tag: 'of', text: 'everything', start: start + 1, end },
    ],
  };
}
const OFF = /^\s+(?:off|rest|descanso|libre)(?=\W*$)/iu;

const BOTH = /^\W*(?:(?:of|on|for|to|de|en|a|para)\s+)*(?:both|amb[oa]s|(?:the|l[oa]s)\s+(?:two|dos))\W*$/iu;

/** "Week 3 add 5 kg on squats and rows, week 4 an extra set on both" means these two. */
function nameBoth(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const isSaid = ({ role }: PlanLine) => role === 'week' || role === 'rule';
  const above = lines[index - 1];
  const isName = ({ tag }: Mark) => tag === 'exercise';
  return {
    ...line,
    marks: line.marks.flatMap((mark, at, all): Mark[] => {
      if (mark.tag !== 'of' || !BOTH.test(mark.text) || !isSaid(line)) return [mark];
      // Looks for the names in front of the week that "both" belongs to. With no week ahead this
      // is -1, nothing is found in the line, and the line above is asked instead.
      const from = all.findLastIndex(({ tag, end }) => tag === 'week' && end <= mark.start);
      const before = all.slice(0, Math.max(0, from)).filter(isName);
      const [one, other, ...others] =
        before.length === 0 && above && isSaid(above) ? above.marks.filter(isName) : before;
      // "Both" needs exactly two names. If this week has named an exercise itself before the word,
      // it's unclear which two are meant, and the mark stays.
      if (!one || !other || others.length > 0 || all.slice(from + 1, at).some(isName)) return [mark];
      // The first name takes the place of the word and the second follows without width, which
      // keeps the marks in order.
      return [
        { ...one, start: mark.start, end: mark.end },
        { ...other, start: mark.end, end: mark.end },
      ];
    }),
  };
}

/** What weeks say that only the whole plan explains. */
export function mendWeeks(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Asked of the whole plan once, since a single "%" or "training max" in one line explains bare
  // numbers in the others.
  const areInPercent = lines.some(({ text }) => IN_SHARES.test(text));
  // Runs from the inside out: phases are renamed to titles before weeks are counted anew, so that
  // the number of a phase isn't taken for a week. The line above must be final when "both" is
  // looked up, so that step follows the two that split lines.
  return nameOnlyWeek(
    countSeasons(partEvents(openWeeks(runInTurn(beginWithFirst(lines.flatMap(partSame).map(callPhases)))))),
  )
    .map(tellLength)
    .map(restAtEnd)
    .map(keepAdvice)
    .map((line) =>
      PAUSE.test(line.text) ? withoutTags(line, 'week') : nameBehind(withoutDates(openSpan(line))),
    )
    .map((line) => (areInPercent ? addPercent(line) : line))
    .map((line) => (line.role === 'rule' ? withoutSum(line) : line))
    .flatMap(partSeries)
    .flatMap(partOrders)
    .map(nameBoth);
}

/*
 * Turns words for days and weeks, in English or Spanish, into numbers. Weekdays run from 1 for
 * Monday to 7 for Sunday, while weeks become a function of the plan's length, since "the last two
 * weeks" has no numbers until that is known. readWeekdays and readWeeks are chains of tests in
 * which the first that fits answers, so moving a test can change the meaning of a text. Where
 * nothing fits, the first gives an empty list and the second undefined.
 */
import type { Mark, MarkedLine } from '../marks/tags.ts';
import { plain } from '@corvanta/shared/src/text/plain';
import { inDigits, listNumbers } from '../values/numbers.ts';

/**
 * The index plus 1 is the weekday. The stems have no accents, as they are compared with text that
 * went through plain.
 */
const DAYS = ['mon lun', 'tue mar', 'wed mie', 'thu jue', 'fri vie', 'sat sab', 'sun dom'].map((names) =>
  names.split(' '),
);
const WEEKDAY =
  /(?<!\p{L})(mon|tue|wed|thu|fri|sat|sun|lun|mar|mie|jue|vie|sab|dom)\p{L}*(?!\p{L})|(?<!\p{L})(?:tu|th|su|we|mo|fr|sa)(?!\p{L})/giu;
const SHORT: Readonly<Record<string, number>> = { mo: 1, tu: 2, we: 3, th: 4, fr: 5, sa: 6, su: 7 };
/**
 * Looked up after everything but letters is removed, so "M/W/F" is found as "mwf".
 */
const LETTERS: Readonly<Record<string, readonly number[]>> = {
  mwf: [1, 3, 5],
  lmv: [1, 3, 5],
  lxv: [1, 3, 5],
  tth: [2, 4],
  mx: [2, 3],
};

const ENGLISH_LETTERS: Readonly<Record<string, string>> = {
  m: 'Mon',
  t: 'Tue',
  w: 'Wed',
  f: 'Fri',
  s: 'Sat',
};

/** "M" is a Monday beside "W" and "F", and a Tuesday beside "L" and "X". */
export function writeOutDays<Line extends Pick<MarkedLine, 'marks'>>(
  lines: readonly Line[],
): readonly Line[] {
  const isLetter = ({ tag, text }: Mark) => tag === 'day' && /^[a-z]$/i.test(text);
  const letters = lines.flatMap(({ marks }) => marks.filter(isLetter)).map(({ text }) => text.toLowerCase());
  // Only W, F or T show that the letters are English. Without one of them the lines go back as
  // they are, and "M" is left open.
  if (!letters.some((letter) => /[wft]/.test(letter))) return lines;
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark) =>
      isLetter(mark) ? { ...mark, text: ENGLISH_LETTERS[mark.text.toLowerCase()] ?? mark.text } : mark,
    ),
  }));
}

/**
 * English first, then Spanish. The same letter may be another day in each: "m" is 1 or 2.
 */
const LETTER_DAYS: readonly Readonly<Record<string, number>>[] = [
  { m: 1, t: 2, w: 3, th: 4, f: 5, s: 6, sa: 6, su: 7 },
  { l: 1, m: 2, x: 3, j: 4, v: 5, s: 6, d: 7 },
];
/** "M/T/Th/F" and "L-M y J-V" */
function readLetters(said: string): number[] {
  const letters = (said.match(/[a-z]+/g) ?? []).filter((word) => word !== 'y' && word !== 'and');
  const days = LETTER_DAYS.map((known) => letters.flatMap((letter) => known[letter] ?? []));
  // Takes the first alphabet that knows every letter: in "l-m y j-v" English knows only "m", so
  // Spanish gives 1, 2, 4, 5. One or two letters are too few to tell and give nothing.
  return letters.length > 2 ? (days.find(({ length }) => length === letters.length) ?? []) : [];
}

/** Whether "every day except" stands before a place of a text. */
export const isExcepted = (text: string, start?: number): boolean =>
  /(?:except|not|without|but|menos|salvo|excepto|sin)\W*(?:in|on|for|en|el|los)?\W*$/i.test(
    text.slice(0, start),
  );

/**
 * readWeekdays answers this with 1, 3, 5, 7. toEveryOther shifts the days by week instead: 1, 3,
 * 5, 7 in week 1 and 2, 4, 6 in week 2.
 */
export const EVERY_OTHER =
  /every\s+(?:other|2(?:nd)?|second)\s+days?|d[ií]as\s+alternos|d[ií]a\s+por\s+medio|cada\s+(?:2|dos)\s+d[ií]as|(?:un|1)\s+d[ií]a\s+s[ií]/iu;
/** So that no Monday follows a Sunday */
export const toEveryOther = (week: number): number[] =>
  [1, 2, 3, 4, 5, 6, 7].filter((weekday) => (weekday + week) % 2 === 0);

const WEEKEND = /weekends?|fin(?:es)?\s+de\s+semana|(?<!\p{L})findes?(?!\p{L})/gu;

/** The days that "Mon/Wed/Fri", "los lunes" and "every day" name, from 1 for Monday. */
export function readWeekdays(text: string): number[] {
  // "Monday or Tuesday" is the first of them.
  const [said = ''] = plain(text)
    .toLowerCase()
    .split(/\s(?:or|o)\s/);
  if (EVERY_OTHER.test(said)) return [1, 3, 5, 7];
  if (
    /every\s*day|each\s+day|daily|all\s+week|todos\s+los\s+dias|cada\s+dia|(?:each|every|cada|todas\s+las)\s+(?:morning|evening|afternoon|night|manana|tarde|noche)|a\s+diario|diari/.test(
      said,
    )
  )
    return [1, 2, 3, 4, 5, 6, 7];
  if (/week\s?days|every\s+week\s?day|entre\s+semana|laborables/.test(said)) return [1, 2, 3, 4, 5];
  // "Wednesday and the weekend"
  const beside = said.replaceAll(WEEKEND, ' ');
  // Reads what is left once the weekend is taken out, so "Wednesday and the weekend" gives 3, 6,
  // 7. The words are gone by then, which ends the recursion.
  if (beside !== said) return [...new Set([...readWeekdays(beside), 6, 7])];
  // Must come before the even days, because "impares" contains "pares".
  if (/(?:odd|(?:^|\s)impares).*|impares/.test(said) && /day|dia/.test(said)) return [1, 3, 5, 7];
  if (/even\s|pares/.test(said) && /day|dia/.test(said)) return [2, 4, 6];
  const letters = LETTERS[said.replaceAll(/[^a-z]/g, '')];
  // A copy, so that a caller who changes the list doesn't change the table.
  if (letters) return [...letters];
  const listed = readLetters(said);
  if (listed.length > 0) return listed;
  const found = [...said.matchAll(WEEKDAY)].flatMap(([word]) => {
    const place = DAYS.findIndex((names) => names.some((name) => word.startsWith(name)));
    return place >= 0 ? place + 1 : (SHORT[word] ?? []);
  });
  // "Mon-Thu" is filled up to 1, 2, 3, 4. That takes exactly two days in rising order without a
  // comma or slash, so "Fri-Mon" stays 5 and 1.
  const [first, last] = found;
  if (
    first &&
    last &&
    found.length === 2 &&
    first < last &&
    /\p{L}\s*[-–]\s*\p{L}|\s(?:to|a|through)\s/u.test(said) &&
    !/,|\//.test(said)
  )
    return Array.from({ length: last - first + 1 }, (_none, index) => first + index);
  // "X" is a Wednesday among Spanish letters.
  if (found.length === 0)
    return /^(?:l|m|x|j|v|s|d)$/.test(said.trim())
      ? ['l', 'm', 'x', 'j', 'v', 's', 'd'].indexOf(said.trim()) === -1
        ? []
        : [['l', 'm', 'x', 'j', 'v', 's', 'd'].indexOf(said.trim()) + 1]
      : [];
  return [...new Set(found)];
}

const EXCEPT =
  /(?<!\p{L})(?:except|apart\s+from|(?:but\s+)?not|excepto|salvo|menos)\W*(?:(?:in|for|on|the|en|las?|weeks?|semanas?)\s+)*$/iu;
/** "Every week except 4 and 7" */
export const isExceptedWeek = ({ text, marks }: Pick<MarkedLine, 'text' | 'marks'>): boolean => {
  const week = marks.find(({ tag }) => tag === 'week');
  // Only the words between the mark before and the week are searched, so a "not" that stands
  // further ahead isn't taken for this week.
  const before = marks.findLast(({ end }) => week && end <= week.start);
  return EXCEPT.test(text.slice(before?.end, week?.start)) || /\sno$/i.test(week?.text ?? '');
};

/** Weeks by their numbers. Those at the end of the plan are known when its length is. */
export type Weeks = (length: number) => number[];

/**
 * Six English stems and then the same six in Spanish, so the place modulo 6 gives the number for
 * both. A new one has to be added to both halves.
 */
const ORDINALS = [
  'first',
  'second',
  'third',
  'fourth',
  'fifth',
  'sixth',
  'primer',
  'segund',
  'tercer',
  'cuart',
  'quint',
  'sext',
];
/**
 * Empty when the end lies before the start, which callers rely on for plans that are too short.
 */
const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_none, index) => from + index);

export const WEEKS_OF_MONTH = 4;
const OF_MONTH =
  /(?<![a-z])(?:january|february|march|april|june|july|august|september|october|november|december|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre)(?![a-z])/;

const MONTHS = /(?<![a-z])(?:months?|mes(?:es)?)(?![a-z])/;

/** "The second month", "after the first month" and "the last month" */
function readMonths(said: string, numbers: readonly number[]): Weeks | undefined {
  const [first] = numbers;
  // In a plan of 12 weeks the last month is 9 to 12. Asking for 2 months of a plan of 6 weeks
  // starts at 1 and not below.
  if (/last|final|ultim/.test(said))
    return (length) => range(Math.max(1, length - WEEKS_OF_MONTH * (first ?? 1) + 1), length);
  if (!first) return undefined;
  // For the second month these are 4 and 8, so it covers weeks 5 to 8.
  const [before, end] = [WEEKS_OF_MONTH * (first - 1), WEEKS_OF_MONTH * Math.max(...numbers)];
  const start = /after|despues|tras/.test(said) ? end : before;
  // "After the first month" runs from week 5 to the end of the plan, or to week 8 if the plan has
  // no more than 4 weeks.
  return /after|despues|tras|partir|from|adelante|onward/.test(said)
    ? (length) => range(start + 1, length > start ? length : start + WEEKS_OF_MONTH)
    : () => range(before + 1, end);
}

/** "Week 3", "weeks 1-4 and 6", "the last two weeks", "every 4th week" and "after 4 weeks" */
export function readWeeks(text: string, before = 0): Weeks | undefined {
  const written = plain(text)
    .toLowerCase()
    .replace(/(?:(?:an?|the|una?|la)\s+)?(?:fortnight|quincena)(?![a-z])/, '2 weeks');
  // Ordinals become digits with "th", so "second" and "segunda" are both "2th" and the patterns
  // below need one form only.
  const said = inDigits(written).replaceAll(new RegExp(`(?:${ORDINALS.join('|')})[oa]?s?`, 'g'), (word) => {
    const place = ORDINALS.findIndex((one) => word.startsWith(one));
    return `${(place % 6) + 1}th`;
  });
  // "Week of the 12th"
  if (/(?:week\s+of|semana\s+del(?!\s+mes))\s/.test(said)) return undefined;
  const numbers = listNumbers(said.replaceAll(/(\d)(?:st|nd|rd|th)/g, '$1'));
  const [first] = numbers;
  // Stands before the tests for "other" and "every", which would fit "every other week" too. It
  // means the even weeks.
  if (/every\s+other|alternate|cada\s+2|every\s+2(?:th|nd)?\s|semanas?\s+alternas/.test(said))
    return (length) => range(1, length).filter((week) => week % 2 === 0);
  // "Every 4th week" of 12 is 4, 8 and 12. A 0 is passed over, as nothing can be divided by it.
  if (/^\W*(?:every|cada)/.test(said) && first)
    return (length) => range(1, length).filter((week) => week % first === 0);
  if (/odd|impar/.test(said)) return (length) => range(1, length).filter((week) => week % 2 === 1);
  if (/even|(?:^|\s)pares/.test(said)) return (length) => range(1, length).filter((week) => week % 2 === 0);
  // "The first two weeks, and the other two"
  const isRest =
    before > 0 && /^\W*(?:(?:the|las)\s+)?(?:others?|remaining|otras|restantes)(?![a-z])/.test(said);
  // Counted from the week told before: after week 2, "the other two" is 3 and 4, and "next week"
  // is 3.
  if (isRest || /next|following|siguientes?|proximas?|que\s+viene|entrante/.test(said)) {
    if (!MONTHS.test(said)) return () => range(before + 1, before + (first ?? 1));
    // Rounds up to a full month, so after week 6 "next month" is 9 to 12.
    const start = WEEKS_OF_MONTH * Math.ceil(before / WEEKS_OF_MONTH);
    return () => range(start + 1, start + WEEKS_OF_MONTH);
  }
  // With "week" in the text the number belongs to weeks, not to months.
  const months = MONTHS.test(said) && !/week|semana/.test(said) ? readMonths(said, numbers) : undefined;
  if (months) return months;
  // "And the other two"
  if (/(?<![a-z])(?:other|remaining|otras|restantes)(?![a-z])/.test(said) && first)
    return () => range(before + 1, before + first);
  // Has to be tested before single numbers are read, or "2th half" would be week 2. Of 7 weeks the
  // second half is 4 to 7, and the first one below is 1 to 3.
  if (/second\s+half|2th\s+half|2th\s+mitad/.test(said))
    return (length) => range(Math.floor(length / 2) + 1, length);
  if (/1th\s+half|1th\s+mitad/.test(said)) return (length) => range(1, Math.floor(length / 2));
  // No letter may follow, so "week before" isn't read as week B.
  const [, letter] = /(?:week|semana)\s+([a-d])(?![a-z])/.exec(said) ?? [];
  // "Week A" and "week B" take turns.
  if (letter) return (length) => range(1, length).filter((week) => week % 2 === (letter === 'a' ? 1 : 0));
  // A plan of one week has no last one that differs.
  if (/last|final|ultim|race\s+week|semana\s+de\s+(?:la\s+)?carrera/.test(said))
    return (length) => (length === 1 ? [] : range(length - (first ?? 1) + 1, length));
  if (/after|despues|tras|a\s+partir|from\s+week\s+\d+\s+on|en\s+adelante|onwards?/.test(said) && first) {
    // "After the first 3 weeks"
    const last = /1th\s+\d/.test(said) ? (numbers[1] ?? first) : first;
    // "From week 6 on" includes week 6, while "after 4 weeks" begins with week 5 and is empty in a
    // plan of 4.
    return /from|partir|adelante|onward/.test(said)
      ? // There is such a week, however long the plan is.
        (length) => range(last, Math.max(/week|semana/.test(said) ? last : 0, length))
      : (length) => range(last + 1, length);
  }
  // "The first 3 weeks" has become "1th 3" and means 1 to 3, not weeks 1 and 3.
  if (/^\W*(?:the\s+|las?\s+)?(?:1th\s+\d|\d+\s+1th)(?!\s*(?:and|y))/.test(said))
    return () => range(1, Math.max(...numbers));
  if (/each|every|cada|todas/.test(said)) return (length) => range(1, length);
  // Nobody knows which week November begins with.
  if (first === undefined) return OF_MONTH.test(said) ? () => [] : undefined;
  // "1-4 and 6" gives 1, 2, 3, 4, 6, and a range written backwards is turned round. The plan's
  // length isn't looked at, so a number may lie beyond its end.
  const weeks = [
    ...said
      .replaceAll(/(\d)(?:st|nd|rd|th)/g, '$1')
      .matchAll(/(\d+)(?:\s*(?:-|–|to|through|until|al?|hasta)\s*(?:la\s+|week\s+)?(\d+))?/g),
  ].flatMap(([, from, to]) =>
    range(Math.min(Number(from), Number(to ?? from)), Math.max(Number(from), Number(to ?? from))),
  );
  return () => weeks;
}

/**
 * "Rest-pause" is a way to train and is kept out. "Off" also counts at the very end of a title.
 */
const REST =
  /^\W*(?:(?:complete|full|total|all)\s+)?(?:rest(?!\s*-?pause)|off|nothing|day\s+off|descans[oa]|libres?|nada)(?!\p{L})|\brest\s+day\b|d[ií]a\s+(?:de\s+descanso|libre)|\boff\W*$/iu;
export const isRestDay = (title: string) => REST.test(title);
export const isRecovery = (title: string) =>
  /^\W*(?:(?:active\s+)?recovery|descanso\s+activo|recuperaci[oó]n)(?!\p{L})/iu.test(title);

/**
 * "Month" would otherwise begin like "Mon".
 */
const WEEKDAYS = String.raw`(?:mon(?!th)|tue|wed|thu|fri|sat|sun|weekend|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo|finde|fin\s+de\s+semana)\p{L}*`;
/** "Monday", and "Mon, Wed and Fri" */
export const NAMED_DAYS = String.raw`${WEEKDAYS}(?:(?:\s*(?:,|&|\+|\/)\s*|\s+(?:and|y)\s+|\s*,\s*(?:and|y)\s+)(?:(?:on|el|los)\s+)?${WEEKDAYS})*`;

/** The weekdays that a sentence names among other words. */
const NAMED_WEEKDAYS =
  /(?<!\p{L})(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:tue|wed|thu|thur|sat(?!\s+(?:all|at|down|in)))s?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?!\p{L})/giu;
/**
 * Each word is read by itself, so "Monday to Wednesday" gives 1 and 3 without the day between, and
 * a day named twice is listed twice.
 */
export const listWeekdays = (text: string): number[] =>
  (text.match(NAMED_WEEKDAYS) ?? []).flatMap((word) => readWeekdays(word));

/**
 * Starts at index 0, so the name of a weekday stands at its number minus 1.
 */
export const WEEKDAY_NAMES = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const;

/** On which days so many sessions lie apart. */
export const SPREAD: Readonly<Record<number, readonly number[]>> = {
  1: [1],
  2: [1, 4],
  3: [1, 3, 5],
  4: [1, 2, 4, 5],
};

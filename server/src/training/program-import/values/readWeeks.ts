/*
 * Turns words about weeks into a function that lists week numbers once it is given the plan's
 * length, so that "the last two weeks" can be read before that length is known. The text is
 * brought to lower case, with ordinals as marks and numbers as digits. Then a leading "not", the
 * table of wordings, and plain numbers with their ranges are tried in that order. Undefined means
 * that no weeks could be told from the text.
 */
import { plain } from '@corvanta/shared/src/text/plain';
import { inDigits, listNumbers } from './numbers.ts';

/** Weeks by their numbers. Those at the end of the plan are known when its length is. */
export type Weeks = (length: number) => readonly number[];

const WEEKS_OF_MONTH = 4;
/**
 * The place in this list gives the number: "third" becomes "#3". The mark keeps an ordinal apart
 * from a count, so "first 3 weeks" turns into "#1 3 weeks" and reads as weeks 1 to 3.
 */
const ORDINALS = [
  /first|primer[oa]?s?/g,
  /second|segund[oa]s?/g,
  /third|tercer[oa]?s?/g,
  /fourth|cuart[oa]s?/g,
  /fifth|quint[oa]s?/g,
  /sixth|sext[oa]s?/g,
];
/**
 * Both ends are included, and it is empty where `to` lies below `from`, as for the first half of a
 * plan of one week: 1 to 0.
 */
const range = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_none, index) => from + index);
const some =
  (is: (week: number) => boolean): Weeks =>
  (length) =>
    range(1, length).filter(is);

/** What a mark says, with the number that it counts and the last week that was told above it. */
interface Said {
  /**
   * In weeks even where the text counts months: 2 months arrive here as 8.
   */
  numbers: readonly number[];
  /**
   * 0 where no week was told yet, which "next" treats like week 1 and so answers with week 2.
   */
  before: number;
  isWeek: boolean;
}

/** The first that fits tells the weeks. */
const KINDS: readonly (readonly [said: RegExp, toWeeks: (said: Said) => Weeks | undefined])[] = [
  [/^the end$/, () => (length) => [length]],
  [
    /every other|alternate|(?:every|cada) 2|semanas? alternas|even|\bpares|(?:week|semana) b$/,
    () => some((week) => week % 2 === 0),
  ],
  [/odd|impar|(?:week|semana) a$/, () => some((week) => week % 2 === 1)],
  [/^\W*(?:every|each|cada) #?\d/, ({ numbers: [every = 1] }) => some((week) => week % every === 0)],
  [
    /(?:this week|esta semana) (?:and|y) (?:the |la )?(?:next|following|que viene|siguiente|proxima)/,
    ({ before }) =>
      () =>
        range(Math.max(before, 1), Math.max(before, 1) + 1),
  ],
  [
    /from next|a partir de la proxima/,
    ({ before }) =>
      (length) =>
        range(Math.max(before, 1) + 1, Math.max(length, before + 2, 2)),
  ],
  [
    /next|following|\bthen\b|siguientes?|proximas?|que viene|entrante|other|remaining|otras?|restantes/,
    ({ numbers: [count = 1], before }) =>
      () =>
        range(Math.max(before, 1) + 1, Math.max(before, 1) + count),
  ],
  [
    /\b(?:these|those|estas|esas) \d/,
    ({ numbers: [count = 1], before }) =>
      () =>
        range(Math.max(before, count) - count + 1, Math.max(before, count)),
  ],
  [/#2 (?:half|mitad)/, () => (length) => range(Math.floor(length / 2) + 1, length)],
  [/#1 (?:half|mitad)/, () => (length) => range(1, Math.floor(length / 2))],
  [
    /last|final|ultim|race week|week of (?:the |your )?race|semana de (?:la )?carrera/,
    // A plan of one week has no last one that differs.
    ({ numbers: [count = 1] }) =>
      (length) =>
        length === 1 ? [] : range(length - count + 1, length),
  ],
  [
    /from|partir|adelante|onward|\bon$|\+$/,
    ({ numbers: [from] }) => (from ? (length) => range(from, Math.max(from, length)) : undefined),
  ],
  [
    /after|despues|tras/,
    ({ numbers, before, isWeek: week }) =>
      numbers.length > 0
        ? (length) => range(Math.max(...numbers) + 1, Math.max(length, ...numbers.map((week) => week + 1)))
        : week
          ? () => [Math.max(before, 1) + 1]
          : undefined,
  ],
  [
    /^\W*(?:the |las? )?(?:#1 \d|\d #1)/,
    ({ numbers }) =>
      () =>
        range(1, Math.max(...numbers)),
  ],
  [/each|every|cada|todas|\ball\b/, () => (length) => range(1, length)],
];

/** "Week 3", "weeks 1-4 and 6", "the last two weeks", "every 4th week" and "after 4 weeks" */
export function readWeeks(text: string, before = 0): Weeks | undefined {
  const written = plain(text).toLowerCase();
  const said = inDigits(
    ORDINALS.reduce((words, ordinal, index) => words.replaceAll(ordinal, `#${index + 1}`), written),
  )
    .replaceAll(/(\d)(?:st|nd|rd|th)\b/g, '$1')
    // "Week 5 of 8"
    .replace(/(?<=\d) (?:of|de) \d+\b/, '');
  // "Week of the 12th" and "after 2 weeks off"
  if (/(?:week of|semana del) (?:the )?\d|^\W*after .*weeks off$/.test(said)) return undefined;
  const isMonths = /month|\bmes(?:es)?\b/.test(said) && !/week|semana/.test(said);
  const numbers = listNumbers(said).map((count) => (isMonths ? count * WEEKS_OF_MONTH : count));
  // Taken from the text before its ordinals are marked, since the inner call does that itself. If
  // what follows "not" can't be read, nothing is left out and the whole plan remains.
  const [, excepted] = /^not (.+)$/.exec(written) ?? [];
  if (excepted) {
    const left = readWeeks(excepted, before);
    return (length) => range(1, length).filter((week) => !left?.(length).includes(week));
  }
  const kind = KINDS.find(([words]) => words.test(said));
  // A wording that fits but lacks its number, such as "from" alone, ends here with undefined and
  // doesn't go on to the plain numbers.
  if (kind) return kind[1]({ numbers, before, isWeek: /week|semana/.test(said) });
  if (numbers.length === 0) return undefined;
  // Month 2 ends with week 8, so it covers weeks 5 to 8.
  if (isMonths) return () => range(Math.max(...numbers) - WEEKS_OF_MONTH + 1, Math.max(...numbers));
  const weeks = [
    ...said.matchAll(/(\d+)(?:\s*(?:-|–|to|through|until|al?|hasta)\s*(?:la\s+|week\s+)?(\d+))?/g),
  ];
  // A lone number is a range of itself, and ends written backwards are swapped: "1-4 and 6" gives
  // 1, 2, 3, 4, 6. The plan's length doesn't cut these off.
  const all = weeks.flatMap(([, from, to = from]) =>
    range(Math.min(Number(from), Number(to)), Math.max(Number(from), Number(to))),
  );
  return () => all;
}

import { plain } from '@corvanta/shared/src/text/plain';

export const ALL_DAYS = [1, 2, 3, 4, 5, 6, 7];
/** "Every other day", so that no Monday follows a Sunday. */
export const EACH_SECOND = [1, 3, 5, 7];
/** "On the days between" */
export const BETWEEN = [2, 4, 6];
/** Behind a Sunday "every other day" goes on with Tuesday. */
export const weekdaysIn = (week: number, weekdays: readonly number[]): readonly number[] =>
  week % 2 === 0 && weekdays.join() === EACH_SECOND.join() ? BETWEEN : weekdays;

/** On which days so many sessions lie apart. */
export const SPREAD: Readonly<Record<number, readonly number[]>> = {
  1: [1],
  2: [1, 4],
  3: [1, 3, 5],
  4: [1, 2, 4, 5],
  5: [1, 2, 3, 5, 6],
  6: [1, 2, 3, 4, 5, 6],
  7: ALL_DAYS,
};

const NAMES = ['mon lun', 'tue mar', 'wed mie', 'thu jue', 'fri vie', 'sat sab', 'sun dom'].map((names) =>
  names.split(' '),
);
/** "Mon, Wed, Fri" */
export const nameWeekdays = (weekdays: readonly number[]): string =>
  weekdays.map((weekday) => SHORT_NAMES[weekday - 1]).join(', ');
const SHORT_NAMES = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
/** A weekday as it stands in a text, for patterns that look for one. */
export const DAY_NAME = String.raw`(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|mon|tues?|weds?|thur?s?|fri|sat|sun|lun(?:es)?|mar(?:tes)?|mi[eé](?:rcoles)?|jue(?:ves)?|vie(?:rnes)?|s[aá]b(?:ados?)?|dom(?:ingos?)?)(?!\p{L})`;
/** "Wendesday" is one, and "March" and "lunch" are none. */
const WEEKDAY =
  /(?<![\p{L}\d])(?:(?:mon|tue|wed|thu|fri|sat|sun)\p{L}*days?|mon|tues?|weds?|thur?s?|fri|sat|sun|lun(?:es)?|mar(?:tes)?|mie(?:rcoles)?|jue(?:ves)?|vie(?:rnes)?|sab(?:ados?)?|dom(?:ingos?)?|mo|tu|we|th|fr|sa|su)(?!\p{L})/gu;
const SHORT = ['mo', 'tu', 'we', 'th', 'fr', 'sa', 'su'];
/** "M/W/F" and "L-X-V" */
const LETTERS = [
  ['m', 't', 'w', 'th', 'f', 's', 'su'],
  ['l', 'm', 'x', 'j', 'v', 's', 'd'],
];
const IN_TURN =
  /(?:every|each)\s+(?:other|2(?:nd)?|second)\s+day|alternate\s+days|dias\s+alternos|dia\s+por\s+medio|cada\s+(?:2|dos)\s+dias|(?:un|1)\s+dia\s+si/;
/** "Every other day" and "odd days", and not "Tuesday, Thursday and Saturday", have other weekdays in the next week. */
export const isEachSecond = (text: string): boolean => {
  const said = plain(text).toLowerCase();
  return IN_TURN.test(said) || /(?:odd|even)\s+day|dias\s+(?:im)?pares/.test(said);
};
/** What names several days at once. */
const KINDS: readonly (readonly [said: RegExp, days: readonly number[]])[] = [
  [IN_TURN, EACH_SECOND],
  [/odd\s+day|dias\s+impares/, EACH_SECOND],
  [/even\s+day|dias\s+pares/, BETWEEN],
  [
    /(?:every|each|all)\s*(?:single\s+)?(?:day|morning|evening|night)|daily|(?:todos\s+los|cada)\s+dias?|a\s+diario|(?:cada|todas\s+las)\s+(?:noches?|mananas?)|(?:mornings?|mananas?)\s+(?:and|y)\s+(?:evenings?|nights?|noches?|tardes?)/,
    ALL_DAYS,
  ],
  [/week\s?days?|entre\s+semana|laborables/, [1, 2, 3, 4, 5]],
  [/weekends?|fin(?:es)?\s+de\s+semana|\bfindes?\b/, [6, 7]],
];
const EXCEPT = /\b(?:except|but|apart from|not|menos|salvo|excepto)\b/;
const TO = /[a-z]\s*[-–]\s*[a-z]|\s(?:to|through|thru|until|a|al|hasta)\s/;

function readLetters(said: string): number[] {
  // Three days that lie apart, whatever the second letter is elsewhere.
  if (/^\W*l\W*m\W*v\W*$/.test(said)) return [1, 3, 5];
  const words = (said.match(/[a-z]+/g) ?? []).filter((word) => word !== 'y' && word !== 'and');
  const letters = words.length === 1 && /^(?:mwf|lmv|lxv)$/.test(said) ? said.split('') : words;
  if ((letters.length < 3 && !/^(?:m|t|w)\W*th$/.test(said)) || letters.some((letter) => letter.length > 2))
    return [];
  const known = LETTERS.map((names) => letters.map((letter) => names.indexOf(letter) + 1));
  return known.find((days) => days.every((day) => day > 0)) ?? [];
}

/** The days that "Mon/Wed/Fri", "los lunes" and "every day" name, from 1 for Monday. */
export function readWeekdays(text: string): readonly number[] {
  // "Monday or Tuesday" is the first of them.
  const [said = ''] = plain(text)
    .toLowerCase()
    .split(/\s(?:or|o)\s/);
  // "Every day except Sunday"
  const [whole = '', off] = said.split(EXCEPT);
  if (off) return readWeekdays(whole).filter((day) => !readWeekdays(off).includes(day));
  const letters = readLetters(said.trim());
  if (letters.length > 0) return letters;
  const kind = KINDS.find(([words]) => words.test(said));
  const named = [...said.replace(kind?.[0] ?? '', ' ').matchAll(WEEKDAY)].flatMap(([word]) => {
    const place = NAMES.findIndex((names) => names.some((name) => word.startsWith(name)));
    return (place < 0 ? SHORT.indexOf(word) : place) + 1;
  });
  const [first = 0, last = 0] = named;
  if (named.length === 2 && first < last && TO.test(said) && !/[,/&+]/.test(said))
    return ALL_DAYS.slice(first - 1, last);
  const days = [...new Set([...named, ...(kind?.[1] ?? [])])];
  return days.toSorted((a, b) => a - b);
}

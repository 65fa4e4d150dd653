/*
 * Builds one pattern for all units from a table and turns a match back into its unit. Each table
 * row becomes one capturing group, and the position of the first filled group is the row of the
 * unit. So the groups handed back must start at the first row's, without the whole match before
 * them.
 */
import { END } from './linePatterns.ts';

/** What an amount is counted in. "m" may be metres or minutes. */
export type Unit =
  | 'kg'
  | 'lb'
  | '%'
  | 's'
  | 'min'
  | 'h'
  | 'm'
  | 'metres'
  | 'km'
  | 'mi'
  | 'yd'
  | 'ft'
  | 'cal'
  | 'reps'
  | 'steps'
  | 'sets'
  | 'rm';

/**
 * Words may hold only non-capturing groups, or the positions shift. Seconds stand before minutes
 * because "'" would otherwise match the first half of "''".
 */
const UNITS: readonly (readonly [Unit, string])[] = [
  ['kg', 'kgs?|kilos?|kilogramos?'],
  ['lb', 'lbs?|pounds?|libras?|#'],
  [
    '%',
    String.raw`%(?:\s*(?:(?:of|del?)\s*)?(?:(?:the|your|my|el|tu|mi|su)\s*)?(?:1\s?rm|rm|max|tm|training max|m[aá]ximo))?`,
  ],
  ['s', `secs?|seconds?|segs?|segundos?|s|"|''`],
  ['min', `mins?|minutes?|minutos?|'`],
  ['h', 'h|hrs?|hours?|horas?'],
  ['km', 'km|k|kilomet(?:re|er)s?|kil[oó]metros?'],
  ['mi', 'miles?|millas?|mi'],
  ['yd', 'yards?|yardas?|yds?'],
  // "3x10 feet elevated" is no way.
  [
    'ft',
    String.raw`ft|(?:feet|pies)(?=\s*(?:$|[^\p{L}\s-]|(?:with|con|at|of|de|x|each|per|walking)(?!\p{L})))`,
  ],
  ['m', 'm'],
  ['metres', 'met(?:re|er|ro)s?'],
  [
    'reps',
    'reps?|repetitions?|repetici[oó]n(?:es)?|repes?|total|times(?!\\s*\\d)|veces|x(?!\\s*(?:\\d|:|\\(|amrap|m[aá]x|(?:to\\s+|al?\\s+)?fa(?:il|llo)|bw|body))',
  ],
  [
    'sets',
    String.raw`(?:drop\s*|work(?:ing)?\s*|back[\s-]?off\s*|more\s*|further\s*)sets|sets?|series?|trips`,
  ],
  ['cal', 'cals?|calories|calor[ií]as'],
  ['steps', String.raw`steps?(?![\s-]*(?:ups?|downs?|backs?))|pasos?`],
  ['rm', 'rm'],
];
/**
 * END makes the search go on when a short word is only a beginning: "s" fails in "sets", which
 * then matches its own row.
 */
export const UNIT = String.raw`(?:${UNITS.map(([, words]) => `(${words})`).join('|')})${END}`;
/** The unit whose words were found. */
export const toUnit = (groups: readonly (string | undefined)[]): Unit | null =>
  UNITS[groups.findIndex(Boolean)]?.[0] ?? null;

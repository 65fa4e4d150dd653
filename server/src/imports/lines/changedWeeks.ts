import { readWeightChange, toWeeks } from './changeWeights.ts';
import { saysOnlyChange } from './saysOnlyChange.ts';
import { WEEKDAY } from './planHeaders.ts';
import { NUMBER, toCount } from './numbersInWords.ts';

const WEEKS = String.raw`(?:weeks?|wks?|semanas?)(?!\p{L})`;
/** Behind "week 4", "2 sets" is no second week. */
const NO_UNIT = String.raw`(?!\d|[.,]\d|\s*(?:%|x\s*\d|(?:kgs?|lbs?|sets?|series|rounds?|rondas?|reps?|min|km)(?!\p{L})))`;
/** "The last two weeks" and "the second half of the month" */
const ENDING = String.raw`(?:the\s+|l[ao]s?\s+)?(?:(?:last|final|[uú]ltimas)\s+(?<ending>${NUMBER})\s+${WEEKS}|(?<before>${NUMBER})\s+[uú]ltimas\s+${WEEKS}|(?<half>second\s+half|segunda\s+mitad)(?:\s+(?:of|del?)\s+(?:the\s+|el\s+)?(?:month|plan|program(?:me|a)?|block|mes|bloque))?)`;
/** "After 4 weeks", "from week 3 on", "weeks 4 and 8", "every fourth week" or "the last one" */
const WHICH = new RegExp(
  String.raw`(?<!\p{L})(?:${ENDING}|(?:after|tras|despu[eé]s\s+de)\s+(?:(?:the\s+first\s+|las\s+primeras\s+)?(?<after>${NUMBER})\s+${WEEKS}|(?:la\s+)?${WEEKS}\s*(?<behind>\d{1,2}))|(?:from|starting|a\s+partir\s+de|desde)\s+(?:in\s+|la\s+)?${WEEKS}\s*(?<from>\d{1,2})(?:\s+(?:on(?:wards)?|en\s+adelante)(?!\p{L}))?|${WEEKS}\s*(?<list>\d{1,2}(?:\s*(?:,|&|-|and|to|y|a)\s*(?:(?:la\s+)?(?:week|semana)\s+)?\d{1,2})*)${NO_UNIT}|(?:every|each|cada)\s+(?<every>\p{L}+|\d{1,2})(?:st|nd|rd|th|[ªº])?\s+${WEEKS}|(?<last>last|final|[uú]ltima)(?:\s+(?:week|one|semana))?)(?!\p{L})`,
  'iu',
);
/** "Deload", "a light week" and "back to 12 km". A run may be easy, too, so that such words need the week, or an end, behind them. */
const EASIER =
  /(?=(?<!\p{L})back\s+(?:down\s+)?to\s+\d)|(?<!\p{L})(?:(?:de-?loads?|tapers?|descargas?)(?!\p{L})(?:\s+(?:weeks?|semanas?)(?!\p{L}))?|(?:easy|easier|light|lighter|recovery|suaves?|ligeras?|recuperaci[oó]n)(?:\s+(?:weeks?|ones?|semanas?)(?!\p{L})|(?=\s*(?:$|[^\s\p{L}\d]|(?:every|each|cada|in|on|en|with|con)(?!\p{L})))))/iu;
/** What may stand between the two: "take it", "will be a". */
const JOINING =
  /^(?:go|goes|drop|cut|take|make|keep|have|do|add|treat|is|are|as|will|should|be|an?|the|in|on|of|at|it|that|we|you|then|and|so|haz|hacemos|hay|toca|ser[aá]n?|es|son|las?|el|lo|una?|de|en|como|y|weeks?|semanas?)$/iu;
const joins = (words: string) => (words.match(/[\p{L}\d]+/gu) ?? []).every((word) => JOINING.test(word));
/** "Same exercises, 2 sets" says no more than "2 sets". */
const SAME =
  /^(?:the\s+)?(?:same|(?:l[ao]s\s+)?mism[ao]s?)\s+\p{L}+(?:[\s,]+(?:but|with|and|pero|con|y)(?!\p{L}))*[\s,]+(?=\S)/iu;
/** "-10%" keeps its sign. */
const GAP = /^(?:[^\p{L}\d+-]|-(?!\d))*/u;

const HAS_DAYS = new RegExp(String.raw`(?<!\p{L})${WEEKDAY}(?!\p{L}).*\d`, 'iu');

export interface ChangedWeeks {
  isEasier: boolean;
  /** "Half the sets" */
  manner: string;
  /** The weeks that are meant in a plan of so many. */
  listWeeks: (length: number) => readonly number[];
}

/** Which weeks a sentence makes other than the rest, and how: "Take it easy every fourth week, half the sets" and "add a set in week 3". */
export function readChangedWeeks(line: string): ChangedWeeks | undefined {
  const which = WHICH.exec(line);
  // "Week 8 = taper: Mon 20 min, Sat race" has days of its own.
  if (!which || HAS_DAYS.test(line)) return undefined;
  const listWeeks = (length: number) => findWeeks(which.groups ?? {}, length);
  const others = line.replace(which[0], ' '.repeat(which[0].length));
  const easier = EASIER.exec(others);
  if (!easier) {
    // "Add 5 kg every other week" is a step, and "last set to failure" no week.
    const isWeek = !which.groups?.['every'] && /week|wk|semana|half|mitad/i.test(which[0]);
    if (!isWeek || !saysOnlyChange(others)) return undefined;
    // "Weeks 4 and 8: cut everything by 30%" is said of these alone, and "from week 5 on 3 sets" of all further ones.
    const { volume, way, by, moreSets = 0 } = readWeightChange(others);
    const isLess = Boolean(volume ?? way) || (by?.amount ?? moreSets) < 0;
    const isLasting = ['after', 'behind', 'from'].some((name) => which.groups?.[name]);
    return { isEasier: isLess && !isLasting, manner: toManner(others), listWeeks };
  }
  const [first, second] = [which, easier]
    .map(({ index, 0: { length } }) => ({ index, end: index + length }))
    .toSorted((one, other) => one.index - other.index);
  const between = line.slice(first?.end, second?.index);
  const areJoined = joins(line.slice(0, first?.index)) && (joins(between) || /\d|half|mitad/i.test(between));
  if (!areJoined) return undefined;
  // "Deload at 60% in week 4"
  const manners = [joins(between) ? '' : between, line.slice(second?.end)];
  return { isEasier: true, manner: manners.map(toManner).filter(Boolean).join(', '), listWeeks };
}

const toManner = (said: string): string =>
  said
    .replace(GAP, '')
    .replace(/^(?:(?:in|on|for|during|from|the|en|durante|las?|desde|please|por\s+favor)\s+)+/i, '')
    .replace(GAP, '')
    .replace(SAME, '')
    .replaceAll(/[()]|\.(?!\d)/g, '')
    .replaceAll(/\s+/g, ' ')
    .trim();

function findWeeks(said: Readonly<Record<string, string | undefined>>, length: number): readonly number[] {
  const { after, behind, from, list, every, half, before, ending = before } = said;
  if (list) {
    const numbers = (list.match(/\d+/g) ?? []).map(Number);
    const [first = 0, last = first] = numbers;
    return /-|to|(?<!\p{L})a(?!\p{L})/iu.test(list) ? upTo(last).slice(first - 1) : numbers;
  }
  if (ending ?? half) return upTo(length).slice(half ? Math.ceil(length / 2) : -toCount(ending));
  const first = Number(from ?? 0) || toCount(after ?? behind) + 1;
  if (first > 1) return upTo(length).slice(first - 1);
  const step = every ? toWeeks(every) : length;
  return step > 1 ? upTo(length).filter((week) => week % step === 0) : [];
}

const MOST_WEEKS = 52;
const upTo = (last: number): number[] =>
  Array.from({ length: Math.min(last, MOST_WEEKS) }, (_none, index) => index + 1);

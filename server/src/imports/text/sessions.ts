import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { TRACK, type WrittenEntry } from '../sets/exerciseLine.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { saysOnlySets } from '../sets/readSets.ts';
import { saysOnlySetsOfRun } from './runs.ts';
import { asksForOther, findOnlyWay, findWay, listWays, withoutWays } from './ways.ts';

/** "8x400 m", "10 min", "5k" and, of somebody who runs or swims, "8x100" */
const LEG =
  /(?:(\d{1,2})\s*(?:x|sets?\s+of|series\s+de)\s*)?(?<![\d:.,])(\d+(?:[.,]\d+)?)(?:\s*-\s*\d+)?(?:\s*-?(km?|miles?|mi|yards?|yds?|met(?:re|er|ro)s?|m|min(?:ute|uto)?s?|'|h(?:ours?|oras?)?|s(?:ec(?:ond)?s?|eg(?:undo)?s?)?|")|(?<=\d[05]0?))(?![\p{L}\d:/]|\s*(?:race\s+)?(?:pace|effort))/giu;
/** They tell how somebody swims, and are no exercises. */
const STROKES = /\b(?:free|crol|(?:back|breast)stroke)\b/i;
const LEAST_BARE = 50;
const LEAST_SWUM = 25;

/** A rest between repeats: "90 s jog", and behind a slash or in brackets also "2 min easy" */
const IS_REST =
  /^\W*(?:(?:easy|slow|of|de|light)\s+)?(?:rest|recover|off\b|(?:in\s+)?between|jog|walk|float|descanso|recuperaci|trote|caminando|andando)/i;
const SAYS_REST = /\b(?:rest|recover|recuper|descanso)/i;
const IS_BETWEEN = /^\D*\b(?:between|entre)\b/i;
const IS_EASY = /^\W*(?:easy|slow|steady|suave|lent)/i;
const LEADS_TO_REST = /(?:[/(]|\b(?:with|w\/|con|rest|recover(?:ing|y)|recuperaci[oó]n|descanso))\s*$/i;
const LONGEST_REST = 300;
const LONGEST_WAY_BETWEEN = 800;

/** Of "90 min with the last 20 min fast" those are no further ones. */
const IS_WITHIN =
  /(?<!al\s)\b(?:last|final|first|includ\w*|[uú]ltimos|incluye\w*|every|each|cada)\s*(?:the\s+)?$/i;
const NAMES_PART = /\b(?:last|final|first|includ\w*|incl\.|[uú]ltimos|primeros|incluye\w*)\b/gi;
/** "Drink at 5 km" and "gels after 8, 16 and 22 km" name places on the way. */
const IS_PLACE =
  /\p{L}\s(?:at|after|from|(?:a|en|tras|desde)(?:\s+(?:el|los|las))?|despu[eé]s\s+de(?:\s+los)?)\s(?:[\d\s,&]|and|y)*$/iu;
/** "+10 min per week" */
const IS_STEP = /^\s*(?:per|each|every|a|cada|por)\s+(?:(?:\d|other|two|dos)\s+)?(?:week|semana)/i;
const WARM_UP = /warm|calentamiento|calentar/i;
/** "10k plan, 6 weeks" */
const OF_PLAN = /\b(?:plan|program(?:me)?|weeks?|semanas?)\b/i;

const MEASURES: readonly (readonly [RegExp, string, number])[] = [
  [/^k/i, 'DISTANCE', 1],
  [/^mi(?:les?)?$/i, 'DISTANCE:MI', 1],
  [/^y/i, 'DISTANCE:YD', 1],
  [/^(?:min|')/i, 'DURATION', 60],
  [/^h/i, 'DURATION', 3600],
  [/^(?:s|")/i, 'DURATION', 1],
  [/^m|^$/i, 'DISTANCE:M', 1],
];

const AMOUNT = String.raw`\d+(?:[.,]\d+)?\s*(?:km?|miles?|mi|met(?:re|er|ro)s?|m|min(?:ute|uto)?s?|h(?:ours?|oras?)?)(?![\p{L}\d])`;
/** "16 km with 5 km at tempo", "90 min, the last 20 min fast" and "45 min with 6 strides" */
const WITH_PART = new RegExp(
  String.raw`^([^\d,;:]*)(${AMOUNT})((?:\s+\p{L}+(?:\s\d(?=\W))?){0,2}?)(?:\s*[,(-]\s*(?=(?:(?:with|the|con|los|las)\s+)*(?:last|first|final|middle|includ|incl\.|[uú]ltim|primer))|\s+(?=(?:with|w\/|includ|incl\.|con|incluy)))(?!.*\b(?:rest|between|descanso|entre|recovery)\b)(.*\d.*)$`,
  'iu',
);

interface Leg {
  times: number;
  code: string;
  value: number;
  isWarmUp: boolean;
  rest: number | null;
  isJoggedBetween?: boolean;
}

/**
 * Reads what is run, ridden or swum in parts: "10 min warm-up, 4x8 min at threshold with 4 min easy between". What is
 * said of them stays as it was written.
 */
export function createSessionReader(text: string, isExercise: IsExercise) {
  const lines = text.split('\n').filter((line) => /\d/.test(line));
  const whole = findOnlyWay(text, isExercise);
  const [some = 'run', other] = listWays(text);
  const toEntry = (
    way: string,
    line: string,
    sets: readonly Omit<ImportedSet, 'setNumber'>[],
  ): WrittenEntry => ({
    exerciseCode: null,
    exerciseName: way,
    writtenAs: line,
    exerciseNotes: line,
    measurementTemplate: (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null })),
    exerciseData: sets.map((set, index) => ({ ...set, setNumber: index + 1 })),
  });
  /** What is done in one go, though a part of it in another way. */
  const readWhole = (line: string): WrittenEntry | undefined => {
    const total = readOnce(line);
    const way = total && (findWay(line) ?? whole ?? (other ? undefined : some));
    return way && !asksForOther(line, isExercise) ? toEntry(way, line, [toSet(total)]) : undefined;
  };
  /** What is plainly one exercise is left to the others first. */
  const readSession = (line: string, isLastToRead = false): WrittenEntry | undefined => {
    // Behind "8x45 s uphill, walk down" is only the rest.
    const main = line.replace(/(?<=\d.*)[,(/].*$/, '');
    const own = findWay(main);
    const way = own ?? whole ?? findWay(line);
    const [led = ''] = /^[^\d:]*:?\s*(?=\d)/.exec(line) ?? [];
    const label = led.replace(/[\s:]+$/, '');
    // "Bike: 5 min easy, 2x3 min"
    const isNamed = isExercise(label) || TRACK.test(label) || /^(?:bike|row|swim)$/i.test(label);
    const isPlain = isNamed && saysOnlySetsOfRun(line.slice(led.length));
    if (!way || (isPlain && !isLastToRead) || asksForOther(line, isExercise)) return undefined;
    const legs = withoutTotal(readLegs(line, way === 'swimming'));
    const [first, second] = legs;
    // "15 min home" and, among runs, "5x4 min hard"
    const isOfSession = isLastToRead
      ? !OF_PLAN.test(line) && (/^\d/.test(line) || lines.length === 1 || findWay(label))
      : (!own || STROKES.test(main)) && (first?.times ?? 0) > 1 && !saysOnlySets(line);
    if (!first || !(second || first.isJoggedBetween || (whole && isOfSession))) return undefined;
    const sets = legs.flatMap((leg) => Array.from({ length: leg.times }, () => toSet(leg)));
    return toEntry(way, line, sets);
  };
  return { readWhole, readSession };
}

/** How far or how long all of it is. */
function readOnce(line: string): Leg | undefined {
  const [, lead = '', whole = '', manner = '', part = ''] = WITH_PART.exec(line) ?? [];
  const named = withoutWays(`${lead}${whole}${manner}`);
  if (!whole || !saysOnlySetsOfRun(named)) return undefined;
  const [total] = readLegs(whole, false);
  const within = readLegs(part.replaceAll(NAMES_PART, ''), false).filter(({ code }) => code === total?.code);
  const sum = within.reduce((all, { times, value }) => all + times * value, 0);
  return total && sum < total.value ? total : undefined;
}

/** "10k: 3k easy, 4k steady, 3k fast" is run once. */
function withoutTotal([total, ...parts]: readonly Leg[]): Leg[] {
  const sum = parts.reduce((all, { times, value }) => all + times * value, 0);
  const isTotal = parts.length > 1 && sum === total?.value && parts.every(({ code }) => code === total.code);
  return total && !isTotal ? [total, ...parts] : parts;
}

export function readLegs(line: string, isSwum: boolean): Leg[] {
  const legs: Leg[] = [];
  const found = [...line.matchAll(LEG)];
  for (const [index, { 0: all, 1: times, 2: amount = '', 3: unit = '', index: from }] of found.entries()) {
    const before = line.slice((found[index - 1]?.index ?? 0) + (found[index - 1]?.[0].length ?? 0), from);
    const behind = line.slice(from + all.length, found[index + 1]?.index);
    const [, code = '', factor = 1] = MEASURES.find(([words]) => words.test(unit)) ?? [];
    const value = Number(amount.replace(',', '.')) * factor;
    if (
      IS_WITHIN.test(before) ||
      (IS_PLACE.test(before) && !WARM_UP.test(behind)) ||
      IS_STEP.test(behind) ||
      (!unit && (value < (isSwum && times ? LEAST_SWUM : LEAST_BARE) || !(times || isSwum)))
    )
      continue;
    const last = legs.at(-1);
    // "3 min fast / 2 min slow x 5"
    const [, again] = /\bx\s*(\d{1,2})\W*$/i.exec(behind) ?? [];
    const isRepeated = last && (last.times > 1 || again);
    const isRest =
      IS_REST.test(behind) ||
      (LEADS_TO_REST.test(before) && (IS_EASY.test(behind) || SAYS_REST.test(before)));
    if (isRepeated && !times && isRest && code === 'DURATION' && value <= LONGEST_REST) {
      last.rest = value;
      last.times = Number(again ?? last.times);
      continue;
    }
    // "6x400 m, 200 m jog" keeps the way between them as its note.
    const isWayBetween =
      isRest && ((last?.times ?? 0) > 1 || IS_BETWEEN.test(behind) || SAYS_REST.test(before));
    if (last && !times && isWayBetween && code === 'DISTANCE:M' && value <= LONGEST_WAY_BETWEEN) {
      last.isJoggedBetween = true;
      continue;
    }
    // "1 min, 2 min, 3 min hard, 90 s easy between" and "200 m, 400 m, 200 m, 90 s rest"
    const isForAll =
      IS_BETWEEN.test(behind) || (legs.length > 2 && isRest && SAYS_REST.test(before + behind));
    if (last && !times && code === 'DURATION' && value <= LONGEST_REST && isForAll) {
      for (const leg of legs) leg.rest ??= value;
      continue;
    }
    legs.push({
      times: Number(times ?? again ?? 1),
      code,
      value,
      isWarmUp: legs.length === 0 && WARM_UP.test(before + behind),
      rest: null,
    });
  }
  return legs;
}

function toSet({ code, value, isWarmUp, rest }: Leg): Omit<ImportedSet, 'setNumber'> {
  const [measurementCode = '', preferredUnit = null] = code.split(':');
  return {
    ...(isWarmUp && { setType: 'warmup' }),
    setMeasurements: [
      { measurementCode, preferredUnit, measurementValue: value },
      ...(rest ? [{ measurementCode: 'REST', preferredUnit: null, measurementValue: rest }] : []),
    ],
  };
}

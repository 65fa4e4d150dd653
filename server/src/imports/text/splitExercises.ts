import type { IsExercise } from '../sets/Reading.ts';
import { EXERCISES } from '../lines/planHeaders.ts';
import { HAS_SETS } from '../lines/planLines.ts';
import { saysOnlySets } from '../sets/readSets.ts';
import { trainOthers } from './trainOthers.ts';

/** Where one exercise ends and the next begins, as in "bench 5x5 squat 5x5". */
const UNDIVIDED =
  /(\dx(?:\d+(?:-\d+)?|amrap|max))\s+(?=(?!(?:with|at|con|each|per|por|rest|and|then|using|holding|sec|min|to|on|in|of|or|kg|lb|al|de|en|x)\b)[a-z]{2}(?:(?!\s(?:and|then|y|luego)\s)[^,;()])*\dx\d+(?![\d.,]|\s*(?:kgs?|lbs?)\b))/gi;
/** The same in "3x10 squats 3x10 rows". */
const UNDIVIDED_BEHIND = /(?<=\dx\d.*)([a-z]{3,})\s+(?=\d{1,2}x\d+(?![\d.,]|\s*(?:kgs?|lbs?)\b))/gi;

const COMPLEX = /^(\p{L}[^+\d,]*?)((?:\s*\+\s*\p{L}[^+\d(@,]*)+?)\s+(\(?[\d@].*\d\s?\+\s?\d.*)$/u;

/** Between "6x400m", "90s jog" is the rest. */
const RUN_IN_PARTS = /\dx\d[\d.]*\s*(?:m|km?|mi)\b/i;
const JOG_BETWEEN = /^\d[\d:]*\s*\p{L}*\s+(?:(?:easy|slow)\s+)?(?:jog|walk|trote|caminando)/iu;
const LEAD_IN = /^(?:(?:and|then|finally|some|the|y|luego|despu[eé]s)\s+)+/i;
const ASKS_FOR_SETS =
  /\dx(?:\d|amrap|max)|\d\s*(?:sets?|series?)\s+(?:of|de)\s|\d\s+de\s+\d|\p{L}\s+x\s*\d|^\d+\s*min\p{L}*\s+(?:of|on|de|en)\s|^\d{2,4}\s*m\s+\p{L}/iu;

const MACHINE = /\b(?:bike|rower|erg|treadmill|cross-?trainer)\W*$/i;

/** "bench 5x5, rest 90s, row 5x5" asks for two exercises. */
export function splitExercises(asked: string, usual: string, isExercise: IsExercise): string[] {
  const line = asked
    .replaceAll(/,\s+(?:followed\s+by|seguido\s+de)\s+/gi, ', ')
    .replace(ROUNDS_OF, writeRounds)
    // "EMOM 12: minute 1: 10 burpees, minute 2: 15 squats"
    .replaceAll(/(?<=^|[,;]\s*)min(?:ute|uto)?\.?\s*\d{1,2}\s*[:=-]\s*(?=\d|rest|descanso)/gi, '')
    .replace(/(?<=\d.*[,;].*)[,;]\s*(?:rest|descanso)\W*$/i, '')
    // "Stretching after the run: calves 2x30s"
    .replace(/^(?:stretch(?:es|ing)?|estiramientos?)(?!\p{L})[^:\d]*:\s+(?=\p{L}.*\d)/iu, '');
  const sentences = line.split(/(?<=[\p{L}\d%)]{2})\.\s+(?=\p{L})/u);
  if (sentences.length > 1 && sentences.every((one) => isTold(one, isExercise)))
    return sentences.flatMap((one) => splitExercises(one, usual, isExercise));
  const [, once = '', times, behind = ''] = REPEATED_BEHIND.exec(line) ?? [];
  const repeated = times ? splitExercises(once, usual, isExercise) : [];
  if (repeated.length > Number(!/^\d/.test(line)) && repeated.every((part) => COUNTED_ONCE.test(part))) {
    const all = repeated.map((part) => part.replace(/(?=\d)/, `${times}x`));
    return behind.trim() ? [...all.slice(0, -1), `${all.at(-1)}, ${behind.trim()}`] : all;
  }
  // "Plank 45 s, side plank 30 s, bird dog 10 per side"
  const named = line.split(/\s*[,;]\s+/);
  const isList = named.every((part) => isExercise(/^(\D{3,}?)\s+\d/.exec(part)?.[1] ?? ''));
  if (named.length > 1 && isList && !/\dx\d/i.test(line)) return named;
  const alike = shareSets(line, isExercise) ?? shareList(line, isExercise);
  if (alike) return alike;
  const parts = splitAtSigns(line, usual, isExercise);
  const told = /\d/.test(line) ? partTold(line, isExercise) : [];
  return (told.length > parts.length ? told : parts)
    .map((part) => part.replace(LEADING_TO, ''))
    .flatMap((part) => shareSets(part, isExercise) ?? part);
}

/** Reads each part. What is no exercise, as "3 seconds down, 16 kg", is said of the one before it. */
export function readEach<Entry>(
  parts: readonly string[],
  read: (part: string) => Entry | undefined,
): { part: string; entry: Entry | undefined }[] {
  const told: { part: string; entry: Entry | undefined }[] = [];
  for (const part of parts) {
    const entry = read(part);
    const before = told.at(-1);
    if (entry || !before?.entry) {
      told.push({ part, entry });
      continue;
    }
    before.part = `${before.part}, ${part}`;
    before.entry = read(before.part) ?? before.entry;
  }
  return told;
}

/** "…, then finish off with 100 lunges" */
const LEADING_TO =
  /^(?:(?:and|then|next|y|luego|despu[eé]s)\s+)*(?:(?:finish|end|start|begin|follow|termina(?:mos)?|acaba(?:mos)?|empieza|empezamos)(?:\s+(?:it|this|that))?(?:\s+(?:off|up))?\s+(?:with|by\s+doing|con)|do|haz)\s+(?=\d|.*\b(?:until|failure|fallo)\b)/i;

/** "20 squats, 30 s plank. Repeat 4 times with a minute rest between rounds" */
const REPEATED_BEHIND =
  /^(.*\d.*\S)\s*[.;,]\s+(?:then\s+)?(?:repeat|do\s+(?:it|this|that|them)|repite(?:lo)?|repetir|repetimos)\D{0,20}(\d{1,2})\s*(?:x|times|rounds|veces|rondas|vueltas)(?!\p{L})(.*)$/iu;
const COUNTED_ONCE = /^(?:\d{1,3}\s*(?!x)\p{L}|\p{L}\D*?(?<!x\s*)\d{1,3}(?![\dx]))(?!.*\dx\d)/iu;

/** "Leg extensions and leg curls, 4 sets of 12 each" and "bench press / barbell row 4x8" are two exercises. */
function shareSets(line: string, isExercise: IsExercise): string[] | undefined {
  // "3x12 dips and curls"
  const [, first, behind = ''] =
    /^((?:\d-)?\d{1,2}\s*(?:x|sets?\s+of|series?\s+de)\s*\d[\d-]*)(?:\s*(?:reps|repeticiones))?(?:\s+(?:of|de)(?:\s+each)?)?[\s:-]+(\p{L}.{4,}?)[?.!]*$/iu.exec(
      line,
    ) ?? [];
  // "5x5 squat 100 kg, bench 80 kg"
  const both = behind.split(/\s*,\s*(?:(?:and|y)\s+)?|\s+(?:and|y|&)\s+/).map((part) => {
    const [, name = '', weight = ''] =
      /^(\D+?)(\s+(?:@\s*)?\d{1,3}(?:[.,]\d)?\s*(?:kgs?|lbs?)?)?$/i.exec(part) ?? [];
    return { name, weight };
  });
  if (
    first &&
    both.length > 1 &&
    !isExercise(behind) &&
    both.every(({ name }) => isExercise(name) || LIFT.test(name))
  )
    return both.map(({ name, weight }) => `${name} ${first}${weight}`);
  const [, list = '', said = ''] = /^(\D{5,}?)[\s,:(-]+((?:\d|amrap).*)$/i.exec(line) ?? [];
  const sets = said.replace(/\s+(?:(?:of|for)\s+)?(?:each|both|cada\s+un[oa])(?=[,;).]|$)/i, '');
  const names = list.split(/\s+(?:and|y|&)\s+|\s+[+/]\s+/);
  const isList =
    names.length > 1 &&
    !isExercise(list) &&
    names.every(isExercise) &&
    HAS_SETS.test(sets) &&
    saysOnlySets(sets);
  // Of two that train the same, one is chosen.
  const isChoice = /\s\/\s/.test(list) && !trainOthers(names);
  return isList && !isChoice ? names.map((name) => `${name} ${sets}`) : undefined;
}

/** "Fran: 21-15-9 thrusters (43 kg) and pull-ups" */
function shareList(line: string, isExercise: IsExercise): string[] | undefined {
  const [, list = '', behind = ''] =
    /^(?:[^:\d]{2,20}:\s*)?(\d{1,2}(?:-\d{1,2}){2,})\s+(?:(?:reps\s+)?(?:of|de)\s+)?(\p{L}.*)$/iu.exec(
      line,
    ) ?? [];
  // "…, as fast as you can"
  const names = behind
    .replace(/,\s*((?:for\s+time|as\s+fast\s+as|lo\s+m[aá]s\s+r[aá]pido)(?!\p{L})[^,]*)$/iu, ' ($1)')
    .split(/\s*(?:[,+&]|\s\/\s|\s(?:and|y)\s)\s*/)
    .filter(Boolean);
  const isList = names.length > 0 && names.every((name) => isExercise(name.replace(/\s*[(\d].*$/, '')));
  return isList ? names.map((name) => name.replace(/(?=\s*[(\d]|$)/, ` ${list}`)) : undefined;
}

/** What may stand between two exercises that somebody tells. */
const BETWEEN_TOLD =
  /\s*[,;](?!\d)\s*|(?<=[\p{L}\d%)]{2})\.\s+(?=[\p{L}\d])|\s+(?:and|y|&|\+|plus|then|luego|followed by|seguido de)\s+/giu;

const hasName = (text: string, isExercise: IsExercise) =>
  findName(text, isExercise) !== undefined ||
  MACHINE.test(text.replace(/\s(?:for\s+)?\d.*$/, '')) ||
  LIFT_WITHIN.test(text);
/** "Push-ups until you can't do any more" */
const TO_FAILURE = /\b(?:to\s+failure|al\s+fallo|until\s+(?:you|they)\s+can)/i;
const hasAim = (text: string) =>
  [
    ASKS_FOR_SETS,
    HAS_SETS,
    COUNTED,
    TO_FAILURE,
    /\d\s*(?:minutes|seconds|segundos|met(?:re|er|ro)s)\b/i,
  ].some((aim) => aim.test(text));
const isTold = (text: string, isExercise: IsExercise) => hasName(text, isExercise) && hasAim(text);

/** Each exercise of a sentence with its sets. None where one of them has no name or no sets. */
function partTold(line: string, isExercise: IsExercise): string[] {
  const places = [...line.matchAll(BETWEEN_TOLD)];
  const pieces = [0, ...places.map(({ index, 0: sign }) => index + sign.length)].map((from, index) => {
    const to = places[index]?.index ?? line.length;
    const text = line.slice(from, to);
    const isRest = JOG_BETWEEN.test(text) && RUN_IN_PARTS.test(line.slice(0, from));
    return {
      from,
      to,
      hasName: !isRest && !saysOnlySets(text) && hasName(text, isExercise),
      hasSets: hasAim(text),
    };
  });
  const told: typeof pieces = [];
  for (const [index, piece] of pieces.entries()) {
    const last = told.at(-1);
    const next = pieces[index + 1];
    const isNext = piece.hasName && (piece.hasSets || (next?.hasSets && !next.hasName));
    if (!last || (isNext && last.hasName && last.hasSets)) {
      told.push({ ...piece });
      continue;
    }
    // "Squats, bench 3x8"
    if (last.hasName && piece.hasName) return [];
    last.to = piece.to;
    last.hasName ||= piece.hasName;
    last.hasSets ||= piece.hasSets;
  }
  return told.every(({ hasName, hasSets }) => hasName && hasSets)
    ? told.map(({ from, to }) => line.slice(from, to))
    : [];
}

/** "12 burpees" */
const COUNTED =
  /^(?:\D*\s(?:with|of|do|con|de|haz)\s+)?(?:(?:an?|the|some|una?|unos|unas)\s+)?\d{1,3}\s+\p{L}{3}/iu;

function splitAtSigns(line: string, usual: string, isExercise: IsExercise): string[] {
  // "Clean + front squat + jerk 5x(1+1+1)" is done as one.
  const [, lift, others, sets] = COMPLEX.exec(line) ?? [];
  if (lift) return [`${lift} ${sets} (${lift}${others})`];
  const names = partLast(line.replace(EXERCISES, '').split(/\s*[,;]\s*/), isExercise);
  // One that isn't known is as much an exercise as the others.
  const isOneScheme = !names.slice(0, -1).some((name) => /\d/.test(name));
  const plain = isOneScheme ? names.map(withoutSets) : names;
  const hasScheme = isOneScheme && (usual || HAS_SETS.test(names.at(-1) ?? ''));
  const isLift = (name: string) => isExercise(name) || LIFT.test(name);
  if (areNames(plain, isExercise) || (hasScheme && plain.length > 1 && plain.every(isLift))) {
    // "Squat, bench, row 3x5" is meant for all three.
    const [shared = ''] = /\d{1,2}x\d.*$/i.exec(names.at(-1) ?? '') ?? [];
    const isShared = shared && !usual && !names.slice(0, -1).some((name) => /\d/.test(name));
    return names.map((name, index) => {
      if (isShared && index < names.length - 1) return `${name} ${shared}`;
      return HAS_SETS.test(name) || isExercise(name) ? name : `${name} ${usual || '1 set'}`;
    });
  }
  // "10 push-ups, 15 squats and 30 s plank"
  // "For time: 30 burpees, 30 swings"
  const [, label = '', behind = ''] = /^([^\d:,]{3,25}):\s+(\d.*)$/.exec(line) ?? [];
  const list = label && !findName(label, isExercise) ? behind : line;
  const counted = list.split(
    /\s*,\s*(?:and\s+(?=\d))?|\s*\+\s*(?=\d)|\s+(?:and|y)\s+(?:an?\s+|una?\s+)?(?=\d)/,
  );
  if (
    counted.length > 1 &&
    counted.every(
      (part) =>
        /^\d{1,3}\s*\p{L}{1,12}(?:\s|-|$)(?!.*\dx\d)/iu.test(part) &&
        !/^\d+\s*(?:x|sets?|series?|reps?|kgs?|lbs?)\b/i.test(part),
    )
  )
    return /^(?:this|these|esto)?$/i.test(label)
      ? counted
      : counted.map((part, index) => (index === 0 ? `${part} (${label})` : part));
  const parts: string[] = [];
  const written = line
    .replaceAll(/^\W*\d{1,2}x\d/i.test(line) ? UNDIVIDED_BEHIND : UNDIVIDED, '$1, ')
    .split(
      /\s*[,;](?!\d)\s*|:\s+(?=\d{1,2}\s+(?:sets?\s+of|series?\s+de)\s)|\s+[+|]\s+|\s+and\s+then\s+|\s+(?:and|&|y)\s+(?=\d{1,2}(?:x\d|\s+(?:sets?\s+of|series?\s+de)\s))/,
    )
    .flatMap((part) => splitAtAnd(part, isExercise));
  for (const [index, part] of written.entries()) {
    // "…, pull-ups, 4 sets of 8"
    const isName = isExercise(part.replace(LEAD_IN, '')) && saysOnlySets(written[index + 1] ?? 'none');
    const isNext = isName && HAS_SETS.test(parts.at(-1) ?? '') && HAS_SETS.test(written[index + 1] ?? '');
    const isRecovery = JOG_BETWEEN.test(part) && RUN_IN_PARTS.test(parts.at(-1) ?? '');
    if (
      parts.length > 0 &&
      !isNext &&
      (!(HAS_SETS.test(part) || ASKS_FOR_SETS.test(part)) || saysOnlySets(part) || isRecovery)
    )
      parts.push(`${parts.pop()}, ${part}`);
    else parts.push(isNext ? part.replace(LEAD_IN, '') : part);
  }
  const [first = '', second, third] = parts;
  // "Today please: 3 sets of 8 squats, 3 sets of 8 rows"
  if (third && /^\d/.test(third) && parts.some((part) => /^\d/.test(part) && part !== third)) return parts;
  return second && !(HAS_SETS.test(first) || ASKS_FOR_SETS.test(first)) ? [line] : parts;
}

/** "Rows" and "log press" name an exercise, though the catalogue has several or none. */
const LIFT =
  /^(?:\p{L}+[\s-]+){0,2}(?:press|rows?|curls?|raises?|squats?|lunges?|pull-?\s?(?:ups?|downs?)|push-?\s?(?:ups?|downs?)|extensions?|fly|fl(?:ie|ye)s|deadlifts?|thrusts?|swings?|dips?|remos?|elevaciones)$/iu;
const LIFT_WITHIN =
  /^\d+\s+sets?\s+of\s+\d+\s+(?:\p{L}+\s+)?(?:rows|curls|presses|raises|lunges|squats|extensions)(?!\p{L})/iu;
const withoutSets = (name: string): string => name.replace(/\s*\d{1,2}x\d.*$/i, '');

/** "Squat, log press and rows 3x8" names three. */
function partLast(names: readonly string[], isExercise: IsExercise): readonly string[] {
  const last = names.at(-1) ?? '';
  const [, before = '', behind = ''] = /^([^\d+]+?)\s+(?:and|&|y)\s+(\D{3,}(?:\d.*)?)$/i.exec(last) ?? [];
  const isOne = isExercise(last.replace(/\s*\d.*$/, ''));
  const isList = names.length > 1 && !names.slice(0, -1).some((name) => /\d/.test(name));
  return before && isList && !isOne ? [...names.slice(0, -1), before, behind] : names;
}

const ROUNDS_OF =
  /(?<=[,;]\s*(?:(?:and|then|y|luego)\s+)*)(\d{1,2})\s*(?:rounds|rondas|vueltas)\s+(?:of|de)\s+(\d+\s.+)$/i;
/** "…, 2 rounds of 10 squats + 10 push-ups" */
function writeRounds(written: string, rounds: string, list: string): string {
  const parts = list.split(/\s*(?:[,+&]|\s(?:and|y)\s)\s*/);
  const counted = parts.map((part) =>
    /^(\d+(?:\s*(?:s|secs?|seconds|seg|segundos|min|m)(?=\s))?)\s+(\p{L}.*)$/u.exec(part),
  );
  // "…, then stretch"
  const end = counted.findIndex((part) => part === null);
  if (end >= 0 && parts.slice(end).some((part) => /\d/.test(part))) return written;
  return counted.map((part, index) => (part ? `${part[2]} ${rounds}x${part[1]}` : parts[index])).join(', ');
}

/** "Leg curls for 3 sets of 12 and calf raises for 4 sets of 15" are two exercises, each with its sets. */
function splitAtAnd(line: string, isExercise: IsExercise): string[] {
  const isWhole = (part: string) =>
    ASKS_FOR_SETS.test(part) &&
    (MACHINE.test(part) ||
      LIFT_WITHIN.test(part) ||
      LIFT.test(withoutSets(part)) ||
      findName(part, isExercise) !== undefined);
  for (const { index, 0: and } of line.matchAll(/\s+(?:and|y|&|\/|then|luego|followed by|seguido de)\s+/gi)) {
    const [before, behind] = [line.slice(0, index), line.slice(index + and.length)];
    if (isWhole(before) && isWhole(behind)) return [before, ...splitAtAnd(behind, isExercise)];
  }
  return [line];
}

/** "Leg press, leg curl, calf raise 4x20" are exercises, though most have no sets. */
export const areNames = (parts: readonly string[], isExercise: IsExercise) =>
  parts.length > 1 && parts.filter(isExercise).length > parts.length / 2;

/** Below a day's title, "rows" and "curls" are exercises as well. */
export const areLifts = (parts: readonly string[], isExercise: IsExercise) =>
  areNames(parts, (part) => isExercise(part) || LIFT.test(part));

export const withoutCount = (part: string): string => part.replace(/^\d+\s+|\s*\([^)]*\)$/g, '');

/** The longest name of an exercise among the words. */
export function findName(line: string, isExercise: IsExercise): string | undefined {
  const words = (line.match(/[\p{L}-]+/gu) ?? []).filter(
    (word) => !/^(?:for|to|the|my|an?|cycles?|x|kgs?|lbs?|reps?|sets?|of|rpe)$/i.test(word),
  );
  // These mean an exercise only when they stand alone.
  if (words.length === 1 && /^(?:press|erg|rower|row)$/i.test(words[0] ?? '')) return words[0];
  return words
    .flatMap((_word, from) => [1, 2, 3, 4].map((count) => words.slice(from, from + count).join(' ')))
    .filter((name) => name && isExercise(name))
    .toSorted((a, b) => b.length - a.length)[0];
}

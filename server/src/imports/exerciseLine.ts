import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import { STEP_EACH_TIME } from './changeWeights.ts';
import type { IsExercise, Reading } from './Reading.ts';
import {
  hasLoad,
  LOAD,
  readSetGroups,
  type SetGroup,
  type Target,
  toLoad,
  toNumber,
  toSeconds,
  type WrittenSet,
} from './setGroups.ts';

export type WrittenEntry = Omit<ImportedEntry, 'exerciseOrder'>;

const REST = [
  /\brest\s*:?\s*(\d+)(?::(\d\d))?(?:-\d+)?\s*(s|secs?|seconds?|m|mins?|minutes?)?\b/,
  /\b(\d+)(?::(\d\d))?(?:-\d+)?\s*(s|secs?|seconds?|m|mins?|minutes?)\s*(?:of\s*)?rest\b(?:\s*between\s*(?:the\s*)?sets)?/,
] as const;
const TEMPO = /\btempo\s*:?\s*(\d(?:[-:]?[\dx]){2,3})\b/;
/** "Decline press: 3 sets of heavy rows x 8" names the sets first. */
const SETS_FIRST = /^(\d{1,2}\s*sets?)\s*of\s+(?=[a-z])(.+?)\s+(?:x|for|to)\s+(?=\d|failure|max|amrap)/i;
/** "DB press 60s 3x10" is done with the dumbbells of 60. */
const DUMBBELLS = /(?<=\b(?:db|dumbbells?)\b\D*)(\d{2,3})s\s+(?=\d+\s*x)/i;
/** "Lunges w/ 12s" are done with the dumbbells of 12. */
const WITH_PAIR = /\b(?:w\/|with)\s*(?:the\s+)?(\d{1,3})s\b(?!\s*(?:rest|pause|hold))/i;
/** Behind sets it says how each repetition is done: "3x5, 2 sec pause". */
const HELD =
  /(?<=\dx\d.*[\s,(])\d+(?:-\d+)?[\s-]*(?:s|secs?|seconds?|counts?)[\s-]+(?:pauses?|paused|holds?|eccentrics?|negatives?|lowering|stops?)\b[^,;|()]*/;
/** "5/3/1+" */
const OPEN_END = /(\d+(?:\s*\/\s*\d+)+)\+/;
/** "Shoulder press - 2x8 kg, 3 sets of 10" has its sets behind. */
const TWO_LOADS = /\b2\s*x\s*(\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?))(?=.*\bsets?\b)/i;
/** "Ten squats with the 12 kg dumbbell" */
const WITH_LOAD =
  /\bwith\s+(?:(?:the|an?|your)\s+)?(\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?))\b(?:\s+(?:dumbbells?|kettlebells?|bar(?:bell)?))?/i;
/** Of "60-65 kg" the lower one is where to begin. */
const LOAD_RANGE =
  /(?<!x\s*|\d|\d[.,])(\d+(?:[.,]\d+)?)\s*(?:-|to)\s*\d+(?:[.,]\d+)?\s*(kgs?\b|kilos?\b|lbs?\b|pounds?\b|%)/i;
const ONLY_LOAD = /^[@\s]*\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?|%)(?:\s+[a-z]+){0,2}$/i;
const LAST_SET_OPEN =
  /\b(?:the\s+)?last\s+(?:set|one)\s*(?:is\s+|as\s+|for\s+|=\s*|:\s*)?(?:an\s+)?(?:(?:to\s+)?failure|amrap|max(?:\s+reps)?|all[\s-]out)\b/;
const COUNTED = /^(\d{1,3})\s+([a-z][a-z\s-]+?)(?=\s*(?:[(,;]|(?:each|per|every)\b|e\/s|$))/i;
const LABEL = /^(?:(?:working|work|top|main|heavy|back[\s-]?off)(?:\s*sets?)?|sets)\s*[:-]\s*/i;
/** Beside a squat and a deadlift, "press" is the one overhead. */
const PRESS = /^(?:strict\s+)?press$/i;
const ROWER = /^(?:row|rower|erg)$/i;
/** "C&J" and "bp" are names, too. */
const IN_LETTERS =
  /^(?!(?:x|at|to|bw|wu|rpe|rir|sets?|reps?|top|drop|bar|max|then)\b)[a-z]&?[a-z]{1,2}\s+(?=\d)/i;
/** "Hotel workout (2x 10 kg dumbbells)" is no exercise. */
const PLAN = /\s(?:workout|routine|program(?:me)?|plan)$/i;
const SHORT_NAME = 3;
const LONG_NAME = 6;

/** Reads "Bench press 3x8 @ 60 kg, rest 90s (slow)". Undefined for a line that asks for no exercise. */
export function readExerciseLine(
  written: string,
  reading: Reading,
  isExercise: IsExercise,
  rounds = 1,
): WrittenEntry | undefined {
  const line = takeApart(
    rounds === 1 ? countBehind(written.replace(SETS_FIRST, '$2 $1 x '), isExercise) : written,
    reading,
    rounds,
  );
  const named = line.isVague ? line.parts.findIndex((part) => endsWithExercise(part, isExercise)) : 0;
  // Of "Cardio: 20 minutes of jogging" it is the jogging.
  const [first = '', ...later] = line.parts.slice(Math.max(0, named));
  const [words = '', ...behind] = first.split(/\s*[,;](?!\d)\s*|\s+-\s+|:\s+/);
  const [plain, manner] = splitManner(words.replace(/[\s\d]+$/, '').trim());
  // Metres and minutes are rowed on the machine.
  const isRowed = line.hasTime && ROWER.test(plain);
  const usual = isRowed ? 'rowing' : plain.replace(PRESS, 'overhead press');
  const names = splitChoice(withAside(usual, line.asides, isExercise));
  const [name = ''] = names;
  if (!/[a-z]&?[a-z]/i.test(name) || PLAN.test(name)) return undefined;
  if (line.sets.length === 0 && !isExercise(name)) return undefined;
  // "Stop when the last 2-3 reps feel hard" is advice, and so is a line of many words.
  const isShort = name.split(' ').length <= (line.isVague ? SHORT_NAME : LONG_NAME);
  const isPlain = isShort && !(line.isVague && (line.hasTime || later.length > 0));
  if (!isPlain && !endsWithExercise(name, isExercise)) return undefined;

  const sets = toImportedSets(line.sets.length > 0 ? line.sets : [{ target: {} }], line.common);
  const notes = [manner, ...line.asides, line.isEachSide && 'Each side', ...behind, ...later]
    .map((text) => (text || '').trim())
    .filter((text) => /\p{L}{3}/u.test(text) || LOAD_RANGE.test(text));
  const offersChoice = names.length > 1 && reading.offersChoice;
  return {
    exerciseCode: null,
    exerciseName: offersChoice ? names.join(' or ') : name,
    isWeightPerSide: line.isPerSide ? true : null,
    exerciseNotes: notes.join('. ') || null,
    exerciseTempo: line.tempo,
    alternateExerciseNames: offersChoice || names.length === 1 ? null : names.slice(1),
    choiceOptions: offersChoice ? names.map((option) => ({ name: option, code: null })) : null,
    measurementTemplate: (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null })),
    exerciseData: sets,
  };
}

const MOST_LOADED_REPS = 50;

/** Nobody lifts a weight so often in one go: the numbers mean something else. */
export const isMisread = ({ exerciseData }: Pick<WrittenEntry, 'exerciseData'>) =>
  exerciseData?.some(({ setMeasurements = [] }) => {
    const valueOf = (code: string) =>
      setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue;
    return Boolean(valueOf('WEIGHT')) && Number(valueOf('REPS')) > MOST_LOADED_REPS;
  }) ?? false;

/** "20 squats" as "squats 1x20". */
function countBehind(line: string, isExercise: IsExercise): string {
  const [all = '', count = '', name = ''] = COUNTED.exec(line) ?? [];
  return isExercise(name) ? `${name} 1x${count}${line.slice(all.length)}` : line;
}

/**
 * What a line without a name says of the exercise above it: "5x 60 kg", "Warm-up: 40x5, 60x3" or "4 sets of 5, rest: 3
 * minutes".
 */
export function readSetsLine(
  written: string,
  reading: Reading,
): Pick<WrittenEntry, 'exerciseData' | 'exerciseTempo'> | undefined {
  if (IN_LETTERS.test(written)) return undefined;
  const { sets, common, tempo, parts, isVague } = takeApart(withKind(written.replace(LABEL, '')), reading, 1);
  if (sets.length === 0 || isVague || parts.some((part) => /\p{L}{3}/u.test(part))) return undefined;
  return { exerciseData: toImportedSets(sets, common), exerciseTempo: tempo };
}

/** A line without what is understood of it. Names stand in the first part, remarks in the others. */
function takeApart(written: string, reading: Reading, rounds: number) {
  let text = written
    .replaceAll(/\(\s*x\s*(\d{1,2})\s*\)/gi, 'x $1')
    .replace(/(?<!x\s*|\d)(\d{1,2})\s*\/\s*(?=(?:side|leg|arm)\b)/i, '$1 reps each ')
    .replace(TWO_LOADS, '$1 per hand')
    .replace(WITH_LOAD, '@ $1')
    .replace(/\s(?:from|on)\s+(?:your|the)\s+knees\b/i, ' (knee)')
    .replace(DUMBBELLS, `$1 ${reading.weightUnit.toLowerCase()} per hand `)
    .replace(WITH_PAIR, `@ $1 ${reading.weightUnit.toLowerCase()} per hand`);
  const hasOpenEnd = OPEN_END.test(text);
  text = text.replace(OPEN_END, '$1');
  const cut = (start: number, length: number) => {
    text = `${text.slice(0, start)} | ${text.slice(start + length)}`;
  };
  const take = (pattern: RegExp): RegExpExecArray | undefined => {
    const match = new RegExp(pattern.source, 'i').exec(text);
    if (match) cut(match.index, match[0].length);
    return match ?? undefined;
  };
  const [, whole, seconds, unit] = take(REST[0]) ?? take(REST[1]) ?? [];
  const rest = whole && (seconds ? Number(whole) * 60 + Number(seconds) : toRest(Number(whole), unit));
  const tempo = take(TEMPO)?.[1] ?? null;
  const reserve = take(/\b(\d)(?:-\d)?\s*rir\b/) ?? take(/\brir\s*(\d)\b/);
  const isLastOpen = take(LAST_SET_OPEN) ?? hasOpenEnd;
  const step = take(STEP_EACH_TIME);
  const asides: string[] = [step, take(HELD)].flatMap((found) => found?.[0].trim() ?? []);
  const loads = LOAD_RANGE.exec(text);
  if (loads) {
    asides.push(loads[0]);
    text = text.replace(loads[0], `${loads[1]} ${loads[2]}`);
  }
  for (let aside = take(/\(([^)]*)\)/); aside; aside = take(/\(([^)]*)\)/)) {
    const inside = (aside[1] ?? '').replaceAll('|', ' ').trim();
    // "Squat (5 sets of 3 at 85%)" has its sets in there, and "90x5 (kg)" only the unit.
    if (readSetGroups(inside, reading, 1).some(({ isVague }) => !isVague)) text += ` ${withKind(inside)}`;
    else if (ONLY_LOAD.test(inside)) text += ` @ ${inside}`;
    else if (!/^(?:kgs?|lbs?|x\s*\d+)?$/i.test(inside)) asides.push(inside);
  }
  const isEachSide = take(/\b(?:per|each|every|a)\s*(?:side|leg|arm)\b|\be\/s\b|\/\s*(?:side|leg|arm)\b/);
  const isPerSide = take(/\b(?:per|each)\s*(?:hand|dumbbell)\b|\/\s*hand\b|(?<=kgs?|lbs?)\s*each\b/);
  const all = readSetGroups(text, reading, rounds);
  const exact = all.filter(({ isVague }) => !isVague);
  const groups = exact.length > 0 ? all.filter((group) => !group.isVague || isList(group)) : all;
  // Behind sets, "2 min" is how long to rest.
  const pause = exact.length > 0 ? all.find(isPause) : undefined;
  const understood = [...groups, ...(pause ? [pause] : [])].toSorted((a, b) => b.start - a.start);
  for (const { start, end } of understood) cut(start, end - start);
  const effort = take(/@?\s*\brpe\s*(\d+(?:[.,]5)?)(?:-\d+)?/);
  const sets = groups
    .flatMap((group) => group.sets)
    .toSorted((a, b) => Number(b.type === 'warmup') - Number(a.type === 'warmup'))
    .map((set, index, { length }) =>
      isLastOpen && index === length - 1 ? { ...set, type: 'failure' as const } : set,
    );
  const elsewhere = sets.some(({ target }) => hasLoad(target)) ? undefined : take(LOAD);

  const common: Target = {
    ...(effort && { RPE: toNumber(effort[1]) }),
    ...(reserve && { RPE: 10 - Number(reserve[1]) }),
    ...(rest || pause ? { REST: rest || (pause?.sets[0]?.target['DURATION'] ?? null) } : {}),
  };
  const load = elsewhere && toLoad(elsewhere[1] ?? '', elsewhere[2]?.toLowerCase(), reading);
  return {
    sets: load ? sets.map((set) => ({ ...set, target: { ...load, ...set.target } })) : sets,
    isVague: groups.length > 0 && groups.every((group) => group.isVague),
    hasTime: sets.some(({ target }) => !('REPS' in target)),
    common,
    tempo,
    isEachSide,
    isPerSide: isPerSide ?? groups.some(({ isPerHand }) => isPerHand),
    asides,
    parts: text
      .split('|')
      .map((part) =>
        part
          .replace(/^[\s,;]*(?:then|and|of)\b|\s(?:at|with|for)\s*$/gi, '')
          .replaceAll(/^[\s\-:,;.@=x+&/]+(?=\s|$)|^[\s\-:,;.@=+&/]+|[\s\-:,;.@=+&/]+$/g, ''),
      )
      .filter(Boolean),
  };
}

/** In "(warm-up 60x5, 100x3)" both are warm-ups. */
function withKind(inside: string): string {
  const kind = /^(?:warm[\s-]?ups?|drop\s?sets?)\b/i.exec(inside)?.[0];
  return kind ? inside.replaceAll(/[,;]\s+(?=\d|bar\b)/g, `, ${kind} `) : inside;
}

const LONGEST_REST = 360;

const isPause = ({ isVague, sets: [set] }: SetGroup) => {
  const seconds = set?.target['DURATION'];
  return isVague === true && typeof seconds === 'number' && seconds <= LONGEST_REST;
};

/** "5/3/1" beside other sets. */
const isList = ({ sets }: SetGroup) => sets.length > 1 && sets.every(({ target }) => target['REPS']);

const toRest = (amount: number, unit: string | undefined) =>
  toSeconds(amount, unit?.toLowerCase() ?? (amount < 10 ? 'm' : 's'));

const toImportedSets = (sets: readonly WrittenSet[], common: Target): ImportedSet[] =>
  sets.map(({ target, type }, index) => ({
    setNumber: index + 1,
    ...(type && { setType: type }),
    setMeasurements: Object.entries({ ...target, ...common }).map(
      ([key, measurementValue]): ImportedMeasurement => {
        const [measurementCode = '', preferredUnit = null] = key.split(':');
        return { measurementCode, preferredUnit, measurementValue };
      },
    ),
  }));

/** No exercise has a longer name. */
const MOST_WORDS = 10;
const IN_SHORT = /\b(?:bike|ride|row|erg|swim|jog)$/i;

/** "Easy run" is a run. */
const endsWithExercise = (name: string, isExercise: IsExercise) =>
  IN_SHORT.test(name) ||
  name
    .split(' ')
    .slice(-MOST_WORDS)
    .some((_word, index, words) => isExercise(words.slice(index).join(' ')));

/** "Heavy bench press" is a bench press. */
function splitManner(name: string): [name: string, manner: string] {
  const [, manner = '', rest = name] =
    /^(heavy|light|easy|slow|paused|long(?=\s+(?:run|jog|walk|ride|swim|row)\b))\s+(.+)$/i.exec(name) ?? [];
  return [rest, manner];
}

/** "Squat (goblet)" names an exercise, "Squat (slow)" has a note. */
function withAside(name: string, asides: string[], isExercise: IsExercise): string {
  for (const [index, aside] of asides.entries()) {
    const full = [`${aside} ${name}`, `${name} ${aside}`].find(isExercise);
    if (!full || !aside) continue;
    asides.splice(index, 1);
    return full;
  }
  return name;
}

const EQUIPMENT =
  /^(?:db|bb|kb|dumbbells?|barbell|kettlebells?|cable|machine|smith|band|incline|flat|seated)$/i;

/** "Dumbbell or barbell row" are two rows. */
function splitChoice(name: string): string[] {
  const names = name.split(/\s+or\s+|\s*\/\s*/i).filter(Boolean);
  const shared = names.at(-1)?.split(' ').slice(1).join(' ');
  return names.map((one) => (EQUIPMENT.test(one) && shared ? `${one} ${shared}` : one));
}

import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';

/** One honest way to read what people leave open. Where the ways differ, the person who brings the plan decides. */
export interface Reading {
  /** Of "3-5 sets" or "4-6 weeks". */
  pick: (low: number, high: number) => number;
  /** "10x3" means three sets of ten. */
  swapsManySets: boolean;
  /** "A or B" is a choice at each workout. Otherwise B may stand in for A. */
  offersChoice: boolean;
  /** The unit of weights that stand without one. */
  weightUnit: 'KG' | 'LB';
}

/** Whether an exercise has this name. */
export type IsExercise = (name: string) => boolean;

type Values = Record<string, number | string | null>;

interface Work {
  /** What each set aims for. */
  targets: Values[];
  /** The sets that go on for as long as it works. */
  openSets?: 'all' | 'last';
  /** "40 minutes" alone may be anything, so only an exercise's name makes it one. */
  isVague?: boolean;
}

const UNIT = String.raw`(?:\s*(seconds?|secs?|s|minutes?|mins?|min|km|k|m|miles?|mi|reps?|"|')(?![a-z]))?`;
const AMOUNT = String.raw`(\d{1,4}(?:\s*(?:-|to)\s*\d{1,4})?\+?|amrap|max|failure)${UNIT}`;
const SETS = String.raw`(\d{1,2})(?:\s*(?:-|to)\s*(\d{1,2}))?`;

const LADDER = /(?:\b\d{1,2}x)?(?<!\d)(\d{1,2}(?:\s*\/\s*\d{1,2})+)\b(?:\s*reps?)?/;
const TIMES = new RegExp(String.raw`\b${SETS}\s*(?:x|sets?(?:\s*(?:of|x|to))?)\s*${AMOUNT}`);
const REPS_FIRST = /\b(\d{1,3}(?:-\d{1,3})?)\s*reps?\s*(?:x|for)\s*(\d{1,2})\s*sets?\b/;
const SETS_ALONE = new RegExp(String.raw`\b${SETS}\s*sets?\b`);
const ONCE = new RegExp(
  String.raw`\b(\d{1,4}(?:-\d{1,4})?)\s*(seconds?|secs?|s|minutes?|mins?|min|km|k|m|miles?|mi|reps?)\b`,
);
/** "135x8" and "60 kg x 8 x 3": nobody does so many sets, so the first number is the weight. */
const LOADED = new RegExp(
  String.raw`(?<![\dx.,/-])(?:(\d+(?:[.,]\d+)?)\s*(kgs?|lbs?)|(2[1-9]|[3-9]\d|[1-9]\d\d)(?:[.,]5)?|bw|body\s?weight)\s*x\s*(\d{1,2})(?:\s*x\s*(\d{1,2}))?(?![\d-]|\s*(?:s|sec|m|min)\b)`,
);
const COUNT_FIRST = /^(\d{1,3})(?=\s+(?!min|sec|km|mi)[a-z])/;

/** Reads "Bench press 3x8 @ 60 kg, rest 90s (slow)". Undefined for a line that asks for no exercise. */
export function readExerciseLine(
  written: string,
  reading: Reading,
  isExercise: IsExercise,
  rounds = 1,
): Omit<ImportedEntry, 'exerciseOrder'> | undefined {
  const line = createTaker(written);
  const rest =
    line.take(/\brest\s*:?\s*(\d+)(?:-\d+)?\s*(s|sec|seconds|m|min|minutes)?\b/) ??
    line.take(/\b(\d+)(?:-\d+)?\s*(s|sec|seconds|m|min|minutes)\s*rest\b/);
  const asides = line.takeAll(/\(([^)]*)\)/).map(([, text = '']) => text.replaceAll('|', ' ').trim());
  const inAside = asides.findIndex((text) => TIMES.test(text.toLowerCase()));
  if (inAside >= 0) line.append(asides.splice(inAside, 1)[0] ?? '');

  const tempo = line.take(/\b(?:tempo\s*:?\s*)(\d(?:-?[\dx]){3})\b/);
  const effort = line.take(/@?\s*\brpe\s*(\d+(?:\.5)?)(?:-\d+)?/);
  const reserve = line.take(/\b(\d)(?:-\d)?\s*rir\b/);
  const isEachSide = line.take(
    /\b(?:per|each|every|a)\s*(?:side|leg|arm)\b|\be\/s\b|\/\s*(?:side|leg|arm)\b/,
  );
  const isPerSide = line.take(/\b(?:per|each)\s*(?:hand|dumbbell)\b|\/\s*hand\b/);
  const loaded = line.takeAll(LOADED);
  const named = line.take(/(?:[@x]\s*)?\b(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds)\b/);
  const percents = line.takeAll(/@?\s*\b(\d{2,3})\s*%(?:\s*(?:of\s*)?(?:1rm|max|tm))?/);
  const work = loaded.length > 0 ? toLoadedWork(loaded) : readWork(line, reading, rounds);
  const bare = line.take(/@\s*(\d+(?:[.,]\d+)?)\b/) ?? line.take(/\|\s*x\s*(\d{2,3})\b/); // "3x5x100"

  const [first = '', ...later] = line.parts();
  const [words = '', ...behind] = first.split(/\s*[,;](?!\d)\s*|\s+-\s+|:\s+/);
  const names = splitChoice(withAside(words.replace(/[\s\d]+$/, '').trim(), asides, isExercise));
  const [name = ''] = names;
  if (!/[a-z]{2}/i.test(name)) return undefined;
  if (!work && !isExercise(name)) return undefined;
  if (work?.isVague && !endsWithExercise(name, isExercise)) return undefined;

  const bareValue = bare ? toNumber(bare[1]) : null;
  const isEffort = bareValue !== null && bareValue <= 10;
  const weight = named ? toNumber(named[1]) : isEffort ? null : bareValue;
  const unit = named?.[2] ?? loaded.find(([, , one]) => one)?.[2];
  const weightUnit = unit ? (/^[lp]/i.test(unit) ? 'LB' : 'KG') : reading.weightUnit;
  const rpe = effort ? toNumber(effort[1]) : reserve ? 10 - Number(reserve[1]) : isEffort ? bareValue : null;
  const common: Values = {
    ...(rpe !== null && { RPE: rpe }),
    ...(rest && { REST: toSeconds(Number(rest[1]), rest[2] ?? (Number(rest[1]) < 10 ? 'm' : 's')) }),
  };
  const targets = work?.targets ?? [{}];
  const sets = targets.map((target, index): ImportedSet => ({
    setNumber: index + 1,
    ...((work?.openSets === 'all' || (work?.openSets && index === targets.length - 1)) && {
      setType: 'failure',
    }),
    setMeasurements: toMeasurements(
      { ...(weight !== null && { WEIGHT: weight }), ...target, ...common },
      weightUnit,
    ),
  }));
  const notes = [
    ...asides,
    ...percents.map(([, share]) => `${share} %`),
    isEachSide && 'Each side',
    ...behind,
    ...later,
  ]
    .map((text) => (text || '').trim())
    .filter((text) => /\p{L}{2}|%/u.test(text));
  const offersChoice = names.length > 1 && reading.offersChoice;
  return {
    exerciseCode: null,
    exerciseName: offersChoice ? names.join(' or ') : name,
    isWeightPerSide: isPerSide ? true : null,
    exerciseNotes: notes.join('. ') || null,
    exerciseTempo: tempo?.[1] ?? null,
    alternateExerciseNames: offersChoice || names.length === 1 ? null : names.slice(1),
    choiceOptions: offersChoice ? names.map((option) => ({ name: option, code: null })) : null,
    measurementTemplate: (sets[0]?.setMeasurements ?? []).map((one) => ({ ...one, measurementValue: null })),
    exerciseData: sets,
  };
}

/** "Easy run" is a run. */
const endsWithExercise = (name: string, isExercise: IsExercise) =>
  name.split(' ').some((_word, index, words) => isExercise(words.slice(index).join(' ')));

const toLoadedWork = (loaded: readonly RegExpExecArray[]): Work => ({
  targets: loaded.flatMap(([, withUnit, _unit, alone, reps, sets]) => {
    const load = withUnit ?? alone;
    return repeat({ ...(load && { WEIGHT: toNumber(load) }), REPS: Number(reps) }, Number(sets ?? 1));
  }),
});

type Taker = ReturnType<typeof createTaker>;

/** Takes what it knows out of a line, and remembers where that stood: names stand before it, notes behind it. */
function createTaker(written: string) {
  let text = written;
  const cut = (match: RegExpExecArray) => {
    text = `${text.slice(0, match.index)} | ${text.slice(match.index + match[0].length)}`;
    return match;
  };
  const take = (pattern: RegExp): RegExpExecArray | undefined => {
    const match = new RegExp(pattern.source, 'i').exec(text);
    return match ? cut(match) : undefined;
  };
  return {
    take,
    takeAll: (pattern: RegExp) => {
      const found: RegExpExecArray[] = [];
      for (let match = take(pattern); match; match = take(pattern)) found.push(match);
      return found;
    },
    append: (more: string) => {
      text += ` ${more}`;
    },
    parts: () =>
      text
        .split('|')
        .map((part) => part.replaceAll(/^[\s\-:,;.@=x]+(?=\s|$)|^[\s\-:,;.@=]+|[\s\-:,;.@=]+$/g, ''))
        .filter(Boolean),
  };
}

function readWork(line: Taker, reading: Reading, rounds: number): Work | undefined {
  const ladder = line.take(LADDER);
  if (ladder) return { targets: (ladder[1] ?? '').split('/').map((reps) => ({ REPS: Number(reps) })) };
  const swapped = line.take(REPS_FIRST);
  if (swapped) return { targets: repeat({ REPS: toRange(swapped[1]) }, Number(swapped[2])) };
  const times = line.take(TIMES);
  if (times) {
    const [, low, high, amount = '', unit] = times;
    const sets = reading.pick(Number(low), Number(high ?? low));
    const hasManySets = reading.swapsManySets && !unit && !high && sets >= 10 && Number(amount) <= 5;
    return hasManySets ? { targets: repeat({ REPS: sets }, Number(amount)) } : toWork(amount, unit, sets);
  }
  const alone = line.take(SETS_ALONE);
  if (alone)
    return { targets: repeat({ REPS: null }, reading.pick(Number(alone[1]), Number(alone[2] ?? alone[1]))) };
  const counted = rounds > 1 ? line.take(COUNT_FIRST) : undefined;
  if (counted) return toWork(counted[1] ?? '', undefined, rounds);
  const once = line.take(ONCE);
  return once && { ...toWork(once[1] ?? '', once[2], rounds), isVague: !/^reps?$/i.test(once[2] ?? '') };
}

const repeat = (target: Values, sets: number): Values[] =>
  Array.from({ length: Math.max(1, sets) }, () => target);

function toWork(amount: string, unit: string | undefined, sets: number): Work {
  const hasNoAim = /^\D/.test(amount);
  const openSets = hasNoAim ? 'all' : amount.endsWith('+') ? 'last' : undefined;
  const reps = toRange(amount.replace('+', ''));
  const target = unit && !hasNoAim ? toTarget(reps, unit) : { REPS: hasNoAim ? null : reps };
  return { targets: repeat(target, sets), ...(openSets && { openSets }) };
}

/** From here on "m" means metres. */
const LEAST_METRES = 50;

function toTarget(amount: number | string, unit: string): Values {
  const number = Number.parseInt(String(amount), 10);
  if (/^reps?$/i.test(unit)) return { REPS: amount };
  if (/^k/i.test(unit)) return { DISTANCE: number };
  if (/^mi(?:les?)?$/i.test(unit)) return { 'DISTANCE:MI': number };
  if (/^m$/i.test(unit) && number >= LEAST_METRES) return { 'DISTANCE:M': number };
  return { DURATION: toSeconds(number, unit) };
}

const toSeconds = (amount: number, unit: string) => (/^(?:m|')/i.test(unit) ? amount * 60 : amount);
const toNumber = (text: string | undefined) => Number((text ?? '').replace(',', '.'));

/** "8 to 12" as "8-12", and a single number as one. */
function toRange(text: string | undefined): number | string {
  const [low = '', high] = (text ?? '').split(/\s*(?:-|to)\s*/);
  return high ? `${low}-${high}` : Number(low);
}

const toMeasurements = (values: Values, weightUnit: string): ImportedMeasurement[] =>
  Object.entries(values).map(([key, measurementValue]) => {
    const [measurementCode = '', unit] = key.split(':');
    const preferredUnit = unit ?? (measurementCode === 'WEIGHT' ? weightUnit : null);
    return { measurementCode, preferredUnit, measurementValue };
  });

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

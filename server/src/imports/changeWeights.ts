/*
 * Reads English and Spanish phrases about progression and applies them to the sets of imported
 * exercises. One group of readers turns a phrase into a WeightChange or into steps with a rhythm
 * and names; withChangedWeights then applies a change to copies of the sets, choosing by
 * measurement between changeWeight and changeAim. Sets written as a share below the top set take a
 * path of their own through withTopSetShares. The patterns are matched against free text, so the
 * order of alternatives and of replacements decides what is understood.
 */
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { NUMBER, toCount } from './numbersInWords.ts';
import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';

/** What "same, +5 kg" or "deload, 60 %" makes of the week before. */
export interface WeightChange {
  /** A lighter week on purpose. */
  isDeload: boolean;
  /** With half the sets. */
  isHalved?: boolean;
  /** With so many sets. */
  sets?: number;
  /** With so many repetitions. */
  reps?: number | string;
  /** With so many sets more. */
  moreSets?: number;
  /**
   * The amount is negative for less. With isAdded it is a difference; without it, a percentage is
   * the new level itself: "60 %" makes 60 kg of 100 kg, while "+5 %" makes 105 kg before rounding.
   */
  by?: { amount: number; unit: StepUnit; isAdded: boolean };
}

/** What each unit counts, and how much of the smallest one it is. */
const MEASURES = {
  KG: ['WEIGHT', 1],
  LB: ['WEIGHT', 1],
  '%': ['WEIGHT', 1],
  M: ['DISTANCE', 1],
  KM: ['DISTANCE', 1000],
  MI: ['DISTANCE', 1609.34],
  S: ['DURATION', 1],
  MIN: ['DURATION', 60],
  REPS: ['REPS', 1],
  RPE: ['RPE', 1],
} as const;
export type StepUnit = keyof typeof MEASURES;

/** Whether an exercise has what grows in this unit. */
export const isMeasuredIn = ({ exerciseData }: Pick<ImportedEntry, 'exerciseData'>, unit: StepUnit) =>
  exerciseData?.some(({ setMeasurements }) =>
    setMeasurements?.some(
      ({ measurementCode, measurementValue }) =>
        measurementCode === MEASURES[unit][0] && !String(measurementValue ?? '-').startsWith('-'),
    ),
  ) ?? false;

const DELOAD =
  /\b(?:de-?load|unload|light(?:er)? week|recovery week|(?:semana de )?descarga|semana ligera)\b/i;
const HALVED =
  /\bhalf\s+(?:of\s+)?(?:the\s+|your\s+)?(?:sets|volume|distance|everything)|\b(?:only|just|s[oó]lo)\s+(?:half|la\s+mitad)\b|\b(?:sets|volume)\s+(?:in|by)\s+half|\bmitad\s+de(?:l)?\s+(?:las\s+)?(?:series|volumen)/i;
/**
 * "3 sets" counts, but "3 sets of 8" does not, as that describes a whole scheme and not a number
 * of sets for everything.
 */
const SETS_EACH = /\b(\d)\s*(?:sets?|series)\b(?!\s*(?:of|de|x)\s*\d)/i;
const MORE_SETS = /(?:\+|\b(?:add|plus|a[nñ]ade|suma))\s*(\d)\s*(?:(?:more|extra)\s+)?(?:sets?|series?)\b/i;
/** "Drop one set from everything" */
const FEWER_SETS =
  /\b(?:drop|remove|minus|quita|menos)\s+(\d|one|an?|two|una?|dos)\s+(?:sets?|series?)\b|\b(\d|one|two|una?|dos)\s+(?:sets?|series?)\s+(?:less|fewer|menos)\b/i;
/** "Same but 3x3 @ 85%" */
const SCHEME = /\b(\d{1,2})\s*x\s*(\d{1,2}(?:-\d{1,2})?)(?![\d.,]*\s*(?:kgs?|lbs?))/i;
/**
 * Takes the first amount in the text. A direction may stand on either side, as in "minus 5 kg" and
 * "5 kg less", so both groups must be looked at. It has no g flag, so test and exec keep no
 * position between calls.
 */
const AMOUNT =
  /([+-]|\b(?:add|plus|minus|less|more)\b)?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)(?:\s*(more|less|heavier|lighter))?/i;

/**
 * Each pattern looks at the whole text by itself, so one phrase can set several fields. Fields
 * that are not said are absent and not zero, because withChangedWeights falls back with ?? from
 * sets to the other ways of counting.
 */
export function readWeightChange(text: string): WeightChange {
  const [, before = '', number = '', unit = '', after = ''] = AMOUNT.exec(text) ?? [];
  const isDeload = DELOAD.test(text);
  const [, fewer, less] = FEWER_SETS.exec(text) ?? [];
  // Added sets minus dropped ones, so the result is negative for "drop 2 sets".
  const moreSets = Number(MORE_SETS.exec(text)?.[1] ?? 0) - toCount(fewer ?? less);
  const [, schemeSets, reps = ''] = SCHEME.exec(text) ?? [];
  // "Add 1 set" also fits SETS_EACH. Without this check it would mean one set in all instead of
  // one more.
  const sets = moreSets ? 0 : Number(schemeSets ?? SETS_EACH.exec(text)?.[1] ?? 0);
  const kind = {
    isDeload,
    isHalved: HALVED.test(text),
    ...(sets && { sets }),
    ...(reps && { reps: /^\d+$/.test(reps) ? Number(reps) : reps }),
    ...(moreSets && { moreSets }),
  };
  if (!number) return kind;
  const amount = Number(number.replace(',', '.'));
  const isLess = /-|minus|less|lighter/i.test(before + after);
  // A bare percentage is a level to train at, whereas kilos or pounds are taken as a difference
  // even without a sign.
  const isAdded = unit !== '%' || Boolean(before || after);
  return {
    ...kind,
    by: {
      amount: isLess ? -amount : amount,
      unit: toUnit(unit),
      isAdded,
    },
  };
}

/** Of "+5 kg (deadlift +10 kg)" what is said of single exercises, and of all others. */
export function partWeightChange(text: string): { others: string; named: { name: string; said: string }[] } {
  // A piece is named only if it has an amount and letters are left once the amount and the filler
  // words are gone. "+5 kg (deadlift +10 kg)" gives "deadlift" with "deadlift +10 kg", and leaves
  // "+5 kg ()" for the others.
  const named = text.split(/[,;()]|\b(?:but|pero)\b/i).flatMap((said) => {
    const name = said.replace(AMOUNT, '').replaceAll(NO_NAME, ' ').trim();
    return AMOUNT.test(said) && name ? { name, said } : [];
  });
  return { others: named.reduce((left, { said }) => left.replace(said, ''), text), named };
}

/**
 * Uses \p{L} around the words because \b does not treat accented letters as part of a word. "Peso"
 * goes, but stays in "peso muerto", which is a lift.
 */
const NO_NAME =
  /(?<!\p{L})(?:same|as|like|igual|lo|mismo|que|but|pero|with|con|at|al?|to|on|for|the|la|el|las|los|en|para|de|weights?|pesos?(?!\s+muerto)|all|every|each|everything|todos?|todo|raise|heavier|week|semana|\d+|[^\p{L}\s])(?!\p{L})/giu;

const NUMBER_AND_WEIGHT = String.raw`(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)`;
/**
 * The closing lookahead keeps "5 more" from being read as 5 m. It contains \p{L}, so a pattern
 * built from this text needs the u flag. It has no capturing groups, because the callers count
 * groups by position.
 */
const STEP_UNIT = String.raw`(?:rpe(?:\s+points?)?|kgs?|kilos?|lbs?|pounds?|%|km|kilomet(?:re|er)s?|kil[oó]metros?|mi(?:les?)?|millas?|met(?:re|er|ro)s?|min(?:ute|uto)?s?|m|sec(?:ond)?s?|seg(?:undo)?s?|s|rep(?:etition)?s?|repetici[oó]n(?:es)?)(?![\p{L}\d])`;
const NUMBER_AND_UNIT = String.raw`(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})`;
/** "+2.5 kg each week" and "add 5 lb every session", which is no weight to begin with. */
export const STEP_EACH_TIME = new RegExp(
  String.raw`(?:(?:\+|\b(?:add|increase(?:\s+by)?|up|sube|suma|a[nñ]ade)\b)\s*${NUMBER_AND_UNIT}?|\b${NUMBER_AND_WEIGHT})\s*(?:(?:more\s*)?(?:each|per|every|a|/|cada|por)\s*(?:(2|3|two|three|other|second|dos|tres)\s+)?(weeks?|wk|session|workout|time|semanas?|sesi[oó]n|entreno)|(weekly))\b`,
  'iu',
);

/** What the exercise's notes add to its weights from week to week, or each time that it is done. */
export function readStep(
  notes: string,
  weightUnit: 'KG' | 'LB',
): { isWeekly: boolean; weeks: number; by: NonNullable<WeightChange['by']> } | undefined {
  // The order follows the groups of STEP_EACH_TIME: number and unit after a sign or verb, number
  // and unit without one, then the rhythm. After a sign the unit may be missing, and weightUnit
  // fills in: "+5 each week" is 5 of that unit.
  const [, signed, signedUnit, plain, plainUnit, count, each, weekly] = STEP_EACH_TIME.exec(notes) ?? [];
  // With no match, or with no number in it, this is 0 and there is no step.
  const amount = Number((signed ?? plain ?? '').replace(',', '.'));
  if (!amount) return undefined;
  const unit = signedUnit ?? plainUnit;
  return {
    isWeekly: Boolean(weekly ?? /^(?:w(?:ee)?k|semana)/i.test(each ?? '')),
    weeks: toWeeks(count),
    by: { amount, unit: unit ? toUnit(unit) : weightUnit, isAdded: true },
  };
}

/** "Every other week" is every second one. */
const toWeeks = (written = '') => (/^(?:other|second)$/i.test(written) ? 2 : toCount(written) || 1);

/**
 * Spliced into both OPENING and EACH, so a rhythm added here is understood at the start of a line
 * and behind an amount alike.
 */
const EACH_TIME = String.raw`(?:(?:each|every|cada)\s+(?:2|3|two|three|other|second|dos|tres)\s+(?:weeks?|semanas?)|(?:each|every|per|a|cada|por)\s+(?:week|semana|workout|session|time|sesi[oó]n|entreno|entrenamiento)|weekly|semanalmente|(?:from\s+)?week\s+(?:to|by|on)\s+week|semana\s+a\s+semana)`;
/** Who adds weight "if you can" is meant to. */
const CONDITION =
  /[\s,(]*\b(?:but\s+only\s+|only\s+|pero\s+s[oó]lo\s+|s[oó]lo\s+)?(?:if|when(?:ever)?|once|as\s+long\s+as|provided|si|cuando|siempre\s+que|(?<=\btime\s)(?:that\s+)?you)\s[^.]*(?=\.|$)/iu;
/** What people call the big lifts. */
export const MAIN_NAMES = ['squat', 'bench press', 'deadlift', 'overhead press'];
/** What moves several joints is more than these. */
export const COMPOUNDS =
  /squat|deadlift|\brdl|bench|press|\brows?$|pull-?\s?up|chin-?\s?up|pulldown|lunge|\bdips?$|clean|snatch|jerk|thrust/i;
export const MAIN_LIFTS =
  /^(?:(?:all|the|your|todos|los)\s+)*(?:main|big|heavy|compounds?|b[aá]sicos|principales)\b|(?:b[aá]sicos|principales|grandes|pesados|compuestos)$/i;

/**
 * One amount with its rhythm and its exercises. A line with two amounts gives two of them.
 */
export interface StepOfMany {
  /**
   * Put together from the amount and the unit, such as "+5 lb", whatever verb the text used.
   */
  written: string;
  /** It comes each time that an exercise is done, and not once a week. */
  isEachTime?: boolean;
  /** It comes once in so many weeks. */
  weeks?: number;
  /** The exercises that it is for. Without them it is for all. */
  names?: readonly string[];
}

/** "Run it for 4 weeks and add", "Each week go up" */
const OPENING = new RegExp(
  String.raw`^(.*?(?:\b(?:and|y)|[,.;:])\s+)??(?:${EACH_TIME}[\s,:]+)?(?:(?:please|try\s+to|you|we|then|simply|just|luego|intenta)\s+)*(?:(?:add|increase|raise|go\s+up|put|progress|sube|subir|subimos|suma|sumar|a[nñ]ade|a[nñ]adir|aumenta|aumentar|incrementa|incrementar)(?!\p{L})|\+(?=\s*\d))`,
  'iu',
);
/**
 * How long a plan runs is cut out before amounts and names are looked for, so that neither its
 * numbers nor its words end up in them. "Every 2 weeks" is spared by the lookbehind, as it is a
 * rhythm.
 */
const LASTING = new RegExp(
  String.raw`[\s,.]*(?:(?:for|over|during|durante|por)\s+(?:the\s+next\s+|las\s+pr[oó]ximas\s+)?)?(?<!\b(?:every|each|cada)\s+)\b(?:${NUMBER})\s+(?:weeks|semanas)\b|\s+(?:in|during|en)\s+(?:las\s+)?(?:weeks?|semanas?)\s+\d[\d\s,&y-]*(?:and\s+\d+)?|[\s,]+(?:until|till|hasta)\s.*$`,
  'giu',
);
/**
 * Of a range such as "5-10 lb" the first number is captured, so the smaller step counts there.
 */
const STEPS = new RegExp(
  String.raw`(\d+(?:[.,]\d+)?)(?:\s*(?:-|to|or|a|o)\s*\d+(?:[.,]\d+)?)?\s*(${STEP_UNIT})`,
  'giu',
);
/** "+5 kg/week" */
const PER_WEEK = /\s*\/\s*(week|wk|session|workout|semana|sesi[oó]n|entreno)\b/gi;
const ASIDE = new RegExp(
  String.raw`\s*\(\s*(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})?\s*(?:for|on|en|para)\s+(?:the\s+|el\s+|la\s+)?([^()\d]+)\)`,
  'iu',
);
/** "RPE goes up by 0.5" and "squat and bench go up 2.5 kg" */
const RISES = String.raw`\s+(?:should\s+|will\s+)?(?:go(?:es)?\s+up|increases?|rises?|suben?|aumentan?)\s+(?:by\s+|un\s+|en\s+)?`;
const RPE_FIRST = new RegExp(String.raw`^(?:the\s+|el\s+)?rpe${RISES}(\d(?:[.,]\d)?)\s+`, 'iu');
/**
 * The lookahead at the start keeps "Each week go up 5 kg" from making an exercise of "Each week".
 */
const NAMES_FIRST = new RegExp(
  String.raw`^(?!(?:each|every|cada)\s)(\p{L}[^\d.]{2,40}?)${RISES}(?=\d)`,
  'iu',
);

/** "Weights by", "to all lifts" and "on the bar" name no exercise. */
const NO_LIFT =
  /(?<![\p{L}\d])(?:by|to|on|for|in|of|with|un|en|a|al|de|con|para|the|your|el|la|las|los|tus?|and|y|more|m[aá]s|extra|another|otros?|weights?|loads?|pesos?(?!\s+muerto)|cargas?|bar|barra|all|each|every|both|everything|else|others?|rest|todos?|todas?|cada|dem[aá]s|resto|lifts?|exercises?|movements?|ejercicios?)(?![\p{L}\d])/giu;
/**
 * In words. A longer "name" is taken for part of a sentence.
 */
const LONGEST_NAME = 4;

/** "Go up 5 lb a week on bench and squat, 10 lb on deadlift" */
export function readStepsOfMany(written: string): StepOfMany[] {
  // "Add 5 lb each time (10 for deadlifts)"
  const [aside = '', more, ofUnit, named] = ASIDE.exec(written) ?? [];
  // An amount in brackets without a unit borrows the first unit of the line. The copy without the
  // g flag matters: exec on STEPS itself would move its lastIndex, and matchAll below starts from
  // there.
  const unit = ofUnit ?? new RegExp(STEPS.source, 'iu').exec(written)?.[2] ?? '';
  // Brings the different ways of writing to one form, a verb followed by amounts, and gives up
  // with an empty line if no rhythm is named. "/week" must become "per week" first, as EACH does
  // not know the slash. "Add 5 lb each time (10 for deadlifts)" ends as "Add 5 lb each time, 10 lb
  // on deadlifts".
  const line = EACH.test(written.replace(PER_WEEK, ' per $1'))
    ? written
        .replaceAll(PER_WEEK, ' per $1')
        .replace(/^progress\p{L}*\s*:\s*|^progresi[oó]n\s*:\s*/iu, '')
        .replace(/^(?=[^\d+]{3,60}\+\s*\d)(.*)$/, (all) => `increase ${all.replaceAll('+', ' by ')}`)
        .replace(aside, '')
        .replace(RPE_FIRST, 'add $1 rpe ')
        .replace(NAMES_FIRST, 'increase $1 by ')
        .replace(CONDITION, '')
        .replace(/[\s.]*$/, aside && `, ${more} ${unit} on ${named}`)
    : '';
  const [opening, lead = ''] = (EACH.test(line) && OPENING.exec(line)) || [];
  // "60 min easy, add 5 min each week" is said of what stands before it.
  const isOfOne =
    /\d(?![\d\s]*(?:weeks?|semanas?|months?|meses|times|veces|days?|d[ií]as|x\s*(?:a|per|\/)))/i.test(lead);
  // "3x5" or "3 sets" shows that the line prescribes sets, which is no step for many exercises.
  if (opening === undefined || isOfOne || /\dx\d|\d\s*(?:sets?|series)\b/i.test(line)) return [];
  const said = line.slice(opening.length).replace(LASTING, '');
  const amounts = [...said.matchAll(STEPS)];
  // The text around the amounts, one piece more than there are amounts: piece i stands before
  // amount i and piece i + 1 behind it. In the example with deadlifts the last piece is " on
  // deadlifts", which names the second step, while the first has no names and is for all.
  const between = [0, ...amounts.map(({ index, 0: all }) => index + all.length)].map((start, index) =>
    said.slice(start, amounts[index]?.index),
  );
  // "The squat by 5 kg" has its name before the amount.
  const isBefore = toNames(between[0] ?? '').length > 0;
  const steps = amounts.map(([, amount = '', unit = ''], index): StepOfMany => {
    const behind = between[index + 1] ?? '';
    const names = toNames((isBefore ? between[index] : behind) ?? '');
    // "On squat, add 5 kg each week" has its name before the verb. That is used only for a single
    // amount, since with several it would be unclear which one it belongs to.
    const own =
      names.length === 0 && amounts.length === 1
        ? toNames(/^(?:for|on|en|para)\s+\D+$/i.exec(lead)?.[0] ?? '')
        : names;
    // A rhythm right behind the amount goes before the one found first in the line, so two steps
    // can have different rhythms.
    const [each = ''] = EACH.exec(behind) ?? EACH.exec(line) ?? [];
    const weeks = toWeeks(/\s(\S+)\s+(?:weeks?|semanas?)$/i.exec(each)?.[1]);
    return {
      written: `+${amount} ${unit}`,
      isEachTime: !/week|seman/i.test(each),
      ...(weeks > 1 && { weeks }),
      ...(own.length > 0 && { names: own }),
    };
  });
  // One name that is too long discards all steps, because the line was then probably not
  // understood.
  return steps.every(({ names = [] }) => names.every((name) => name.split(' ').length <= LONGEST_NAME))
    ? steps
    : [];
}

/**
 * A piece counts as a name if two letters in a row remain without the words of NO_LIFT. Those
 * words are removed for the test only; from the name itself just leading and trailing ones are
 * cut.
 */
const toNames = (written: string): string[] =>
  written
    .replace(EACH, '')
    .split(BETWEEN_NAMES)
    .filter((name) => /\p{L}{2}/u.test(name.replaceAll(NO_LIFT, '')))
    .map((name) =>
      name
        .trim()
        .replaceAll(
          /^(?:(?:by|to|on|for|en|a|al|para|the|your|el|la|los|las)\s+)+|\s+(?:by|un|en)\s*$|[^\p{L}\s'’-]/giu,
          '',
        )
        .trim(),
    );

const BETWEEN_NAMES = /\s*(?:,|&|\/|\band\b|\by\b)\s*/i;
const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');

/**
 * The first match wins, so longer beginnings come first: "min" before "mi" before "m", and "rpe"
 * before "r". "Kilos" must end there to be KG, which leaves "kilometres" to KM.
 */
const UNITS: readonly (readonly [RegExp, StepUnit])[] = [
  [/^%/, '%'],
  [/^(?:lb|pound)/i, 'LB'],
  [/^(?:kg|kilos?$)/i, 'KG'],
  [/^(?:km|kil)/i, 'KM'],
  [/^min/i, 'MIN'],
  [/^mi/i, 'MI'],
  [/^m/i, 'M'],
  [/^s/i, 'S'],
  [/^rpe/i, 'RPE'],
  [/^r/i, 'REPS'],
];
const toUnit = (written: string): StepUnit => UNITS.find(([unit]) => unit.test(written))?.[1] ?? 'KG';

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights<Entry extends Pick<ImportedEntry, 'exerciseData' | 'trainingMaxKg'>>(
  entry: Entry,
  change: WeightChange,
): Entry {
  const all = entry.exerciseData ?? [];
  // A told number of sets wins over half, and half over more or fewer. Half of 5 sets is 3, and
  // taking sets away leaves at least one.
  const count =
    change.sets ??
    (change.isHalved ? Math.ceil(all.length / 2) : Math.max(1, all.length + (change.moreSets ?? 0)));
  // Sets beyond the known ones repeat the last one. slice gives an array, which flat() below
  // unpacks. An exercise without sets stays without them, whatever the count says.
  const kept = Array.from(
    { length: all.length > 0 ? count : 0 },
    (_none, index) => all[index] ?? all.slice(-1),
  );
  // Half of a single set would still be one set, so a single run or hold gets half its distance or
  // duration instead.
  const isHalfAsFar = change.isHalved && all.length === 1;
  const sets = kept.flat().map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      // The first case that fits ends the work on a measurement, so told repetitions replace the
      // old ones and are not stepped as well.
      if (change.reps && one.measurementCode === 'REPS') return { ...one, measurementValue: change.reps };
      if (isHalfAsFar && one.measurementCode?.startsWith('D') && typeof one.measurementValue === 'number')
        return { ...one, measurementValue: one.measurementValue / 2 };
      // A step touches only what its unit measures: "+5 min" changes durations and leaves weights
      // alone.
      if (!change.by || one.measurementCode !== MEASURES[change.by.unit][0]) return one;
      return isWeight(one)
        ? changeWeight(one, toShare(change.by, one, entry.trainingMaxKg))
        : changeAim(one, change.by);
    }),
  }));
  return {
    ...entry,
    exerciseData: sets,
  };
}

/** 5 kg more are 5 % more of a training maximum of 100 kg. */
function toShare(
  by: NonNullable<WeightChange['by']>,
  { measurementValue: value }: ImportedMeasurement,
  trainingMaxKg: number | null | undefined,
): NonNullable<WeightChange['by']> {
  // Only a weight written as a percentage is converted, and only with a known maximum. 10 lb are
  // 4.536 kg, which is 4.5 % of 100 kg. Otherwise the step passes unchanged, and changeWeight
  // leaves a percentage as it is.
  if (by.unit === '%' || !trainingMaxKg || !String(value).endsWith('%')) return by;
  const kg = by.unit === 'LB' ? by.amount * KG_PER_LB : by.amount;
  return { amount: roundTo((kg / trainingMaxKg) * 100, 1), unit: '%', isAdded: true };
}

/** Of a set at "-10%", which is less than the heaviest one. */
const readLess = (set: ImportedSet): number => {
  // "-10%" gives 10, and an ordinary weight gives 0, so the result also serves as a yes or no.
  const value = set.setMeasurements?.find(isWeight)?.measurementValue;
  return typeof value === 'string' && value.startsWith('-') ? -Number.parseFloat(value) : 0;
};

const isWeight = ({ measurementCode }: ImportedMeasurement) => measurementCode === 'WEIGHT';

/** Works out sets that are written as a share below the top set. Where that has no weight, the notes say so in words. */
export function withTopSetShares<Entry extends Pick<ImportedEntry, 'exerciseData' | 'exerciseNotes'>>(
  entry: Entry,
  isSpanish: boolean,
): Entry {
  const sets = entry.exerciseData ?? [];
  if (!sets.some(readLess)) return entry;
  // Warm-ups and the shares themselves cannot be the top set.
  const tops = sets
    .filter((set) => !readLess(set) && set.setType !== 'warmup')
    .flatMap((set) => set.setMeasurements?.filter(isWeight) ?? []);
  const top = tops.toSorted(
    (a, b) => Number.parseFloat(String(b.measurementValue)) - Number.parseFloat(String(a.measurementValue)),
  )[0];
  // A set, because equal sets produce the same sentence and it should appear once.
  const notes = new Set<string>();
  const exerciseData = sets.map((set) => {
    const less = readLess(set);
    if (!less) return set;
    const others = (set.setMeasurements ?? []).filter((one) => !isWeight(one));
    if (top) return { ...set, setMeasurements: [lowerWeight(top, less), ...others] };
    const reps = others.find(({ measurementCode }) => measurementCode === 'REPS')?.measurementValue;
    // Three sets of 5 at "-10%" without a top weight become "3x5: 10% below the top set". Their
    // weight is removed, as it cannot be worked out.
    const count = sets.filter((one) => readLess(one) === less).length;
    notes.add(
      `${count}x${reps ?? ''}: ${less}% ${isSpanish ? 'menos que la serie más pesada' : 'below the top set'}`,
    );
    return { ...set, setMeasurements: others };
  });
  const exerciseNotes = [...notes, entry.exerciseNotes].filter(Boolean).join('. ') || null;
  return { ...entry, exerciseData, exerciseNotes };
}

/**
 * A top set in per cent is multiplied and not lowered by points: 10 % below "80%" is "72%", not
 * "70%". changeWeight would subtract points, so it gets only the other values.
 */
function lowerWeight(top: ImportedMeasurement, less: number): ImportedMeasurement {
  const { measurementValue: value } = top;
  if (typeof value === 'string') {
    return { ...top, measurementValue: `${roundTo(Number.parseFloat(value) * (1 - less / 100), 1)}%` };
  }
  return changeWeight(top, { amount: -less, unit: '%', isAdded: true });
}

const MOST_RPE = 10;

/** Further, longer or more often: "8-10" becomes "9-11". */
function changeAim(
  aim: ImportedMeasurement,
  { amount, unit }: NonNullable<WeightChange['by']>,
): ImportedMeasurement {
  const { measurementCode, measurementValue: value, preferredUnit } = aim;
  // A distance is kept in its preferred unit, and in kilometres if that is neither M nor MI. So
  // 500 m more on 5 km is 500 / 1000 = 0.5, which makes 5.5.
  const own =
    measurementCode === 'DISTANCE'
      ? MEASURES[preferredUnit === 'M' || preferredUnit === 'MI' ? preferredUnit : 'KM'][1]
      : 1;
  const added = (amount * MEASURES[unit][1]) / own;
  // Keeps a number from growing past the end of the RPE scale; other aims have no upper limit.
  const most = measurementCode === 'RPE' ? MOST_RPE : Infinity;
  if (typeof value === 'number')
    return { ...aim, measurementValue: Math.min(most, Math.max(0, roundTo(value + added, 2))) };
  if (typeof value !== 'string') return aim;
  return { ...aim, measurementValue: value.replaceAll(/\d+/g, (count) => String(Number(count) + added)) };
}

const KG_PER_LB = 0.4536;
/** What the smallest pair of usual plates makes. */
const STEP = { KG: 2.5, LB: 5 };

function changeWeight(
  weight: ImportedMeasurement,
  { amount, unit, isAdded }: NonNullable<WeightChange['by']>,
): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = weight;
  // Must come before the next check, since "-10%" ends in "%" too. Such a share follows its top
  // set and needs no change of its own.
  if (typeof value === 'string' && value.startsWith('-')) return weight;
  if (typeof value === 'string' && value.endsWith('%')) {
    // Kilos cannot be added to a percentage here; toShare has already converted them where a
    // maximum was known.
    if (unit !== '%') return weight;
    return { ...weight, measurementValue: `${isAdded ? Number.parseFloat(value) + amount : amount}%` };
  }
  if (typeof value !== 'number') return weight;
  const own = preferredUnit === 'LB' ? 'LB' : 'KG';
  if (unit === '%') {
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    // Rounds to a weight that plates can make: 82.5 kg less 10 % is 74.25, which becomes 75. A
    // step in kilos or pounds below is not rounded to plates.
    return { ...weight, measurementValue: Math.round((value * share) / STEP[own]) * STEP[own] };
  }
  // Converts the step into the unit of the weight, so 5 kg more on 100 lb makes 111.02 lb.
  const added = unit === own ? amount : own === 'KG' ? amount * KG_PER_LB : amount / KG_PER_LB;
  return { ...weight, measurementValue: Math.max(0, roundTo(value + added, 2)) };
}

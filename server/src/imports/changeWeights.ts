import { roundTo } from '@corvanta/shared/src/units/numberText';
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
  /** With so many sets more. */
  moreSets?: number;
  by?: { amount: number; unit: 'KG' | 'LB' | '%'; isAdded: boolean };
}

const DELOAD =
  /\b(?:de-?load|unload|light(?:er)? week|recovery week|(?:semana de )?descarga|semana ligera)\b/i;
const HALVED =
  /\bhalf\s+(?:of\s+)?(?:the\s+|your\s+)?(?:sets|volume)|\b(?:sets|volume)\s+(?:in|by)\s+half|\bmitad\s+de(?:l)?\s+(?:las\s+)?(?:series|volumen)/i;
const SETS_EACH = /\b(\d)\s*(?:sets?|series)\b(?!\s*(?:of|de|x)\s*\d)/i;
const MORE_SETS = /(?:\+|\b(?:add|plus|a[nñ]ade|suma))\s*(\d)\s*(?:(?:more|extra)\s+)?(?:sets?|series?)\b/i;
const AMOUNT =
  /([+-]|\b(?:add|plus|minus|less|more)\b)?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)(?:\s*(more|less|heavier|lighter))?/i;

export function readWeightChange(text: string): WeightChange {
  const [, before = '', number = '', unit = '', after = ''] = AMOUNT.exec(text) ?? [];
  const isDeload = DELOAD.test(text);
  const moreSets = Number(MORE_SETS.exec(text)?.[1] ?? 0);
  const sets = moreSets ? 0 : Number(SETS_EACH.exec(text)?.[1] ?? 0);
  const kind = {
    isDeload,
    isHalved: HALVED.test(text),
    ...(sets && { sets }),
    ...(moreSets && { moreSets }),
  };
  if (!number) return kind;
  const amount = Number(number.replace(',', '.'));
  const isLess = /-|minus|less|lighter/i.test(before + after);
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
  const named = text.split(/[,;()]|\b(?:but|pero)\b/i).flatMap((said) => {
    const name = said.replace(AMOUNT, '').replaceAll(NO_NAME, ' ').trim();
    return AMOUNT.test(said) && name ? { name, said } : [];
  });
  return { others: named.reduce((left, { said }) => left.replace(said, ''), text), named };
}

const NO_NAME =
  /(?<!\p{L})(?:same|as|like|igual|lo|mismo|que|but|pero|with|con|at|al?|to|on|for|the|la|el|las|los|en|para|de|weights?|pesos?(?!\s+muerto)|all|every|each|everything|todos?|todo|raise|heavier|week|semana|\d+|[^\p{L}\s])(?!\p{L})/giu;

const NUMBER_AND_UNIT = String.raw`(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)`;
/** "+2.5 kg each week" and "add 5 lb every session", which is no weight to begin with. */
export const STEP_EACH_TIME = new RegExp(
  String.raw`(?:(?:\+|\b(?:add|increase(?:\s+by)?|up|sube|suma|a[nñ]ade)\b)\s*${NUMBER_AND_UNIT}?|\b${NUMBER_AND_UNIT})\s*(?:(?:more\s*)?(?:each|per|every|a|/|cada|por)\s*(week|wk|session|workout|time|semana|sesi[oó]n|entreno)|(weekly))\b`,
  'i',
);

/** What the exercise's notes add to its weights from week to week, or each time that it is done. */
export function readStep(
  notes: string,
  weightUnit: 'KG' | 'LB',
): { isWeekly: boolean; by: NonNullable<WeightChange['by']> } | undefined {
  const [, signed, signedUnit, plain, plainUnit, each, weekly] = STEP_EACH_TIME.exec(notes) ?? [];
  const amount = Number((signed ?? plain ?? '').replace(',', '.'));
  if (!amount) return undefined;
  const unit = signedUnit ?? plainUnit;
  return {
    isWeekly: Boolean(weekly ?? /^(?:w(?:ee)?k|semana)/i.test(each ?? '')),
    by: { amount, unit: unit ? toUnit(unit) : weightUnit, isAdded: true },
  };
}

const EACH_TIME = String.raw`(?:(?:each|every|per|a|cada|por)\s+(?:week|semana|workout|session|time|sesi[oó]n|entreno|entrenamiento)|weekly|semanalmente)`;
const ALL_WEIGHTS = String.raw`(?:(?:all|the|your|el|los|las|todos|todas)\s+)*(?:weights?|loads?|pesos?|cargas?)`;
const STEP_OF_MANY = new RegExp(
  String.raw`^(?:${EACH_TIME}[\s,:]+)?(?:(?:add|increase|raise|go\s+up|sube|subir|suma|a[nñ]ade|aumenta|aumentar)\s+(?:${ALL_WEIGHTS}\s+)?(?:(?:by|un|en|por)\s+)?|\+\s*)${NUMBER_AND_UNIT}(?:\s+(?:to|on|for|a|en)\s+(?!(?:the\s+)?bar\b)(\D+?))??(?:\s+(?:to|on)\s+the\s+bar)?(?:\s+${EACH_TIME})?(?:[\s,]+(?:(?:for|durante)\s+)?\d+\s+\p{L}+)?(?:\s+(?:in|during|en)\s+(?:weeks?|semanas?)\s+[\d\s,&y-]+(?:and\s+\d+)?)?[\s.!]*$`,
  'iu',
);
/** What people call the big lifts. */
export const MAIN_NAMES = ['squat', 'bench press', 'deadlift', 'overhead press'];
export const MAIN_LIFTS =
  /^(?:the\s+|your\s+|los\s+)?(?:main|big|compound|b[aá]sicos|principales)\b|(?:b[aá]sicos|principales)$/i;

export interface StepOfMany {
  written: string;
  /** It comes each time that an exercise is done, and not once a week. */
  isEachTime?: boolean;
  /** The exercises that it is for. Without them it is for all. */
  names?: readonly string[];
}

const STEP_OF_ONE =
  /(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?)\s*(?:(?:a|per|each|every|cada|por)\s+(?:week|semana)\s*)?(?:on|to|for|en|a)\s+(\D+?)(?=\s*(?:[,;.]|$|\b(?:and|y)\s+\d))/gi;

/** "Increase the squat by 5 kg each week and the bench by 2.5 kg" */
const STEP_BEHIND = /(\p{L}[\p{L}\s,-]*?)\s+by\s+(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?)/giu;

/** "Go up 5 lb a week on bench and squat, 10 lb on deadlift" */
export function readStepsOfMany(line: string): StepOfMany[] {
  const step = readStepOfMany(line);
  if (step) return [step];
  const isStep =
    /^(?:go up|add|increase|raise|sube|suma|a[nñ]ade)\b/i.test(line) &&
    EACH.test(line) &&
    !/\dx\d/i.test(line);
  if (!isStep) return [];
  const toStep = (amount: string, unit: string, names: string): StepOfMany => ({
    written: `+${amount} ${unit}`,
    isEachTime: isEachTime(line),
    names: names
      .replace(EACH, '')
      .split(BETWEEN_NAMES)
      .map((name) => name.replace(/^(?:the|your)\s+/i, '').trim())
      .filter(Boolean),
  });
  const named = [...line.replace(/^\S+\s+/, '').matchAll(STEP_BEHIND)];
  return named.length > 0
    ? named.map(({ index, 0: said, 1: names = '', 2: amount = '', 3: unit = '' }) => {
        const [own = ''] = line
          .replace(/^\S+\s+/, '')
          .slice(index + said.length)
          .split(/[,;]/);
        const step = { ...toStep(amount, unit, names), isEachTime: isEachTime(EACH.test(own) ? own : line) };
        const { names: _all, ...ofOthers } = step;
        return /^\W*(?:and\s+|y\s+)?(?:everything|all|the\s+others?|todo|el\s+resto)\b/i.test(
          names.replace(EACH, ''),
        )
          ? ofOthers
          : step;
      })
    : [...line.matchAll(STEP_OF_ONE)].map(([, amount = '', unit = '', names = '']) =>
        toStep(amount, unit, names),
      );
}

const isEachTime = (line: string): boolean => !/week|seman/i.test(EACH.exec(line)?.[0] ?? '');
const BETWEEN_NAMES = /\s*(?:,|&|\/|\band\b|\by\b)\s*/i;
const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');

/** "Add 5 lb per session to all lifts" */
const EACH_BEFORE = new RegExp(String.raw`\b(${EACH_TIME})\s+((?:to|on|en|a)\s+\D+?)(?=[\s.!]*$)`, 'i');

/** "Add 2.5 kg to squat and bench every week" on a line of its own. */
function readStepOfMany(line: string): StepOfMany | undefined {
  // "Do this for 4 weeks and add 2.5 kg to each lift every week"
  const [lead = ''] =
    /^.*?(?:\b(?:and|y)|[,.])\s+(?=(?:add|increase|sube|suma|a[nñ]ade|aumenta)\s+(?:un\s+|by\s+)?\d)/i.exec(
      line,
    ) ?? [];
  const step = (/\d\s*(?:x|sets?|series)/i.test(lead) ? line : line.slice(lead.length)).replace(
    EACH_BEFORE,
    '$2 $1',
  );
  const [, amount, unit, to = ''] = (EACH.test(step) && STEP_OF_MANY.exec(step)) || [];
  if (!amount || !unit) return undefined;
  const said = { written: `+${amount} ${unit}`, isEachTime: isEachTime(step) };
  if (!to || /^(?:all|each|every|todos?|todas)\b/i.test(to)) return said;
  if (MAIN_LIFTS.test(to)) return { ...said, names: MAIN_NAMES };
  return { ...said, names: to.split(BETWEEN_NAMES).filter(Boolean) };
}

const toUnit = (written: string) => (written === '%' ? '%' : /^[lp]/i.test(written) ? 'LB' : 'KG');

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights<Entry extends Pick<ImportedEntry, 'exerciseData'>>(
  entry: Entry,
  change: WeightChange,
): Entry {
  const all = entry.exerciseData ?? [];
  const count =
    change.sets ?? (change.isHalved ? Math.ceil(all.length / 2) : all.length + (change.moreSets ?? 0));
  const kept = Array.from(
    { length: all.length > 0 ? count : 0 },
    (_none, index) => all[index] ?? all.slice(-1),
  );
  const sets = kept.flat().map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      return one.measurementCode === 'WEIGHT' && change.by ? changeWeight(one, change.by) : one;
    }),
  }));
  return {
    ...entry,
    exerciseData: sets,
  };
}

/** Of a set at "-10%", which is less than the heaviest one. */
const readLess = (set: ImportedSet): number => {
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
  const tops = sets
    .filter((set) => !readLess(set) && set.setType !== 'warmup')
    .flatMap((set) => set.setMeasurements?.filter(isWeight) ?? []);
  const top = tops.toSorted(
    (a, b) => Number.parseFloat(String(b.measurementValue)) - Number.parseFloat(String(a.measurementValue)),
  )[0];
  const notes = new Set<string>();
  const exerciseData = sets.map((set) => {
    const less = readLess(set);
    if (!less) return set;
    const others = (set.setMeasurements ?? []).filter((one) => !isWeight(one));
    if (top) return { ...set, setMeasurements: [lowerWeight(top, less), ...others] };
    const reps = others.find(({ measurementCode }) => measurementCode === 'REPS')?.measurementValue;
    const count = sets.filter((one) => readLess(one) === less).length;
    notes.add(
      `${count}x${reps ?? ''}: ${less}% ${isSpanish ? 'menos que la serie más pesada' : 'below the top set'}`,
    );
    return { ...set, setMeasurements: others };
  });
  const exerciseNotes = [...notes, entry.exerciseNotes].filter(Boolean).join('. ') || null;
  return { ...entry, exerciseData, exerciseNotes };
}

function lowerWeight(top: ImportedMeasurement, less: number): ImportedMeasurement {
  const { measurementValue: value } = top;
  if (typeof value === 'string') {
    return { ...top, measurementValue: `${roundTo(Number.parseFloat(value) * (1 - less / 100), 1)}%` };
  }
  return changeWeight(top, { amount: -less, unit: '%', isAdded: true });
}

const KG_PER_LB = 0.4536;
/** What the smallest pair of usual plates makes. */
const STEP = { KG: 2.5, LB: 5 };

function changeWeight(
  weight: ImportedMeasurement,
  { amount, unit, isAdded }: NonNullable<WeightChange['by']>,
): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = weight;
  if (typeof value === 'string' && value.startsWith('-')) return weight;
  if (typeof value === 'string' && value.endsWith('%')) {
    if (unit !== '%') return weight;
    return { ...weight, measurementValue: `${isAdded ? Number.parseFloat(value) + amount : amount}%` };
  }
  if (typeof value !== 'number') return weight;
  const own = preferredUnit === 'LB' ? 'LB' : 'KG';
  if (unit === '%') {
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    return { ...weight, measurementValue: Math.round((value * share) / STEP[own]) * STEP[own] };
  }
  const added = unit === own ? amount : own === 'KG' ? amount * KG_PER_LB : amount / KG_PER_LB;
  return { ...weight, measurementValue: Math.max(0, roundTo(value + added, 2)) };
}

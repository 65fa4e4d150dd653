import { roundTo } from '@corvanta/shared/src/units/numberText';
import { EFFORT as EFFORT_ANYWHERE, readEffort } from './effort.ts';
import { isOneWay, MEASURES, type StepUnit } from './measures.ts';
import { toCount } from './numbersInWords.ts';
import { AIM_UNIT, STEP_EACH_TIME } from '../sets/stepPatterns.ts';
import type {
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
} from '@corvanta/shared/src/program-import/CanonicalProgram';

/** What "same, +5 kg" or "deload, 60 %" makes of the week before. */
export interface WeightChange {
  /** A lighter week on purpose. */
  isDeload: boolean;
  /** How much is left of the sets, and of how long or how far something goes: half of them is 0.5. */
  volume?: number;
  /** The same without the sets. */
  way?: number;
  /** With so many sets. */
  sets?: number;
  /** With so many repetitions. */
  reps?: number | string;
  /** With so many sets more. */
  moreSets?: number;
  /** At this effort. */
  rpe?: number;
  /** With so many seconds between the sets. */
  rest?: number;
  by?: Step;
  /** "2 kg more and back to 10 reps" are two. */
  also?: Step;
}

interface Step {
  /** -Infinity goes back to the limit, and Infinity up to it. */
  amount: number;
  unit: StepUnit;
  isAdded: boolean;
  /** How far it may go, in the same unit. */
  limit?: number | undefined;
}

const EASIER = String.raw`(?:de-?load|unload|taper|(?:light(?:er)?|eas(?:y|ier)|recovery)\s+week|descarga|semana\s+(?:ligera|suave|de\s+(?:descarga|recuperaci[oó]n)))`;
const DELOAD = new RegExp(String.raw`(?<!\p{L})${EASIER}(?!\p{L})`, 'iu');
/** "Deload, " and "(easy week): " before what else is said of the week */
export const EASIER_FIRST = new RegExp(
  String.raw`^\(?(?:an?\s+|una\s+)?(?:${EASIER}|(?:light|easy|suave|ligero)(?=\s*[,:]))(?!\p{L})\)?[\s:,-]*`,
  'iu',
);
const HALVED =
  /\bhalf\s+(?:of\s+)?(?:the\s+|your\s+)?(?:sets|volume|distance|time|everything)|\bhalve\s+(?:the\s+|your\s+)?(?:sets|volume|distance|time|everything)|\b(?:only|just|s[oó]lo)\s+(?:half|la\s+mitad)\b|\b(?:sets|volume)\s+(?:in|by)\s+half|\bmitad\s+de(?:l)?\s+(?:las\s+)?(?:series|volumen|tiempo|distancia)|(?:^|[,(:])\W*(?:half|(?:la\s+)?mitad)\W*$/i;
/** "Cut the volume by 40%", "30% less distance" and "mileage at 60%" */
const PART_LEFT =
  /\b(?<what>volume|sets|mileage|distance|time|everything|volumen|series|kilometraje|distancia|tiempo|todo)\b(?<gap>\s+(?:(?:down|by|to|at|al?|un|en|hasta|el)\s+)+|\s*-\s*)(?<amount>\d{1,2})\s*%|\b(?<first>\d{1,2})\s*%\s+(?:(?<less>less|fewer|menos|of|del?)\s+)?(?:the\s+|your\s+|la\s+|el\s+)?(?<behind>volume|sets|mileage|distance|time|volumen|series|kilometraje|distancia|tiempo)\b/iu;
const SETS_EACH = /\b(\d)\s*(?:sets?|series|rounds?|rondas?|vueltas?)\b(?!\s*(?:of|de|x)\s*\d)/i;
/** "Rest only 60 s" */
const REST_EACH =
  /\b(?:rest(?:ing)?|descanso|descansa(?:ndo)?)(?:\s+(?:only|just|is|for|of|de|s[oó]lo))*\s*:?\s+(\d+)\s*(s|secs?|seconds?|seg(?:undos)?|min(?:utes|utos)?)(?!\p{L})/iu;
/** "Week 2: 13 reps" */
const REPS_EACH =
  /(?<![\d.,x+-]\s?)(\d{1,2}(?:-\d{1,2})?)\s*(?:reps?|repetici[oó]n(?:es)?)(?!\p{L}|\s+(?:more|less|m[aá]s|menos|in\s|en\s|left))/iu;
/** "Add 1 set" and "una ronda más" */
const MORE_SETS =
  /(?:\+|\b(?:add|plus|a[nñ]ade|suma))\s*(\d|an?|one|una?)\s*(?:(?:more|extra|second|third|fourth|fifth|sixth|segunda|tercera|cuarta|quinta)\s+)?(?:sets?|series?|rounds?|rondas?|vueltas?)\b|\b(\d|an?|one|two|una?|dos)\s+(?:(?:more|extra)\s+(?:sets?|rounds?)|(?:series?|rondas?|vueltas?)\s+m[aá]s)(?!\p{L})/iu;
/** "Drop one set from everything" */
const FEWER_SETS =
  /\b(?:drop|remove|minus|quita|menos)\s+(\d|one|an?|two|una?|dos)\s+(?:sets?|series?)\b|\b(\d|one|two|una?|dos)\s+(?:sets?|series?)\s+(?:less|fewer|menos)\b/i;
/** "Same but 3x3 @ 85%" */
export const SCHEME = /\b(\d{1,2})\s*x\s*(\d{1,2}(?:-\d{1,2})?)(?![\d.,]*\s*(?:kgs?|lbs?))/i;
export const AMOUNT =
  /([+-]|\b(?:add|plus|minus|less|more|menos)\b)?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)(?:\s*(more|less|heavier|lighter|menos|m[aá]s))?/i;
const COMPARED = 'more|extra|longer|further|less|fewer|shorter|menos|m[aá]s';
/** "Add 1 rep", "2 more reps", "10 s longer" and "2 km less": without such a word it is work of its own. */
const AIM = new RegExp(
  String.raw`(?:(?<sign>[+-]|\b(?:add|plus|minus|drop|suma|a[nñ]ade|sube|quita|baja)\b)\s*(?<signed>\d+(?:[.,]\d+)?|an?|una?)\s*(?:(?:more|extra)\s+)?(?<signedUnit>${AIM_UNIT})|(?<!\p{L})(?<plain>\d+(?:[.,]\d+)?|an?|una?)\s*(?:(?<before>${COMPARED})\s+(?<unitBehind>${AIM_UNIT})|(?<unit>${AIM_UNIT})\s+(?<behind>${COMPARED})(?!\p{L})))`,
  'iu',
);
/** "Back to 12 km" and "down to 60 kg" */
const SET_TO = new RegExp(
  String.raw`\b(?:back|down|return|vuelve|volvemos|baja)\s+(?:down\s+)?(?:to|a)\s+(?:los\s+)?(\d+(?:[.,]\d+)?)\s*(${AIM_UNIT}|kgs?|kilos?|lbs?|pounds?)(?!\p{L})`,
  'iu',
);
/** "Use the 16 kg bell" */
const USED =
  /\b(?:use|usa|usar|usamos|utiliza)\s+(?:(?:the|an?|las?|el|los|una?)\s+)?(?:\p{L}+\s+(?:de\s+)?)?(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?)(?:\s+(?:bells?|dumbbells?|dbs?|kettlebells?|kbs?|weights?|ones?))?(?!\p{L})/iu;
/** "4 sets instead of 3" */
export const INSTEAD =
  /\s*(?:instead\s+of|rather\s+than|not|en\s+(?:vez|lugar)\s+de|y\s+no)\s+\d+(?:\s*(?:sets?|series?|reps?))?(?!\p{L})/giu;
/** "Drop the weights by", and not "drop to" */
export const LOWERED =
  /\b(?:reduce|drop|lower|cut|decrease|take\s+off|bajar?|quitar?|reducir|restar?)\b(?![^\d]*\b(?:to|at|al?|hasta)(?:\s+el)?\s*$)[^\d,;.]*$/i;
const EFFORT = new RegExp(EFFORT_ANYWHERE, 'iu');

/** What a week leaves of the others' sets and ways, and what else it says: "40% less volume" means no weights. */
function partVolume(text: string): { left: Pick<WeightChange, 'volume' | 'way'>; others: string } {
  if (HALVED.test(text)) return { left: { volume: 0.5 }, others: text };
  const found = PART_LEFT.exec(text);
  const { what, gap = '', amount, first, less, behind = '' } = found?.groups ?? {};
  if (!found) return { left: {}, others: text };
  const part = Number(amount ?? first) / 100;
  const isLeft = first ? !less || /^(?:of|de)/i.test(less) : /\b(?:to|at|al?|hasta)\s*$/i.test(gap);
  const share = roundTo(isLeft ? part : 1 - part, 2);
  return /^(?:vol|se)/i.test(what ?? behind)
    ? { left: { volume: share }, others: text.replace(found[0], ' ') }
    : { left: { way: share }, others: text };
}

export function readWeightChange(said: string): WeightChange {
  const { left, others: text } = partVolume(said.replaceAll(INSTEAD, ''));
  const { rpe } = readEffort(text) ?? {};
  const [, pause, pauseUnit = ''] = REST_EACH.exec(text) ?? [];
  const isDeload = DELOAD.test(text);
  const [, fewer, less] = FEWER_SETS.exec(text) ?? [];
  const [, added, more = added] = MORE_SETS.exec(text) ?? [];
  const moreSets = (more ? toCount(more) || 1 : 0) - ((fewer ?? less) ? toCount(fewer ?? less) || 1 : 0);
  const [, schemeSets, schemeReps] = SCHEME.exec(text) ?? [];
  const isOther = AIM.test(text) || SET_TO.test(text);
  const reps = schemeReps ?? (isOther ? undefined : REPS_EACH.exec(text)?.[1]);
  const sets = moreSets ? 0 : Number(schemeSets ?? SETS_EACH.exec(text)?.[1] ?? 0);
  const kind = {
    isDeload,
    ...left,
    ...(sets && { sets }),
    ...(reps && { reps: /^\d+$/.test(reps) ? Number(reps) : reps }),
    ...(moreSets && { moreSets }),
    ...(rpe && { rpe }),
    ...(pause && { rest: Number(pause) * (/^m/i.test(pauseUnit) ? 60 : 1) }),
  };
  const back = SET_TO.exec(text);
  const used = USED.exec(text);
  const others = text.replace(back?.[0] ?? used?.[0] ?? '', ' ');
  const end = (back && toLimit(back, -Infinity)) ?? (used && toLimit(used, Infinity));
  const [by, also] = [end, readAmount(others) ?? readAim(others)].filter((step) => step !== null);
  return { ...kind, ...(by && { by }), ...(also && { also }) };
}

const toLimit = ([, end, unit = '']: RegExpExecArray, amount: number): Step => ({
  amount,
  unit: toUnit(unit),
  isAdded: true,
  limit: toNumber(end),
});

/** "+5 kg", "10% less" and "at 60%" */
function readAmount(text: string): Step | null {
  const found = AMOUNT.exec(text);
  const [, before = '', number, unit = '', after = ''] = found ?? [];
  if (!number) return null;
  const isLess =
    /-|minus|less|lighter|menos/i.test(before + after) || LOWERED.test(text.slice(0, found?.index));
  return {
    amount: isLess ? -toNumber(number) : toNumber(number),
    unit: toUnit(unit),
    isAdded: unit !== '%' || isLess || Boolean(before || after),
  };
}

/** "2 more reps" */
function readAim(text: string): Step | null {
  const said = AIM.exec(text)?.groups;
  if (!said) return null;
  const { sign, signed, signedUnit, plain, before, unitBehind, unit, behind } = said;
  const isLess = /^(?:-|minus|drop|quita|baja|less|fewer|shorter|menos)/i.test(
    sign ?? before ?? behind ?? '',
  );
  return {
    amount: (toNumber(signed ?? plain) || 1) * (isLess ? -1 : 1),
    unit: toUnit(signedUnit ?? unitBehind ?? unit ?? ''),
    isAdded: true,
  };
}

/** All that a week may change of its sets. */
export const CHANGES = [
  SET_TO,
  USED,
  MORE_SETS,
  FEWER_SETS,
  SETS_EACH,
  HALVED,
  EFFORT,
  AIM,
  REPS_EACH,
  REST_EACH,
  PART_LEFT,
] as const;

/** What the exercise's notes add to its weights from week to week, or each time that it is done. */
export function readStep(
  notes: string,
  weightUnit: 'KG' | 'LB',
): { isWeekly: boolean; weeks: number; by: Step } | undefined {
  const said = STEP_EACH_TIME.exec(notes)?.groups;
  const amount = toNumber(said?.['signed'] ?? said?.['plain']);
  if (!said || !amount) return undefined;
  const written = said['signedUnit'] ?? said['plainUnit'];
  const unit = said['rest'] ? 'REST' : written ? toUnit(written) : weightUnit;
  const factor = said['rest'] && /^m/i.test(written ?? '') ? MEASURES.MIN[1] : 1;
  return {
    isWeekly: Boolean(said['weekly'] ?? said['weekday'] ?? /^(?:w(?:ee)?k|semana)/i.test(said['each'] ?? '')),
    weeks: toWeeks(said['count']),
    by: {
      amount: amount * factor * (said['fewer'] ? -1 : 1),
      unit,
      isAdded: true,
      limit: readLimit(said, unit),
    },
  };
}

/** Of "+10 s each week until 1 min" it is 60. What is counted in another measure is no limit. */
function readLimit(
  { most, mostUnit }: Readonly<Record<string, string | undefined>>,
  unit: StepUnit,
): number | undefined {
  if (!most) return undefined;
  const own = mostUnit ? toUnit(mostUnit) : unit;
  if (own === unit) return toNumber(most);
  const [[code, size], [ownCode, ownSize]] = [MEASURES[unit], MEASURES[own]];
  const isAlike = code === ownCode || (code === 'REST' && ownCode === 'DURATION');
  return isAlike && size * ownSize > 0 ? (toNumber(most) * ownSize) / size : undefined;
}

const toNumber = (written = ''): number => Number(written.replace(',', '.')) || 0;

/** "Every other week" is every second one. */
export const toWeeks = (written = '') => (/^(?:other|second)$/i.test(written) ? 2 : toCount(written) || 1);

/** What people call the big lifts. */
export const MAIN_NAMES = ['squat', 'bench press', 'deadlift', 'overhead press'];
/** What moves several joints is more than these. */
export const COMPOUNDS =
  /squat|deadlift|\brdl|bench|press|\brows?$|pull-?\s?up|chin-?\s?up|pulldown|lunge|\bdips?$|clean|snatch|jerk|thrust/i;
export const MAIN_LIFTS =
  /^(?:(?:all|the|your|todos|los)\s+)*(?:main|big|heavy|compounds?|b[aá]sicos|principales)\b|(?:b[aá]sicos|principales|grandes|pesados|compuestos)$/i;

const UNITS: readonly (readonly [RegExp, StepUnit])[] = [
  [/^%/, '%'],
  [/^(?:lb|pound)/i, 'LB'],
  [/^(?:kg|kilos?$)/i, 'KG'],
  [/^(?:km?$|kil)/i, 'KM'],
  [/^min/i, 'MIN'],
  [/^mi/i, 'MI'],
  [/^m/i, 'M'],
  [/^(?:se[rt]|ro|vu)/i, 'SETS'],
  [/^s/i, 'S'],
  [/^rpe/i, 'RPE'],
  [/^r/i, 'REPS'],
];
const toUnit = (written: string): StepUnit => UNITS.find(([unit]) => unit.test(written))?.[1] ?? 'KG';

/** The exercise with other weights. Repetitions and times stay. */
export function withChangedWeights<
  Entry extends Pick<ImportedEntry, 'exerciseData' | 'trainingMaxKg' | 'exerciseGroupType'>,
>(entry: Entry, change: WeightChange): Entry {
  const all = entry.exerciseData ?? [];
  const grown =
    change.by?.unit === 'SETS' ? moveUntil(all.length, change.by.amount, change.by.limit) : all.length;
  const count = isOneWay(entry)
    ? 1
    : (change.sets ??
      (change.volume
        ? Math.ceil(roundTo(all.length * change.volume, 2))
        : Math.max(1, grown + (change.moreSets ?? 0))));
  const kept = all.length > 0 ? withSets(all, count) : [];
  const left = all.length === 1 ? (change.volume ?? change.way) : undefined;
  const sets = kept.map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).map((one) => {
      if (change.rest && one.measurementCode === 'REST') return { ...one, measurementValue: change.rest };
      if (change.rpe && one.measurementCode === 'RPE') return { ...one, measurementValue: change.rpe };
      if (change.reps && one.measurementCode === 'REPS') return { ...one, measurementValue: change.reps };
      if (left && one.measurementCode?.startsWith('D') && typeof one.measurementValue === 'number')
        return { ...one, measurementValue: roundWay(one, one.measurementValue * left) };
      if (!change.by || one.measurementCode !== MEASURES[change.by.unit][0]) return one;
      return isWeight(one)
        ? changeWeight(one, toShare(change.by, one, entry.trainingMaxKg))
        : changeAim(one, change.by);
    }),
  }));
  const changed = { ...entry, exerciseData: sets };
  return change.also ? withChangedWeights(changed, { isDeload: false, by: change.also }) : changed;
}

/** So many sets. Further ones are like those that come most often, and not like the easy end of a run. */
function withSets(all: readonly ImportedSet[], count: number): ImportedSet[] {
  if (count <= all.length) return all.slice(0, count);
  const keys = all.map(({ setMeasurements }) => JSON.stringify(setMeasurements));
  const countOf = (key: string) => keys.filter((one) => one === key).length;
  const most = Math.max(...keys.map(countOf));
  const last = keys.findLastIndex((key) => countOf(key) === most);
  const further = Array.from({ length: count - all.length }, () => all.slice(last, last + 1)).flat();
  return [...all.slice(0, last + 1), ...further, ...all.slice(last + 1)];
}

/** Nobody rides for half a minute more. */
const roundWay = ({ measurementCode }: ImportedMeasurement, value: number): number =>
  measurementCode === 'DURATION' && value >= 600 ? Math.round(value / 60) * 60 : roundTo(value, 1);

/** 5 kg more are 5 % more of a training maximum of 100 kg. */
function toShare(
  by: Step,
  { measurementValue: value }: ImportedMeasurement,
  trainingMaxKg: number | null | undefined,
): Step {
  if (by.unit === '%' || !trainingMaxKg || !String(value).endsWith('%')) return by;
  const toPercent = (amount: number) => roundTo(((amount * MEASURES[by.unit][1]) / trainingMaxKg) * 100, 1);
  return {
    amount: toPercent(by.amount),
    unit: '%',
    isAdded: true,
    limit: by.limit === undefined ? undefined : toPercent(by.limit),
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

const MOST_RPE = 10;

/** Further, longer or more often: "8-10" becomes "9-11". */
function changeAim(aim: ImportedMeasurement, { amount, unit, limit }: Step): ImportedMeasurement {
  const { measurementCode, measurementValue: value, preferredUnit } = aim;
  const own =
    measurementCode === 'DISTANCE'
      ? MEASURES[preferredUnit === 'M' || preferredUnit === 'MI' ? preferredUnit : 'KM'][1]
      : 1;
  const size = MEASURES[unit][1] / own;
  const end = limit === undefined ? undefined : limit * size;
  const most = measurementCode === 'RPE' ? MOST_RPE : Infinity;
  const change = (from: number) =>
    Math.min(most, Math.max(0, roundTo(moveUntil(from, amount * size, end), 2)));
  if (typeof value === 'number') return { ...aim, measurementValue: change(value) };
  if (typeof value !== 'string') return aim;
  return { ...aim, measurementValue: value.replaceAll(/\d+/g, (count) => String(change(Number(count)))) };
}

/** Who is at the limit, or beyond it, stays there. */
function moveUntil(from: number, by: number, limit = by < 0 ? -Infinity : Infinity): number {
  return by < 0 ? Math.min(from, Math.max(from + by, limit)) : Math.max(from, Math.min(from + by, limit));
}

/** What the smallest pair of usual plates makes. */
const STEP = { KG: 2.5, LB: 5 };

function changeWeight(
  weight: ImportedMeasurement,
  { amount, unit, isAdded, limit }: Step,
): ImportedMeasurement {
  const { measurementValue: value, preferredUnit } = weight;
  if (typeof value === 'string' && value.startsWith('-')) return weight;
  if (typeof value === 'string' && value.endsWith('%')) {
    if (unit !== '%') return weight;
    const share = isAdded ? moveUntil(Number.parseFloat(value), amount, limit) : amount;
    return { ...weight, measurementValue: `${share}%` };
  }
  if (typeof value !== 'number') return weight;
  const own = preferredUnit === 'LB' ? 'LB' : 'KG';
  if (unit === '%') {
    const share = isAdded ? 1 + amount / 100 : amount / 100;
    return { ...weight, measurementValue: Math.round((value * share) / STEP[own]) * STEP[own] };
  }
  const size = MEASURES[unit][1] / MEASURES[own][1];
  const end = limit === undefined ? undefined : limit * size;
  return { ...weight, measurementValue: Math.max(0, roundTo(moveUntil(value, amount * size, end), 2)) };
}

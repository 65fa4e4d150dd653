import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Tag } from '../../marks/tags.ts';
import { BASICS, IS_BODYWEIGHT } from '../../names/lifts.ts';
import { isMeasuredIn, isOneWay, MEASURES, type StepUnit } from '../../values/measures.ts';
import { OF_REPS } from '../../values/readAmounts.ts';
import type { Step } from '../../values/readWeightChange.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { Reading } from '../../values/Reading.ts';
import { withChangedWeights } from '../../work/changeSets.ts';
import { isLoaded, joinNotes } from '../../work/entries.ts';
import type { Piece } from '../../work/partWork.ts';
import { listCalled, listMeant } from './changeMeant.ts';
import { readException } from '../createCheck.ts';
import { readWeekdays } from '../heads.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { tellRise } from './tellRise.ts';
import { isSameDay } from '../toDays.ts';
import { ACTIVITY } from '../telling/tellWork.ts';
import type { Growing, Place, PlanEntry, PlanLine } from '../Told.ts';

/** What is said of all days, or of the place where it stands. */
export type Rule = PlanLine & Place & Growing;

/** What a rule lets grow. */
export interface Growth {
  line: Rule;
  text: string;
  called: readonly string[];
  often: string;
  /** Where it ends. */
  limit?: string | undefined;
  isEffort?: boolean;
  /** "For the others": whatever another rule names is left out. */
  isOfOthers: boolean;
}

/** "The last 2 reps should be hard" and "once 10 are easy go to 12" happen once, or not at all. */
const NO_GROWTH = /(?:costar|cuesten?|hard|tough)\W*$|^\W*(?:go|move|get)\s+(?:up\s+)?to\s+\d+\W*$/iu;

/** "Add 2.5 kg each session" */
export function readStep(line: Rule, { names, said }: Piece): Growth | undefined {
  const step = said.findLast(
    ({ tag, text }) =>
      tag === 'step' &&
      /\d|one|an?\s|una?\s|half\s+an?\s|medio\s|same|stay|igual|mantien/i.test(text) &&
      !/^\W*(?:up\s+to|until|hasta|m[aá]x)/i.test(text) &&
      !NO_GROWTH.test(text),
  );
  if (!step) return undefined;
  const often = said.find(({ tag }) => tag === 'often')?.text ?? listTexts(line, 'often').join(' ');
  const first = said.find(({ tag }) => tag === 'step') ?? step;
  const [, limit] =
    /(?:until|up\s+to|hasta|m[aá]x\p{L}*)(?!\s+(?:week|semana))\D{0,25}(\d+(?:[.,]\d+)?\s*\p{L}*)/iu.exec(
      line.text,
    ) ?? [];
  return {
    line,
    // "Build for 3 weeks (+2.5 kg each week)" adds no 3 kg.
    text:
      /\d/.test(step.text) && !/\d/.test(first.text) && /\d/.test(line.text.slice(first.end, step.start))
        ? `${first.text} ${step.text}`
        : line.text.slice(first.start, step.end),
    called: listOfStep(line, names),
    // "Add 5 lbs per workout"
    often: often || (/(?:per|each|every|cada|por)\s+\p{L}+$/iu.exec(step.text)?.[0] ?? ''),
    limit,
    isEffort: hasTag(line, 'effort'),
    isOfOthers:
      names.length > 0 ? names.every(({ text }) => REST_OF_ALL.test(text)) : ALL_ELSE.test(line.text),
  };
}

/** Whom a step is said of: "the Saturday ride", and all of "squat at 60, bench 45, and put 2.5 on every week". */
function listOfStep({ text, marks }: Rule, names: Piece['names']): string[] {
  const count = (wanted: Tag) => marks.filter(({ tag }) => tag === wanted).length;
  const areStarts = count('load') > 1 && count('exercise') > 1 && count('step') === 1;
  const meant = areStarts ? marks.filter(({ tag }) => tag === 'exercise') : names;
  const called = listCalled(
    meant.map((name) => {
      const day = marks.find(({ tag, end }) => tag === 'day' && !text.slice(end, name.start).trim());
      return day && day.end <= name.start ? { ...name, text: `${day.text} ${name.text}` } : name;
    }),
  );
  // "(Not the planks)"
  const left = marks.flatMap((mark) => (mark.tag === 'note' ? readException(mark.text) : []));
  return called.length > 0 ? called : left.map((name) => `everything except ${name}`);
}

/** "The rest keep their weight and get a rep more each week" */
const ALL_ELSE =
  /(?<!\p{L})(?:(?:everything|all)\s+else|the\s+(?:others?|rest)|(?:todo\s+)?lo\s+dem[aá]s)(?!\p{L})/iu;
const REST_OF_ALL = /(?<!\p{L})(?:others?|rest|else|resto|dem[aá]s|otr[oa]s)(?!\p{L})/iu;

const EACH_TIME = /session|workout|time|train|sesi|entren|vez|d[ií]a|day|lift/i;
const PERIOD =
  /(?:every|cada)\s+(?:other|2|two|second|dos|3|three|tres|4|four|cuatro|[5-9]|five|six|cinco|seis)/i;
const STAYS = /same|stay|keep|unchanged|igual|mantien|mism/i;

const UNITS: readonly (readonly [RegExp, StepUnit])[] = [
  [/rpe|rir|point|punto|effort|esfuerzo/i, 'RPE'],
  [/(?<!\p{L})(?:rest|descans\p{L}*)(?!\p{L})/iu, 'REST'],
  [/%/, '%'],
  [
    /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?|intervals?|reps?\s+of\s+\d+\s*m|repeats?|hills?|cuestas?)(?!\p{L})/iu,
    'SETS',
  ],
  [/(?<!\p{L})(?:reps?|repetici\p{L}*|repes?)(?!\p{L})/iu, 'REPS'],
  [/\d\s*(?:lbs?|pounds?|libras?)(?!\p{L})/iu, 'LB'],
  [/\d\s*(?:kgs?|kilos?)(?!\p{L})/iu, 'KG'],
  [/\d\s*(?:km?|kilom\p{L}*)(?!\p{L})/iu, 'KM'],
  [/\d\s*(?:mins?|minut\p{L}*|['’])(?!\p{L})/iu, 'MIN'],
  [/\d\s*(?:mi|miles?|millas?)(?!\p{L})/iu, 'MI'],
  [/\d\s*(?:s|secs?|seconds?|segs?|segundos?|["”])(?!\p{L})/iu, 'S'],
  [/\d\s*m(?:et\p{L}*)?(?!\p{L})/iu, 'M'],
];
const toUnit = (text: string): StepUnit | undefined => UNITS.find(([words]) => words.test(text))?.[1];
const LESS = /less|off|drop|cut|reduc|lower|fewer|down|minus|^\W*[-–−]|menos|quita|baja|resta/i;

/** "A kilo" and "a minute" */
const A_UNIT =
  /(?<!\p{L}|half\s|medi[oa]\s)(?:an?|one|una?)\s+(?=(?:kilos?|kg|pounds?|lb|libra|min(?:ute|uto)?|sec(?:ond)?|segundo|km|kilom\p{L}+|mile|milla)(?!\p{L}))/iu;

/** What grows, and by how much: "+2.5 kg", "one more set", "half a point". */
function readGrowth({ line, text, limit = '', isEffort }: Growth, weightUnit: 'KG' | 'LB') {
  // "One rep per set"
  const said = inDigits(text)
    .replace(/\s(?:per|to\s+each|each|every|por|en\s+cada)\s+(?:set|serie)(?!\p{L})/iu, '')
    .replace(A_UNIT, '1 ');
  const unit = toUnit(said) ?? (isEffort ? 'RPE' : weightUnit);
  // Nobody knows how much "a bit more weight" is: that stays a note.
  const least = unit === 'KG' || unit === 'LB' ? 0 : 1;
  const [amount = /half|medio/i.test(said) ? 0.5 : least] = listNumbers(said);
  // Fewer repetitions in reserve are harder.
  const isLess = LESS.test(said) && !(unit === 'RPE' && OF_REPS.test(line.text));
  const [end] = listNumbers(limit);
  const endUnit = toUnit(limit) ?? unit;
  const size = MEASURES[endUnit][1] / MEASURES[unit][1];
  return {
    amount: isLess ? -amount : amount,
    unit,
    isAdded: true,
    limit: end === undefined ? undefined : end * (Number.isFinite(size) && size > 0 ? size : 1),
  };
}

const isBasic = ({ exerciseName }: PlanEntry) => BASICS.test(exerciseName ?? '');
const isLifted = (entry: PlanEntry) =>
  isMeasuredIn(entry, 'REPS') && !IS_BODYWEIGHT.test(entry.exerciseName ?? '');

/** Who writes "squat 3x5" and lets it grow knows where they start. */
const isOpenLift = (entry: PlanEntry, unit: StepUnit, called: readonly string[]): boolean =>
  (unit === 'KG' || unit === 'LB') &&
  isLifted(entry) &&
  ((called.length > 0 && entry.group?.type !== 'CIRCUIT') || isBasic(entry));

/** "Until Fridays stall" */
const UNTIL = /(?<!\p{L})(?:un)?till?\s+$|hasta\s+que\s+(?:el\s+|los\s+)?$/iu;
const OF_WAYS = /(?<!\p{L})(?:hills?|cuestas?|intervals?|intervalos?|repeats?)(?!\p{L})/iu;

/** "Add 2 min each week" is said of the bike, and not of a plank of 30 s, and "one more hill" of the run. */
const isFit = (entry: PlanEntry, { unit, amount }: Step, text: string): boolean => {
  const [code, size] = MEASURES[unit];
  if (unit === 'SETS' && OF_WAYS.test(text)) return ACTIVITY.test(entry.exerciseName ?? '');
  return code !== 'DURATION' || listValues(entry, code).some((seconds) => Number(seconds) >= amount * size);
};

const MOST_REPEATS_ADDED = 2;

interface Grown {
  used: ReadonlySet<Growth>;
  /** Some that they are said of have no weight yet, so that they are to be read at each session. */
  open: readonly Growth[];
}

/** Lets the weights grow from the first week with the same sets, and tells by which rules. Who names fewer exercises is meant more closely. */
export function growWeights(
  weeks: readonly PlanWeek[],
  growing: readonly Growth[],
  { weightUnit }: Reading,
): Grown {
  const first = new Map<string, number>();
  const times = new Map<string, number>();
  /** How far each one has grown before a week that keeps its weights. */
  const reached = new Map<string, number>();
  const read = growing.map((growth) => {
    // "Tue - 30 min easy, add 5 min a week"
    const { day: own } = growth.line.role === 'rule' ? {} : growth.line;
    // "Week 8: test 1RM" says nothing of other weeks.
    const isOfWeek = growth.line.role === 'work' && !growth.often;
    const held = weeks.filter(
      ({ number }) => !isOfWeek || (growth.line.weeks?.(weeks.length).includes(number) ?? true),
    );
    const said = STAYS.test(growth.text) ? undefined : readGrowth(growth, weightUnit);
    // "Add 15 min to the Saturday ride each week"
    const weekdays = growth.line.marks.flatMap(({ tag, text, start }) =>
      tag === 'day' && !UNTIL.test(growth.line.text.slice(0, start)) ? readWeekdays(text) : [],
    );
    const isOfDay = ({ head, weekday }: PlanDay) =>
      (!own || isSameDay(head, own)) && weekdays.includes(weekday ?? head.weekdays[0] ?? 0);
    const all = listMeant(held, growth.called).filter(({ day }) => !own || isSameDay(day.head, own));
    const ofDays = all.filter(({ day }) => isOfDay(day));
    const meant = ofDays.length > 0 ? ofDays : all;
    // "10x50 m, add 2 reps a week"
    // "6x3 min hard. Add one each week"
    const isBare =
      toUnit(inDigits(growth.text)) === undefined &&
      !growth.isEffort &&
      Math.abs(said?.amount ?? 0) <= MOST_REPEATS_ADDED;
    const areRepeats =
      (said?.unit === 'REPS' || isBare) &&
      meant.every(({ day, index }) => {
        const entry = day.entries[index];
        const isRepeated = !isBare || (entry?.exerciseData?.length ?? 0) > 1;
        return (
          !entry || (isRepeated && !isMeasuredIn(entry, 'REPS') && ACTIVITY.test(entry.exerciseName ?? ''))
        );
      });
    const by = said && areRepeats ? { ...said, unit: 'SETS' as const } : said;
    const places = new Set(
      meant.flatMap(({ day, index }) => {
        const entry = day.entries[index];
        return entry && (growth.called.length > 0 || !by || isFit(entry, by, growth.text)) ? entry : [];
      }),
    );
    // "Add 2.5 kg a week" is said of the leg press as well, and stands at each session where it has no weight.
    const areAllLifts =
      growth.called.length > 0 ||
      (by?.unit !== 'KG' && by?.unit !== 'LB') ||
      [...places].every((entry) => entry.exerciseData?.some(isLoaded) || isBasic(entry) || !isLifted(entry));
    return { ...growth, growth, by, places, areAllLifts };
  });
  const named = new Set(read.flatMap(({ called, places }) => (called.length > 0 ? [...places] : [])));
  for (const { isOfOthers, places } of read) if (isOfOthers) for (const entry of named) places.delete(entry);
  const used = new Set(read.flatMap(({ by, growth }) => (by ? [] : growth)));
  for (const week of weeks) {
    // Whoever wrote down how the weight grows isn't helped by more.
    const all = week.days.flatMap(({ entries }) => entries);
    const isToldByDay = (entry: PlanEntry) =>
      all.some((one) => one.exerciseName === entry.exerciseName && tellWeights(one) !== tellWeights(entry));
    const changed = week.days.map((day) =>
      day.entries.map((entry) => {
        const meant = read
          .filter(({ places }) => places.has(entry))
          .toSorted(
            (a, b) =>
              (a.called.length === 0 ? Infinity : a.places.size) -
              (b.called.length === 0 ? Infinity : b.places.size),
          );
        const done = new Set<string>();
        let grown = entry;
        for (const { by, often, growth, areAllLifts } of meant) {
          const code = by?.unit ?? 'KG';
          if (done.has(code)) continue;
          done.add(code);
          // "Build the ride by 10%"
          const isWay = by?.unit === '%' && !isMeasuredIn(entry, 'KG') && isOneWay(entry);
          if (
            !by ||
            !(
              isMeasuredIn(entry, by.unit) ||
              isWay ||
              (areAllLifts && isOpenLift(entry, by.unit, growth.called))
            )
          )
            continue;
          used.add(growth);
          const isEachTime = EACH_TIME.test(often) && !/week|semana/i.test(often);
          if (isEachTime && isToldByDay(entry)) continue;
          const every = PERIOD.test(often)
            ? /other|2|two|second|dos/i.test(often)
              ? 2
              : (listNumbers(often)[0] ?? 1)
            : 1;
          const key = `${entry.exerciseName?.toLowerCase()}|${tellValues(entry, by.unit)}`;
          const isAnew = week.startsReps && by.unit === 'REPS';
          if (!first.has(key) || isAnew) first.set(key, week.number);
          const start = first.get(key) ?? week.number;
          const end = Math.max(...(growth.line.growsIn?.(weeks.length) ?? [Infinity]));
          const last = start > end ? week.number : Math.min(week.number, end);
          const further = isEachTime
            ? Math.floor((times.get(key) ?? 0) / (/day|d[ií]a/i.test(often) ? 1 : every))
            : Math.floor(
                (last -
                  start -
                  weeks.filter(({ isEasier, number }) => isEasier && number < last && number > start)
                    .length) /
                  every,
              );
          if (isEachTime && week.number <= last) times.set(key, (times.get(key) ?? 0) + 1);
          const kept = week.keepsWeights ? (reached.get(key) ?? 0) : 0;
          // "Keep the weights from week 7"
          const stays = week.isEasier || (week.keepsWeights && MEASURES[by.unit][0] === 'WEIGHT');
          const before = stays ? kept : further;
          reached.set(key, before);
          if (!week.isEasier)
            grown = { ...grown, exerciseNotes: joinNotes(grown.exerciseNotes, tellRise(growth.line)) };
          if (before > 0)
            grown = withChangedWeights(
              grown,
              isWay
                ? { isDeload: false, way: 1 + (by.amount * before) / 100 }
                : { isDeload: false, by: { ...by, amount: by.amount * before } },
            );
        }
        return grown;
      }),
    );
    for (const [index, day] of week.days.entries()) day.entries = changed[index] ?? day.entries;
  }
  return { used, open: read.flatMap(({ areAllLifts, growth }) => (areAllLifts ? [] : growth)) };
}

const listValues = ({ exerciseData }: PlanEntry, code: string) =>
  (exerciseData ?? []).flatMap(({ setMeasurements }) =>
    (setMeasurements ?? []).flatMap((one) => (one.measurementCode === code ? one.measurementValue : [])),
  );
const tellWeights = (entry: PlanEntry) => [...new Set(listValues(entry, 'WEIGHT'))].join();
const tellValues = (entry: PlanEntry, unit: StepUnit) =>
  [...new Set(listValues(entry, MEASURES[unit][0]))].join();

/*
 * Raises what is measured in a plan from week to week by rules such as "+2.5 kg each week". Each
 * rule is first read into a step and the set of entries it is meant for; then the weeks are walked
 * in order, and an entry gets as many steps as its rule has reached by then. What one week leaves
 * behind for later ones is kept in maps, so the weeks must come in rising order. The entries of
 * the days are replaced in place, and the caller gets back the rules that were used.
 */
import { listTexts } from '../marks/MarkedLine.ts';
import { isMeasuredIn, isOneWay, MEASURES, type StepUnit } from '../values/measures.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import type { Reading } from '../values/Reading.ts';
import { changeWeight, isWeight, withChangedWeights } from '../work/changeSets.ts';
import type { Step } from '../values/readWeightChange.ts';
import { joinNotes } from '../work/entries.ts';
import { listMeant } from './createCheck.ts';
import { readWeekdays } from './heads.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { Place, PlanEntry, PlanLine } from './Told.ts';
import { isSameDay } from './toDays.ts';

/** "Once you get all reps" */
const CONDITION = /^\W*(?:if|once|when|as\s+long|si|cuando|siempre\s+que)(?!\p{L})/iu;
/** What a line lets grow. */
export interface Growth {
  /**
   * The day of this line, unless it is a rule, limits the growth to that day. Its day and note
   * marks are read as well.
   */
  line: PlanLine & Place;
  text: string;
  /**
   * The exercises it names. An empty list ranks behind all rules that name some.
   */
  called: readonly string[];
  often: string;
  /** Where it ends. */
  limit?: string | undefined;
  /**
   * Makes RPE the unit when the text names none.
   */
  isEffort?: boolean;
}

const EACH_TIME = /session|workout|time|train|sesi|entren|vez|d[ií]a|day|lift/i;
const PERIOD =
  /(?:every|cada)\s+(?:other|2|two|second|dos|3|three|tres|4|four|cuatro)|fortnight|quincena|cada\s+quince\s+d/i;
const EACH_MONTH = /(?:every|each|an?|per|cada|al)\s+(?:month|mes)(?!\p{L})/iu;
const WEEKS_A_MONTH = 4;
const STAYS = /same|stay|keep|unchanged|igual|mantien|mism/i;

/**
 * The first row that fits wins, so the order counts: "2 reps of 400 m" are SETS before they could
 * be REPS or M, and "15 s less rest" is REST and not S.
 */
const UNITS: readonly (readonly [RegExp, StepUnit])[] = [
  [/rpe|rir|point|punto|effort|esfuerzo/i, 'RPE'],
  [/(?<!\p{L})(?:rest|descans\p{L}*)(?!\p{L})/iu, 'REST'],
  [/%/, '%'],
  [
    /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?|intervals?|blocks?|bloques?|reps?\s+of\s+\d+\s*m|repeats?|hills?|cuestas?)(?!\p{L})/iu,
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
export const toUnit = (text: string): StepUnit | undefined => UNITS.find(([words]) => words.test(text))?.[1];
const LESS = /less|off|drop|cut|reduc|lower|fewer|down|minus|^\W*[-–−]|menos|quita|baja|resta/i;

/** "1 rep until you get to 15, then add a set" */
const AFTERWARDS = /[,;]?\s*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)\s.*$/iu;
const UNTIL = /\s(?:until|up\s+to|till?|hasta)\s.*$/iu;
/** "1 rep per set", "+2 min per block" and "one more on all sets" */
const OF_EACH =
  /(?<=\d.*)\s(?:(?:per|each|every|por|cada)\s+\p{L}+|(?:on|to|in)\s+(?:all|each|every)(?:\s+the)?\s+sets?|en\s+(?:cada|todas\s+las)\s+series?)(?!\p{L})/iu;

/** "Add a bit each week" is for each to decide. */
const VAGUE = /(?<!\p{L})(?:an?\s+(?:little|bit|touch|tad)|un\s+po(?:co|quit[oi]\p{L}*))(?!\p{L})/iu;

/** What grows, and by how much: "+2.5 kg", "one more set", "half a point". */
function readGrowth({ text, limit = '', isEffort }: Growth, weightUnit: 'KG' | 'LB') {
  // Cuts away what has numbers or units of its own. "1 rep until you get to 15, then add a set"
  // becomes "1 rep"; with its end left on, "set" would win over "rep" in UNITS.
  const said = inDigits(text).replace(AFTERWARDS, '').replace(OF_EACH, ' ').replace(UNTIL, ' ');
  // Without a number, "a bit" counts as 0, "half" as 0.5 and anything else, such as "another set",
  // as 1.
  const [amount = VAGUE.test(said) ? 0 : /half|medio/i.test(said) ? 0.5 : 1] = listNumbers(said);
  const written = toUnit(said) ?? (isEffort ? 'RPE' : undefined);
  const unit = written ?? weightUnit;
  // Fewer repetitions in reserve are harder.
  const isLess = LESS.test(said) && unit !== 'RPE';
  const [end] = listNumbers(limit);
  const endUnit = toUnit(limit) ?? unit;
  // Brings the limit into the unit of the step. Where the two have no usable ratio, the number is
  // taken as it stands.
  const size = MEASURES[endUnit][1] / MEASURES[unit][1];
  return {
    amount: isLess ? -amount : amount,
    unit,
    isAdded: true,
    isOpen: written === undefined,
    limit: end === undefined ? undefined : end * (Number.isFinite(size) && size > 0 ? size : 1),
  };
}

/** "50 min, and 5 more each week" are minutes. */
function inOwnUnit<By extends { unit: StepUnit; isOpen: boolean }>(by: By, entry: PlanEntry): By {
  // Only a step without a unit of its own may take on that of the entry. Weights and repetitions
  // keep the default.
  if (!by.isOpen || isMeasuredIn(entry, 'KG') || isMeasuredIn(entry, 'REPS')) return by;
  if (isMeasuredIn(entry, 'S')) return { ...by, unit: isOneWay(entry) ? 'MIN' : 'S' };
  return isMeasuredIn(entry, 'KM') ? { ...by, unit: 'KM' } : by;
}

/** Lets the weights grow from the first week with the same sets, and tells by which rules. Who names fewer exercises is meant more closely. */
export function grow(
  weeks: readonly PlanWeek[],
  growing: readonly Growth[],
  { weightUnit }: Reading,
): ReadonlySet<Growth> {
  // Maps an exercise with its written values to the week in which they first stood, from which its
  // steps are counted.
  const first = new Map<string, number>();
  // Counts the sessions already passed, for what grows each time.
  const times = new Map<string, number>();
  /** How far each one has grown before a week that keeps its weights. */
  const reached = new Map<string, number>();
  /** What is lifted in the last week that isn't easier. */
  const latest = new Map<string, PlanEntry>();
  const read = growing.map((growth) => {
    // "Tue - 30 min easy, add 5 min a week"
    const { day: own } = growth.line.role === 'rule' ? {} : growth.line;
    // "Add 15 min on Sunday every week"
    const named = listTexts(growth.line, 'day').map((text) => text.toLowerCase());
    const weekdays = named.flatMap(readWeekdays);
    const all = listMeant(weeks, growth.called).filter(({ day }) => !own || isSameDay(day.head, own));
    const ofDays = all.filter(
      ({ day: { weekday, head } }) =>
        (weekday && weekdays.includes(weekday)) || (head.name && named.includes(head.name.toLowerCase())),
    );
    // When the named days fit no entry, the rule holds for everything it would have meant without
    // them.
    const meant = ofDays.length > 0 ? ofDays : all;
    // Holds the entry objects themselves, so it must be filled before the loop below replaces
    // them.
    const places = new Set(meant.map(({ day, index }) => day.entries[index]));
    const by = STAYS.test(growth.text) ? undefined : readGrowth(growth, weightUnit);
    return { ...growth, growth, by, places };
  });
  // A rule that says the weight stays has no step and counts as used from the start.
  const used = new Set(read.flatMap(({ by, growth }) => (by ? [] : growth)));
  for (const week of weeks) {
    // Whoever wrote down how the weight grows isn't helped by more.
    const all = week.days.flatMap(({ entries }) => entries);
    // The same exercise with different weights within one week shows that each day was written on
    // purpose.
    const isToldByDay = (entry: PlanEntry) =>
      all.some((one) => one.exerciseName === entry.exerciseName && tellWeights(one) !== tellWeights(entry));
    const changed = week.days.map((day, at) =>
      day.entries.map((entry) => {
        const place = `${entry.exerciseName}|${at}`;
        // The rule for the fewest entries comes first and one that names no exercise last. Two of
        // the latter compare as NaN, which sorting takes as equal, so they keep their order.
        const meant = read
          .filter(({ places }) => places.has(entry))
          .toSorted(
            (a, b) =>
              (a.called.length === 0 ? Infinity : a.places.size) -
              (b.called.length === 0 ? Infinity : b.places.size),
          );
        const done = new Set<string>();
        let grown = entry;
        for (const { by: told, text, often, growth, called } of meant) {
          const by = told && (growth.line.day || called.length > 0) ? inOwnUnit(told, entry) : told;
          // A rule without a step stands for KG, so "keep the squat the same" shuts out a general
          // step in KG.
          const code = by?.unit ?? 'KG';
          if (done.has(code)) continue;
          // Marked before the checks below, so a closer rule takes its unit even if it then
          // changes nothing.
          done.add(code);
          // "Build the ride by 10%"
          const isWay = by?.unit === '%' && !isMeasuredIn(entry, 'KG') && isOneWay(entry);
          if (!by || !(isMeasuredIn(entry, by.unit) || isWay)) continue;
          used.add(growth);
          // "Every session" counts sessions, but "3 sessions a week" counts weeks.
          const isEachTime = EACH_TIME.test(often) && !/week|semana/i.test(often);
          if (isEachTime && isToldByDay(entry)) continue;
          // The number of weeks between two steps: 4 for "per month", 2 for "every other week", 3
          // for "every 3 weeks", otherwise 1.
          const every = EACH_MONTH.test(often)
            ? WEEKS_A_MONTH
            : PERIOD.test(often)
              ? /other|2|two|second|dos|fortnight|quince/i.test(often)
                ? 2
                : (listNumbers(often)[0] ?? 1)
              : 1;
          // The written values are part of the key, so an exercise that is given new ones later
          // starts again from zero steps.
          const key = `${entry.exerciseName}|${tellValues(entry, by.unit)}`;
          if (!first.has(key)) first.set(key, week.number);
          // Begun in week 1 with a step every 2 weeks, week 5 has (5 - 1) / 2 = 2 steps. Each
          // earlier week with isBack takes one week off before dividing.
          const further = isEachTime
            ? (times.get(key) ?? 0)
            : Math.floor(
                (week.number -
                  (first.get(key) ?? week.number) -
                  weeks.filter(({ isBack, number }) => isBack && number < week.number).length) /
                  every,
              );
          if (isEachTime) times.set(key, further + 1);
          const kept = week.keepsWeights ? (reached.get(key) ?? 0) : 0;
          // An easier week takes no step of its own: it stays at what was reached if it keeps its
          // weights, and otherwise at 0, as written.
          const before = week.isEasier ? kept : further;
          reached.set(key, before);
          const condition = listTexts(growth.line, 'note').find((note) => CONDITION.test(note)) ?? '';
          // Written from the first week on, even before anything has grown.
          const note = [text, text.includes(often) ? '' : often, condition].filter(Boolean).join(' ');
          grown = { ...grown, exerciseNotes: joinNotes(grown.exerciseNotes, note) };
          const last = week.isEasier && isMeasuredIn(entry, by.unit) ? latest.get(place) : undefined;
          const cut = entry.changes?.at(-1)?.by;
          // An easier week with a cut in percent starts from the last week that wasn't easier, not
          // from its own written weights. Otherwise the step is multiplied: 2.5 kg after 3 steps
          // adds 7.5 kg, and 10% of a distance or time after 2 steps makes it 1.2 times as long.
          if (last && cut?.unit === '%' && cut.isAdded && cut.amount < 0 && MEASURES[by.unit][0] === 'WEIGHT')
            grown = withWeightsOf(grown, last, cut);
          else if (before > 0)
            grown = withChangedWeights(
              grown,
              isWay
                ? { isDeload: false, way: 1 + (by.amount * before) / 100 }
                : { isDeload: false, by: { ...by, amount: by.amount * before } },
            );
        }
        // Easier weeks are left out, so a cut is never taken from a weight that was already cut.
        if (!week.isEasier) latest.set(place, grown);
        return grown;
      }),
    );
    for (const [index, day] of week.days.entries()) day.entries = changed[index] ?? day.entries;
  }
  return used;
}

/** "Week 4: take 10% off" what was lifted in week 3. */
const withWeightsOf = (entry: PlanEntry, last: PlanEntry, by: Step): PlanEntry => ({
  ...entry,
  exerciseData: (entry.exerciseData ?? []).map((set, index) => {
    // Sets are paired by their place. One without a partner that has a weight keeps its own.
    const weight = last.exerciseData?.[index]?.setMeasurements?.find(isWeight);
    return weight
      ? {
          ...set,
          setMeasurements: (set.setMeasurements ?? []).map((one) =>
            isWeight(one) ? changeWeight(weight, by) : one,
          ),
        }
      : set;
  }),
});

const listValues = ({ exerciseData }: PlanEntry, code: string) =>
  (exerciseData ?? []).flatMap(({ setMeasurements }) =>
    (setMeasurements ?? []).flatMap((one) => (one.measurementCode === code ? one.measurementValue : [])),
  );
/**
 * Distinct values only, so 3 sets and 5 sets of 50 tell the same.
 */
const tellWeights = (entry: PlanEntry) => [...new Set(listValues(entry, 'WEIGHT'))].join();
const tellValues = (entry: PlanEntry, unit: StepUnit) =>
  [...new Set(listValues(entry, MEASURES[unit][0]))].join();

/*
 * Reads what a week changes about single exercises and applies it to the days of an earlier one.
 * readOwnChanges cuts the text into pieces and sorts each into one kind of change, or into others
 * where none fits. changeOwn then works through those kinds in a fixed order: weights, new names,
 * runs, removals and new sets. It edits the entries of the given days in place, so pass days whose
 * entries may change.
 */
import { readDayHeader } from '../lines/planHeaders.ts';
import { HAS_SETS } from '../lines/planLines.ts';
import { isMisread, readExerciseLine, type WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import type { IsExercise, Reading } from '../sets/Reading.ts';
import { saysOnlySetsOfRun } from '../text/runs.ts';
import { findName, splitExercises } from '../text/splitExercises.ts';
import type { Day } from './Block.ts';
import { isCalled, joinNotes, setWeight, sharesName, toTemplate } from './planEntries.ts';

/** What a week says of single exercises, where all others stay as they are. */
export interface OwnChanges {
  /** With their new sets. */
  entries: readonly Entry[];
  weights: readonly { name: string; amount: number; unit: 'KG' | 'LB' }[];
  /**
   * Names as they were written, which changeOwn looks up among the entries.
   */
  removed: readonly string[];
  /** "Swap push-ups for dips" keeps the sets. */
  renamed: readonly { from: string; to: string }[];
  /** "Sunday 14 km" */
  runs: readonly { weekday: number; run: Entry }[];
  /** What is said of all of them. */
  others: string;
}

/** "Everything else the same" */
const KEEPS =
  /(?:everything|all)\s+else|(?:the\s+)?(?:rest|others?)\s+(?:(?:stays?|is|are|as|remains?|the)\s+)*(?:same|before|is|it\s+is|unchanged)|(?:el\s+resto|lo\s+dem[aá]s|los\s+dem[aá]s)/iu;
const SAME = /^\W*(?:the\s+)?(?:same|as\s+(?:in\s+)?week|igual|lo\s+mismo|repeat|repetir)(?!\p{L})/iu;
/** "No curls" */
const WITHOUT =
  /^\W*(?:no|without|skip|remove|drop|leave\s+out|sin|quita)\s+(?!\d)(?:the\s+|los\s+|las\s+|el\s+|la\s+)?(\D+)$/iu;
/** "Swap curls for dips 3x8" */
const SWAPPED =
  /^\W*(?:swap|replace|change|switch|cambia|sustituye)\s+(?:the\s+|los\s+|las\s+|el\s+|la\s+)?(\D+?)\s+(?:for|with|to|by|por|a)\s+(.+)$/iu;
/** "Bench and row go to 5x5" */
const BECOMES =
  /(?<!\p{L})(?:go(?:es)?(?:\s+(?:up|down))?\s+to|becomes?|changes?\s+to|now|add|plus|make|do|with|pasan?\s+a|a[nñ]ad(?:e|imos)|suma(?:mos)?|haz)(?!\p{L}|\s+\d)/giu;
/**
 * No other digit may stand in the text, so "bench 3x5 60 kg" doesn't match but "bench 60 kg" does.
 * A signed number is a change and no weight of its own.
 */
const WEIGHT_ALONE = /^\D*?(?<![+-]\s?)(\d+(?:[.,]\d+)?)\s*(kg|lb)s?\b\D*$/iu;
const COMPARED =
  /(?<!\p{L})(?:add|plus|minus|more|less|heavier|lighter|up|down|by|m[aá]s|menos|sube|baja|suma)(?!\p{L})|[+-]\s*\d/iu;

/** Reads "squats 4x8, everything else the same" and "same, but no curls". Undefined where no single exercise is other than before. */
export function readOwnChanges(
  said: string,
  planned: readonly string[],
  reading: Reading,
  isExercise: IsExercise,
): OwnChanges | undefined {
  if (planned.length === 0) return undefined;
  const entries: Entry[] = [];
  const weights: { name: string; amount: number; unit: 'KG' | 'LB' }[] = [];
  const removed: string[] = [];
  const renamed: { from: string; to: string }[] = [];
  const runs: { weekday: number; run: Entry }[] = [];
  const others: string[] = [];
  let isKept = SAME.test(said);
  // WITHOUT and SWAPPED leave an empty string where they don't match, which must not count as a
  // name. A known exercise passes even if the plan lacks it.
  const isPlanned = (text: string) =>
    text !== '' &&
    (findName(text, isExercise) !== undefined || planned.some((name) => sharesName(name, text)));
  // All or nothing: one exercise that can't be read gives an empty list, and the piece goes on to
  // the later cases instead of being half applied. "Bench and row go to 5x5" is split as "Bench
  // and row 5x5".
  const readSets = (part: string) => {
    const read = splitExercises(
      part.replaceAll(BECOMES, ' ').replaceAll(/\s+/g, ' ').trim(),
      '',
      isExercise,
    ).map((one) => readExerciseLine(one, reading, isExercise));
    const known = read.flatMap((entry) => (entry && !isMisread(entry) ? entry : []));
    return known.length === read.length ? known : [];
  };
  // A comma or point right before a digit doesn't split, so "82,5 kg" stays whole. "And" splits
  // only before a word of adding, since "bench and row" share their sets.
  for (const piece of said
    .split(/\s*[,;.](?!\d)\s*|\s+(?:but|pero)\s+|\s+(?:and|y)\s+(?=add|a[nñ]ad|suma)/iu)
    .filter(Boolean)) {
    const part = piece.replace(/^(?:but|pero|and|y)\s+/i, '');
    const [, left = ''] = WITHOUT.exec(part) ?? [];
    const [, swapped = '', other = ''] = SWAPPED.exec(part) ?? [];
    const name = findName(part, isExercise);
    const [, amount, unit = ''] = WEIGHT_ALONE.exec(part) ?? [];
    const { weekdays: [weekday] = [], rest = '' } = readDayHeader(part) ?? {};
    // "Sunday 14 km" names no exercise, so "run" is put in front to make it a line that can be
    // read.
    const run =
      weekday && saysOnlySetsOfRun(rest) ? readExerciseLine(`run ${rest}`, reading, isExercise) : undefined;
    // The first case that fits takes the piece, so their order matters. "Swap curls for dips 3x8"
    // must be caught before the plain sets, or the curls would stay.
    if (KEEPS.test(part)) isKept = true;
    else if (weekday && run?.exerciseData?.length) runs.push({ weekday, run });
    else if (isPlanned(left)) removed.push(left);
    else if (isPlanned(swapped) && HAS_SETS.test(other) && readSets(other).length > 0) {
      removed.push(swapped);
      entries.push(...readSets(other));
    } else if (isPlanned(swapped) && !/\d/.test(other)) renamed.push({ from: swapped, to: other });
    else if (name && amount && !COMPARED.test(part)) {
      // "Add 5 kg to bench" also has just one weight, but COMPARED keeps it from becoming a bench
      // press of 5 kg.
      weights.push({ name, amount: Number(amount.replace(',', '.')), unit: /^k/i.test(unit) ? 'KG' : 'LB' });
    } else if (name && /\dx\d|\d\s*(?:min|km)/i.test(part) && readSets(part).length > 0)
      entries.push(...readSets(part));
    else others.push(part);
  }
  const isWithout = removed.length + renamed.length > 0;
  // Removing or swapping implies that the others stay. New sets, weights or runs need it said:
  // "squats 4x8" alone gives undefined, as it may be all there is to the week.
  return isWithout || (isKept && entries.length + weights.length + runs.length > 0)
    ? { entries, weights, removed, renamed, runs, others: others.join(', ') }
    : undefined;
}

/** Days in which these exercises are other than before. What was in none of them comes to all. */
export function changeOwn(
  days: readonly Day[],
  { entries, weights, removed, renamed, runs }: OwnChanges,
): Day[] {
  const all = days.flatMap((day) => day.entries);
  // Looser matches count only if no entry is called exactly so.
  const listCalled = (name: string) => {
    const exact = all.filter(({ exerciseName }) => isCalled(exerciseName ?? '', name));
    return exact.length > 0 ? exact : all.filter(({ exerciseName }) => sharesName(exerciseName ?? '', name));
  };
  for (const { name, amount, unit } of weights)
    for (const entry of listCalled(name)) {
      for (const set of entry.exerciseData ?? [])
        set.setMeasurements =
          set.setMeasurements?.filter(({ measurementCode }) => measurementCode !== 'WEIGHT') ?? [];
      entry.measurementTemplate = toTemplate(entry.exerciseData ?? []);
      setWeight(entry, { amount, unit });
    }
  for (const { from, to } of renamed) for (const entry of listCalled(from)) entry.exerciseName = to;
  // Only a day with a single entry takes the new distance, as with two it would be unclear which
  // is meant. Its name and notes stay.
  for (const { weekday, run } of runs)
    for (const {
      entries: [only, other],
    } of days.filter((day) => day.weekday === weekday))
      if (only && !other) Object.assign(only, { exerciseData: run.exerciseData });
  // Held as objects, not names, so the filter at the end still finds them. The names are looked up
  // after renaming.
  const gone = new Set(removed.flatMap(listCalled));
  const further = entries.filter((entry) => {
    const known = listCalled(entry.exerciseName ?? '');
    // Assigned onto the same object, because the days and the set of removed entries refer to it.
    for (const one of known) Object.assign(one, withSetsOf(one, entry));
    return known.length === 0;
  });
  // Each day gets its own copy of the exercises that were new, behind those it had.
  return days.map((day) => ({
    ...day,
    entries: [...day.entries.filter((entry) => !gone.has(entry)), ...structuredClone(further)],
  }));
}

/** New sets keep the weight, the effort and the rest that they don't tell themselves. */
function withSetsOf(entry: Entry, { exerciseData, exerciseNotes }: Entry): Entry {
  // The first old set stands for all: after 60 kg and 70 kg, every new set that tells no weight
  // gets 60.
  const before = entry.exerciseData?.[0]?.setMeasurements ?? [];
  const sets = structuredClone(exerciseData ?? []).map((set) => {
    const own = set.setMeasurements ?? [];
    // From 5 repetitions at 60 kg with 120 s rest, a new "4x8" keeps the weight and the rest,
    // while the old repetitions go. What the new set tells itself is never doubled.
    const kept = before.filter(
      ({ measurementCode: code }) =>
        /^(?:WEIGHT|RPE|REST)$/.test(code ?? '') &&
        !own.some(({ measurementCode }) => measurementCode === code),
    );
    return { ...set, setMeasurements: [...kept, ...own] };
  });
  return {
    ...entry,
    exerciseData: sets,
    measurementTemplate: toTemplate(sets),
    exerciseNotes: joinNotes(entry.exerciseNotes, exerciseNotes),
  };
}

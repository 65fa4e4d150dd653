/*
 * Compares several readings of one program and sorts the differences into those that a majority
 * settles and those left to a person. `buildReducedDiffResult` hands the readings to `compare`,
 * which walks from the program down through weeks, days, entries, sets and measurements, reading
 * values through the field lists of `fields.ts`. At each level it first compares which members
 * exist and goes down only into those that every reading has. What no majority settles is then
 * grouped: repeated differences become patterns, the others are gathered by location.
 */
import { groupBy } from '../../utils/groupBy.ts';
import type { CanonicalProgram, ProgramImportCandidate } from './CanonicalProgram.ts';
import {
  DAY_FIELDS,
  DAYS,
  ENTRIES,
  ENTRY_FIELDS,
  type ImportField,
  MEASUREMENT_FIELDS,
  PROGRAM_FIELDS,
  SET_FIELDS,
  SET_MEASUREMENTS,
  SETS,
  type Significance,
  WEEK_FIELDS,
  WEEKS,
} from './fields.ts';
import { findDay, findEntry, findSet, findWeek, locationOf, type Place } from './places.ts';

export interface CandidateValue {
  candidateId: string;
  value: string;
}

/** A difference that only the person can decide. */
export interface DiffDetail {
  path: string;
  place: Place;
  field: ImportField;
  significance: Significance;
  summary: string;
  values: CandidateValue[];
}

/** A difference that most readings agree on. */
export interface AutoResolvedValue {
  path: string;
  place: Place;
  field: ImportField;
  summary: string;
  strategy: 'majority';
  resolvedValue: string;
  /**
   * The ids of the readings in the majority; the others stand in `outliers` with what they say
   * instead.
   */
  agreeing: string[];
  outliers: CandidateValue[];
}

/** The same difference in several places, decided once. */
export interface ConflictPattern {
  /**
   * Made of the summary and the distinct values, so it holds neither the place nor which reading
   * says what.
   */
  signature: string;
  summary: string;
  valueOptions: string[];
  instances: DiffDetail[];
  count: number;
  significance: Significance;
}

export interface ConflictGroup {
  location: string;
  significance: Significance;
  summaries: string[];
  details: DiffDetail[];
}

export interface ReducedDiffResult {
  conflictGroups: ConflictGroup[];
  autoResolved: AutoResolvedValue[];
  conflictPatterns: ConflictPattern[];
  stats: {
    totalRawConflicts: number;
    autoResolvedCount: number;
    /**
     * Counts only the differences that occur once. Five undecided differences, three of them
     * alike, plus two settled ones give 7 raw, 2 resolved, 2 remaining and 1 pattern.
     */
    remainingConflicts: number;
    uniquePatterns: number;
  };
}

/** Texts that say the same: "3 x 10" and "3-x-10", or nothing and "-". */
export function toLooseValue(value: string): string {
  // These three are tested as they stand, before any rewriting. In the chain below, NFKC runs
  // first, so that a no-break space is a plain one by the time spaces become dashes, and lower
  // case comes before the words are dropped, so that "Use" goes as well.
  if (value === '' || value === 'null' || value === '-') return '';
  return value
    .normalize('NFKC')
    .toLowerCase()
    .replaceAll(/[–, ]/g, '-')
    .replaceAll(/\b(?:substitute|use)\b/g, '')
    .replaceAll(/\s+/g, ' ')
    .replaceAll(/\s*-\s*/g, '-')
    .trim();
}

/** What more than half of the readings say. Two readings can't outvote each other. */
export function findMajorityValue(values: readonly CandidateValue[]) {
  if (values.length < 3) return null;
  // Grouped by loose value, but the readings keep their own spelling: the result shows that of the
  // first reading in the group.
  const groups = groupBy(values, ({ value }) => toLooseValue(value));
  // Strictly more than half, so at most one group can pass and the order of the groups doesn't
  // matter. Of four readings, three that agree are enough, while two against two settle nothing.
  const group = [...groups.values()].find((agreeing) => agreeing.length > values.length / 2);
  if (!group) return null;
  return {
    resolvedValue: group[0]?.value ?? '',
    agreeing: group.map(({ candidateId }) => candidateId),
    outliers: values.filter((one) => !group.includes(one)),
  };
}

const RANK: Readonly<Record<Significance, number>> = { high: 2, medium: 1, low: 0 };
/**
 * An empty list gives "low", and the search never falls below what it has found.
 */
const highest = (list: readonly { significance: Significance }[]) =>
  list.reduce<Significance>(
    (best, one) => (RANK[one.significance] > RANK[best] ? one.significance : best),
    'low',
  );

/** Everything in which the readings differ, without what follows from a difference above it. */
function compare(candidates: readonly ProgramImportCandidate[]) {
  const details: DiffDetail[] = [];
  const autoResolved: AutoResolvedValue[] = [];
  const programs = candidates.map(({ canonicalProgram }) => canonicalProgram);

  // Reads one field from all readings and files a difference in exactly one of the two lists.
  // `isDifferent` skips the comparison of texts, for callers that have already found a difference
  // by other means.
  const compareField = (field: ImportField, place: Place, isDifferent?: boolean) => {
    const values = candidates.map(({ candidateId, canonicalProgram }) => ({
      candidateId,
      value: field.read(canonicalProgram, place),
    }));
    const isSame = ({ value }: CandidateValue) => value === values[0]?.value;
    // Nearly all values are equal as they stand, which costs much less to see.
    const differs =
      isDifferent ??
      (!values.every(isSame) && new Set(values.map(({ value }) => toLooseValue(value))).size > 1);
    if (!differs) return;
    const common = {
      path: [locationOf(place), place.measurement && `Measurement ${place.measurement}`, field.name]
        .filter(Boolean)
        .join(' -> '),
      place,
      field,
      summary: `${field.name.toLowerCase()} differs`,
    };
    const majority = findMajorityValue(values);
    // The spread adds the resolved value, the agreeing ids and the outliers. The significance is
    // kept only for what a person has to decide.
    if (majority) autoResolved.push({ ...common, strategy: 'majority', ...majority });
    else details.push({ ...common, significance: field.significance, values });
  };

  /** Compares which members there are, and gives those that every reading has: the others are settled with the list. */
  const compareMembers = <Key extends number | string>(
    field: ImportField,
    place: Place,
    keysOf: (program: CanonicalProgram) => Key[],
  ): Key[] => {
    // Sets, so that a key repeated within one reading counts once.
    const keys = programs.map((program) => new Set(keysOf(program)));
    const [first = new Set<Key>()] = keys;
    const shared = [...first].filter((key) => keys.every((one) => one.has(key)));
    // `shared` is the intersection, so a reading with more keys has one that another lacks. With
    // weeks 1, 2, 3 against 1, 2, the shared ones are 1 and 2, and the size 3 of the first reveals
    // the difference. Equal sizes everywhere mean equal sets.
    if (keys.some((one) => one.size !== shared.length)) compareField(field, place, true);
    return shared;
  };
  const compareFields = (fields: readonly ImportField[], place: Place) => {
    for (const field of fields) compareField(field, place);
  };

  compareFields(PROGRAM_FIELDS, {});
  // A week without a number counts as 0, so several of them would fall together into one key.
  // `withPlaces` fills such gaps.
  for (const week of compareMembers(WEEKS, {}, (one) =>
    one.programWeeks.map(({ weekNumber }) => weekNumber ?? 0),
  )) {
    const inWeek = { week };
    compareFields(WEEK_FIELDS, inWeek);
    const daysOf = (one: CanonicalProgram) =>
      (findWeek(one, inWeek)?.workoutProgramDays ?? []).map(({ dayNumber }) => dayNumber ?? 0);
    for (const day of compareMembers(DAYS, inWeek, daysOf)) {
      const inDay = { week, day };
      compareFields(DAY_FIELDS, inDay);
      const entriesOf = (one: CanonicalProgram) =>
        (findDay(one, inDay)?.workoutData ?? []).map(({ exerciseOrder }) => exerciseOrder);
      for (const exercise of compareMembers(ENTRIES, inDay, entriesOf)) {
        const inEntry = { week, day, exercise };
        compareFields(ENTRY_FIELDS, inEntry);
        const setsOf = (one: CanonicalProgram) =>
          (findEntry(one, inEntry)?.exerciseData ?? []).map(({ setNumber }) => setNumber);
        for (const set of compareMembers(SETS, inEntry, setsOf)) {
          const inSet = { week, day, exercise, set };
          compareFields(SET_FIELDS, inSet);
          const codesOf = (one: CanonicalProgram) =>
            (findSet(one, inSet)?.setMeasurements ?? []).map(({ measurementCode }) => measurementCode);
          // Measurements are matched by code and not by position, so their order within a set
          // makes no difference.
          for (const measurement of compareMembers(SET_MEASUREMENTS, inSet, codesOf)) {
            compareFields(MEASUREMENT_FIELDS, { ...inSet, measurement });
          }
        }
      }
    }
  }
  return { details, autoResolved };
}

/** What is left to ask: without what most agree on, and each repeated difference once. */
export function buildReducedDiffResult(candidates: readonly ProgramImportCandidate[]): ReducedDiffResult {
  const { details, autoResolved } =
    candidates.length > 1 ? compare(candidates) : { details: [], autoResolved: [] };
  // The values are sorted, so "5" against "6" and "6" against "5" give the same signature. They
  // are taken as written and not loosely, so another spelling makes another signature.
  const signatureOf = ({ summary, values }: DiffDetail) =>
    `${summary}::${[...new Set(values.map(({ value }) => value))].sort().join('||')}`;
  const bySignature = groupBy(details, signatureOf);
  const conflictPatterns = [...bySignature]
    .filter(([, instances]) => instances.length > 1)
    .map(([signature, instances]): ConflictPattern => ({
      signature,
      summary: instances[0]?.summary ?? '',
      valueOptions: [...new Set(instances.flatMap(({ values }) => values.map(({ value }) => value)))].sort(),
      instances,
      count: instances.length,
      significance: highest(instances),
    }))
    .sort((a, b) => RANK[b.significance] - RANK[a.significance] || b.count - a.count);
  // The counterpart of the filter above: each undecided difference ends up either in a pattern or
  // in a group, never in both.
  const single = [...bySignature.values()].flatMap((instances) => (instances.length === 1 ? instances : []));
  // Where the place yields no location text, the path stands in, so that such fields don't all
  // share one unnamed group.
  const conflictGroups = [...groupBy(single, ({ place, path }) => locationOf(place) || path)]
    .map(([location, inPlace]): ConflictGroup => ({
      location,
      significance: highest(inPlace),
      summaries: [...new Set(inPlace.map(({ summary }) => summary))],
      details: inPlace,
    }))
    .sort((a, b) => (a.location < b.location ? -1 : 1));
  return {
    conflictGroups,
    autoResolved,
    conflictPatterns,
    stats: {
      totalRawConflicts: details.length + autoResolved.length,
      autoResolvedCount: autoResolved.length,
      remainingConflicts: single.length,
      uniquePatterns: conflictPatterns.length,
    },
  };
}

/*
 * Turns a generated workout into planned workout entries, and derives the title, the insights by
 * code and the highest group id in use. Catalogue lookups work on normalised codes, so a map
 * passed in must have been keyed the same way. For each exercise the catalogue's measurement codes
 * decide the load and time columns, these name the planned values, and the values become
 * placeholders in sets that start uncompleted.
 */
import type { ExerciseListItem } from '../exercises/Exercise.ts';
import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import { emptyMeasurement } from '../measurements/measurementSchema.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { createWorkoutData } from '../workout/createWorkoutData.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { OptimGoal } from '../progression/goals.ts';
import { MUSCLE_BUCKETS, type MuscleBucket } from './muscleBuckets.ts';
import type { OptimDemoResult, OptimExercise, OptimSet, OptimSplit } from './types.ts';
import type { WeightInsight } from './weightInsight.ts';

export type CatalogByCode = ReadonlyMap<string, ExerciseListItem>;

/** The first of two exercises with one code counts. */
export function buildCatalogByCode(items: readonly ExerciseListItem[]): Map<string, ExerciseListItem> {
  const byCode = new Map<string, ExerciseListItem>();
  for (const item of items) {
    const code = normalizeCode(item.exerciseCode);
    // Items whose code is empty after normalising are left out, so a blank code can't match one of
    // them.
    if (code && !byCode.has(code)) byCode.set(code, item);
  }
  return byCode;
}

/**
 * Only insights with a message get in. When two exercises share a code the later one wins, unlike
 * in the catalogue map.
 */
export const buildWeightInsightsByCode = ({ exercises }: OptimDemoResult): Map<string, WeightInsight> =>
  new Map(
    exercises.flatMap(({ code, weightInsight }) =>
      weightInsight?.message ? [[normalizeCode(code), weightInsight] as const] : [],
    ),
  );

/**
 * The leading 0 is the answer for a null or empty list, where Math.max without arguments would
 * give -Infinity. Entries without a group count as 0.
 */
export const maxExerciseGroupId = (entries: readonly WorkoutDataEntry[] | null | undefined) =>
  Math.max(0, ...(entries ?? []).map(({ exerciseGroupId }) => exerciseGroupId ?? 0));

/**
 * The generated exercises as a workout in which all values are planned, and the codes that the catalogue doesn't
 * have.
 */
export function buildWorkoutDataFromOptim(
  { exercises }: Pick<OptimDemoResult, 'exercises'>,
  catalog: CatalogByCode,
): { workoutData: WorkoutDataEntry[]; missingCatalogCodes: string[] } {
  const missingCatalogCodes: string[] = [];
  const workoutData = exercises.map((exercise, exerciseOrder): WorkoutDataEntry => {
    const item = catalog.get(normalizeCode(exercise.code));
    // The exercise is still built from its generated name and code. A code that is missing twice
    // is listed twice.
    if (!item) missingCatalogCodes.push(exercise.code);
    const { groupId, groupType } = exercise;
    // Spread order matters: a name from the catalogue replaces the generated one, while the
    // generated code, as it was given, replaces the catalogue's.
    const entry = createWorkoutData({
      exercise: { exerciseName: exercise.name, ...item, exerciseCode: exercise.code },
      exerciseOrder,
      exerciseGroupId: groupId,
      exerciseGroupType: groupType === 'superset' ? 'SUPERSET' : groupType === 'circuit' ? 'CIRCUIT' : null,
    });
    const exerciseData = toSets(
      exercise,
      (item?.exerciseMeasurements ?? []).map(normalizeCode).filter(Boolean),
    );
    const template = entry.measurementTemplate ?? [];
    // Codes that the sets use but the template lacks are appended, so each planned value has a
    // column. A template of REPS and WEIGHT with sets that also carry REST gains REST, without a
    // preferred unit.
    const codes = new Set(
      exerciseData.flatMap((set) => (set.setMeasurements ?? []).map((one) => one.measurementCode)),
    );
    for (const { measurementCode } of template) codes.delete(measurementCode);
    const added = [...codes].map((measurementCode) => ({ measurementCode, preferredUnit: null }));
    return { ...entry, exerciseData, measurementTemplate: [...template, ...added] };
  });
  return { workoutData, missingCatalogCodes };
}

const LOAD_CODES: readonly string[] = ['WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT', 'BODYWEIGHT_MINUS_ASSISTANCE'];
const TIME_CODES: readonly string[] = ['DURATION', 'HOLD_DURATION'];

/**
 * Picks the column for the planned kilograms. The exercise's own flag outranks the catalogue. Null
 * means that the weight isn't planned at all, which happens when assistance is the only load
 * column; codes without any load column, such as REPS alone, still give WEIGHT.
 */
function findLoadCode({ weightedBodyweight }: OptimExercise, codes: readonly string[]): string | null {
  if (weightedBodyweight) return 'BODYWEIGHT_PLUS_WEIGHT';
  if (codes.length === 0 || codes.includes('WEIGHT')) return 'WEIGHT';
  if (codes.includes('BODYWEIGHT_PLUS_WEIGHT')) return 'BODYWEIGHT_PLUS_WEIGHT';
  return codes.includes('BODYWEIGHT_MINUS_ASSISTANCE') ? null : 'WEIGHT';
}

function toSets(exercise: OptimExercise, codes: readonly string[]): ExerciseSet[] {
  const loadCode = findLoadCode(exercise, codes);
  // DURATION wins when the exercise has both time columns, and is the fallback when it has
  // neither.
  const timeCode = TIME_CODES.find((code) => codes.includes(code)) ?? 'DURATION';
  // Rest is decided for the exercise as a whole: rests of 90 and 0 plan both, the 0 included,
  // while all zeros plan no rest column.
  const hasRest = exercise.sets.some(({ restSeconds }) => restSeconds > 0);
  return exercise.sets.map((set, index) => {
    const planned = plannedValues(set, loadCode, timeCode, hasRest);
    return {
      setNumber: index + 1,
      setType: set.isAmrap ? 'failure' : set.setType === 'warmup' ? 'warmup' : null,
      setCompleted: false,
      setMeasurements: toMeasurements(planned, codes),
    };
  });
}

function plannedValues(
  set: OptimSet,
  loadCode: string | null,
  timeCode: string,
  hasRest: boolean,
): Map<string, number> {
  // A pair drops out when its code or its value is null; a value of 0 stays. Distance is planned
  // in kilometres, so 400 metres become 0.4.
  const values: [string | null, number | null][] = [
    ['REPS', set.reps],
    [loadCode, set.weightKg],
    [timeCode, set.durationSeconds],
    ['DISTANCE', set.distanceMeters === null ? null : set.distanceMeters / 1000],
    ['REST', hasRest ? set.restSeconds : null],
    ['RPE', set.targetRpe],
  ];
  return new Map(values.filter((value): value is [string, number] => value[0] !== null && value[1] !== null));
}

/** The exercise's own columns first, in their order, then what is planned besides. */
function toMeasurements(planned: ReadonlyMap<string, number>, codes: readonly string[]): SetMeasurement[] {
  const hasLoad = LOAD_CODES.some((code) => planned.has(code));
  // An unplanned column stays visible unless it is a time column, or a load column while another
  // one holds the load. With columns REPS, HOLD_DURATION and WEIGHT, and REPS and
  // BODYWEIGHT_PLUS_WEIGHT planned, the set shows just the two planned ones.
  const isShown = (code: string) =>
    planned.has(code) || !(TIME_CODES.includes(code) || (hasLoad && LOAD_CODES.includes(code)));
  return [...new Set([...codes.filter(isShown), ...planned.keys()])].map((code) => ({
    ...emptyMeasurement(code),
    measurementPlaceholder: planned.get(code) ?? null,
  }));
}

const SPLIT_TITLES: Partial<Record<OptimSplit, Phrase>> = {
  upper: phrase('Upper Body'),
  lower: phrase('Lower Body'),
  push: phrase('Push Day'),
  pull: phrase('Pull Day'),
};

/** Named after what it trains: "Chest & Arms", or else after its split. */
export function generateOptimWorkoutTitle(
  { exercises }: { exercises: readonly Pick<OptimExercise, 'phase' | 'primaryBucket'>[] },
  t: Translate,
  { split, customMuscles }: { split?: OptimSplit; customMuscles?: boolean } = {},
): string {
  const trained = exercises.filter(({ phase }) => phase === 'strength' || phase === 'core');
  // Each bucket counts once, in the order of first appearance, which is also the order in the
  // title. Exercises without a bucket add nothing.
  const buckets = [...new Set(trained.flatMap(({ primaryBucket }) => primaryBucket ?? []))];
  const label = (bucket: MuscleBucket) =>
    t(MUSCLE_BUCKETS.find(({ key }) => key === bucket)?.label ?? phrase('Workout'));
  const [first, second, ...more] = buckets;
  if (first && !second) return label(first);
  if (first && second && more.length === 0)
    return t('{first} & {second}', { first: label(first), second: label(second) });
  // Reached with no bucket or with three and more. Custom muscles outrank the split, and a split
  // without a title of its own ends as "Full Body".
  if (customMuscles) return t('Custom Mix');
  // The legs were still tired.
  if (split === 'fresh' && !buckets.includes('legs')) return t('Upper Body');
  return t((split && SPLIT_TITLES[split]) ?? phrase('Full Body'));
}

export const OPTIM_GOAL_SET_SHAPES: Readonly<Record<OptimGoal, Phrase>> = {
  strength: phrase('Heavy up front: 3 to 6 sets of 3 to 6 reps, lighter work after.'),
  bodybuilding: phrase('Volume first: 3 to 6 sets of 5 to 10 reps, then higher reps.'),
  general: phrase('Balanced: 3 to 5 sets of 5 to 12 reps. Nothing extreme.'),
  muscleTone: phrase('Lighter sets of 8 to 12 reps, spread over more exercises.'),
  powerlifting: phrase('One heavy competition lift first, then accessory work.'),
  olympic: phrase('Technique volume: 6 to 12 sets of 1 to 4 reps. Long set lists.'),
};

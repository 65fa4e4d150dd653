import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import { isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { prescribedRange } from '../progression/planRepRange.ts';
import { progressionAdditionalData } from '../progression/progressionEntry.ts';
import { isPlannedSet } from '../progression/progressionSets.ts';
import { withPlanned } from '../progression/withPlanned.ts';
import { parseAdditionalData } from '../workout/workoutDataTypes.ts';
import { readWorkout } from '../workout/readWorkout.ts';
import { isKeptAlone } from './keptAlone.ts';

/** What everybody in a session has of an exercise: what it is, and which sets it has. Nobody's values are in it. */
export type StructureExercise = WorkoutDataEntry & { exerciseData: ExerciseSet[] };

/** Each person's own in `additionalData`: how their loads progress, and what they picked or did. */
const OWN_DATA = [
  'prescription',
  'progressionLocks',
  'excludeFromProgression',
  'generatedTargetsVersion',
  'loadsChosenAtMs',
  'loadsWrittenAtMs',
  'recoveryEndedAt',
  'selectedExerciseCode',
  'selectedExerciseName',
  'selectedExerciseThumbnailUrl',
];

/** These come from each phone's own catalogue and language. */
const NAMING = ['exerciseName', 'exerciseThumbnailUrl', 'exerciseThumbnailPending'] as const;

type Data = Record<string, unknown>;

const pickData = (data: Data | null, isPicked: (key: string) => boolean): Data =>
  Object.fromEntries(Object.entries(data ?? {}).filter(([key]) => isPicked(key)));

const toSharedData = (entry: WorkoutDataEntry) =>
  pickData(parseAdditionalData(entry), (key) => !OWN_DATA.includes(key));

/** How this phone names an exercise. */
const namingOf = (entry: WorkoutDataEntry): Partial<WorkoutDataEntry> =>
  Object.fromEntries(NAMING.flatMap((field) => (field in entry ? [[field, entry[field]]] : [])));

export const findColumn = (columns: readonly SetMeasurement[] | undefined, code: string) =>
  columns?.find(({ measurementCode }) => measurementCode === code);

/**
 * A column as it is shared. Its plan and unit are those that came first: every phone has its own, and they would rewrite
 * each other's. The weight that one person plans is no plan for another.
 */
function toSharedColumn(
  { measurementCode, measurementPlaceholder, preferredUnit }: SetMeasurement,
  known: SetMeasurement | undefined,
): SetMeasurement {
  return {
    measurementCode,
    preferredUnit: (known ? known.preferredUnit : preferredUnit) ?? null,
    measurementPlaceholder: GYM_WEIGHT_CODES.has(measurementCode)
      ? null
      : ((known ? known.measurementPlaceholder : measurementPlaceholder) ?? null),
  };
}

/** The repetitions that the plan asks of everybody, such as 8-12. In an open workout one's own target stands there. */
function plannedRepsOf(entry: WorkoutDataEntry) {
  const { prescription } = progressionAdditionalData(entry);
  const range = prescription?.rule === 'fixed' ? null : prescribedRange(prescription);
  return range && (range[0] === range[1] ? range[1] : range.join('-'));
}

/** An exercise as it is shared. `previous` is how it was shared before. */
export function toStructureExercise(
  local: WorkoutDataEntry,
  previous: StructureExercise | null,
): StructureExercise {
  const {
    collabId: _id,
    entryKey: _key,
    exerciseOrder: _place,
    exerciseNotes: _notes,
    exerciseData = [],
    measurementTemplate,
    ...shared
  } = local;
  const known = new Map((previous?.exerciseData ?? []).map((set) => [set.collabSetId, set.setMeasurements]));
  const reps = plannedRepsOf(local);
  const sets = exerciseData
    .filter(({ collabSetId }) => collabSetId && !isKeptAlone(collabSetId))
    .map((set) => (reps && isPlannedSet(set) ? withPlanned(set, { REPS: reps }) : set));
  /** A value in a column that the others don't have, such as an effort that somebody told, is that person's own. */
  const isShared = (setId: string | undefined, { measurementCode, measurementValue }: SetMeasurement) => {
    const columns = known.get(setId);
    return !columns || isEmptyValue(measurementValue) || Boolean(findColumn(columns, measurementCode));
  };
  for (const field of NAMING) delete shared[field];
  return {
    ...shared,
    ...namingOf(previous && previous.exerciseCode === local.exerciseCode ? previous : local),
    additionalData: toSharedData(local),
    ...(measurementTemplate && {
      measurementTemplate: measurementTemplate.map((column) =>
        toSharedColumn(column, findColumn(previous?.measurementTemplate, column.measurementCode)),
      ),
    }),
    exerciseData: sets.map(
      ({ collabSetId, setType = null, isDropsetStart = null, setMeasurements = [] }, at): ExerciseSet => ({
        ...(collabSetId && { collabSetId }),
        setNumber: at + 1,
        setType,
        isDropsetStart,
        setMeasurements: setMeasurements
          .filter((one) => isShared(collabSetId, one))
          .map((one) => toSharedColumn(one, findColumn(known.get(collabSetId), one.measurementCode))),
      }),
    ),
  };
}

/** The shared fields laid over one's own, without the sets. */
export function withSharedFields(
  own: WorkoutDataEntry | null,
  { exerciseData: _sets, measurementTemplate, ...structure }: StructureExercise,
): WorkoutDataEntry {
  const data = {
    ...toSharedData(structure),
    ...pickData(own && parseAdditionalData(own), (key) => OWN_DATA.includes(key)),
  };
  return {
    ...own,
    ...structure,
    ...(own && namingOf(own)),
    additionalData: Object.keys(data).length > 0 ? data : (own?.additionalData ?? null),
    ...(measurementTemplate && {
      measurementTemplate: measurementTemplate.map(
        (column) => findColumn(own?.measurementTemplate, column.measurementCode) ?? column,
      ),
    }),
  };
}

/** The same text for the same content, whatever the order of its fields. */
export const stableStringify = (value: unknown): string =>
  JSON.stringify(value, (_key, one: unknown) =>
    isRecord(one) ? Object.fromEntries(Object.entries(one).sort(([a], [b]) => (a < b ? -1 : 1))) : one,
  );

const parsed = new Map<string, StructureExercise | null>();
const MOST_PARSED = 200;

/** Null for what is no exercise: others may have written anything. */
export function parseStructureExercise(text: string): StructureExercise | null {
  const known = parsed.get(text);
  if (known !== undefined) return known;
  if (parsed.size >= MOST_PARSED) parsed.clear();
  const structure = readStructure(text);
  parsed.set(text, structure);
  return structure;
}

function readStructure(text: string): StructureExercise | null {
  try {
    const record: unknown = JSON.parse(text);
    const [entry] = isRecord(record) ? (readWorkout({ workoutData: [record] }).workoutData ?? []) : [];
    return entry ? { ...entry, exerciseData: entry.exerciseData ?? [] } : null;
  } catch {
    return null;
  }
}

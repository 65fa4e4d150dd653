import { normalizeCode } from '../../utils/normalizeCode.ts';
import { MEASUREMENT_DATA } from './measurementData.table.ts';
import { emptyMeasurement, getWorkoutMeasurementSchema } from './measurementSchema.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from './WorkoutDataEntry.ts';

const INTERVAL_SECONDS = 30;

/** What the measurement menu of an exercise is drawn from. */
export interface MeasurementToggleState {
  templateMeasurements: SetMeasurement[];
  currentMeasurements: SetMeasurement[];
  templateMeasurementCodes: string[];
  currentMeasurementCodes: string[];
  showIntervalToggle: boolean;
  isIntervalEnabled: boolean;
  isRpeEnabled: boolean;
  showRepsSubToggle: boolean;
  canTurnOffInterval: boolean;
  canTurnOffRpe: boolean;
  canTurnOffHeartRate: boolean;
}

export function getWorkoutMeasurementToggleState(entry: WorkoutDataEntry): MeasurementToggleState {
  const schema = getWorkoutMeasurementSchema(entry);
  const codes = schema.map((column) => column.measurementCode);
  const fields = fieldsOf(schema);
  const isIntervalEnabled = codes.includes('DURATION');
  const isRpeEnabled = codes.includes('RPE');
  return {
    templateMeasurements: schema,
    currentMeasurements: schema,
    templateMeasurementCodes: codes,
    currentMeasurementCodes: codes,
    showIntervalToggle: codes.includes('REPS') && !isIntervalEnabled,
    isIntervalEnabled,
    isRpeEnabled,
    showRepsSubToggle: isIntervalEnabled && !isRpeEnabled,
    canTurnOffInterval: fields.some((code) => code !== 'DURATION'),
    canTurnOffRpe: fields.some((code) => code !== 'RPE'),
    canTurnOffHeartRate: fields.some((code) => code !== 'HEART_RATE'),
  };
}

/** A planned rest has no column, so a set with nothing else couldn't be logged. */
const fieldsOf = (schema: readonly SetMeasurement[]) =>
  schema.map((column) => column.measurementCode).filter((code) => normalizeCode(code) !== 'REST');

/** Turns the timed column on or off. */
export function toggleWorkoutInterval(entry: WorkoutDataEntry): WorkoutDataEntry {
  if (!entry.exerciseData?.length) return entry;
  if (hasColumn(entry, 'DURATION')) return withoutColumn(entry, 'DURATION');
  const value = { measurementCode: 'DURATION', preferredUnit: null, measurementValue: INTERVAL_SECONDS };
  return withColumn(entry, 'DURATION', value);
}

/**
 * Switches one column on or off. The last column stays, because a set without columns can't be logged. Only
 * repetitions are replaced by time.
 */
export function toggleWorkoutMeasurement(entry: WorkoutDataEntry, code: string): WorkoutDataEntry {
  if (!hasColumn(entry, code)) return withColumn(entry, code, startingMeasurement(code));
  const fallback = getWorkoutMeasurementDisableFallback(entry.exerciseData ?? [], code);
  if (fallback) {
    return withoutColumn(withColumn(entry, fallback, startingMeasurement(fallback)), code);
  }
  const isOnlyField = fieldsOf(getWorkoutMeasurementSchema(entry)).every((one) =>
    isCode(code)({ measurementCode: one }),
  );
  return isOnlyField ? entry : withoutColumn(entry, code);
}

/** The column to switch to when repetitions, the only effort of these sets, are turned off. */
export function getWorkoutMeasurementDisableFallback(
  sets: readonly ExerciseSet[],
  code: string,
): 'DURATION' | null {
  if (normalizeCode(code) !== 'REPS') return null;
  const efforts = new Set(
    sets
      .flatMap((set) => set.setMeasurements ?? [])
      .map((measurement) => normalizeCode(measurement.measurementCode))
      .filter((one) => one && one !== 'REST' && one !== 'RPE'),
  );
  return efforts.size === 1 && efforts.has('REPS') ? 'DURATION' : null;
}

const metricUnit = (code: string) => MEASUREMENT_DATA[code]?.metricUnits[0];

const startingMeasurement = (measurementCode: string): SetMeasurement => ({
  measurementCode,
  preferredUnit: null,
  measurementValue: metricUnit(measurementCode)?.defaultValue ?? null,
});

const isCode = (code: string) => (measurement: SetMeasurement) =>
  normalizeCode(measurement.measurementCode) === normalizeCode(code);

const hasColumn = (entry: WorkoutDataEntry, code: string) =>
  getWorkoutMeasurementSchema(entry).some(isCode(code));

/**
 * What a column that was turned off held in each set, and where it stood. It is not stored: it only undoes a mistaken
 * switch.
 */
const TURNED_OFF = Symbol('turned off');
type SetWithMemory = ExerciseSet & { [TURNED_OFF]?: SetMeasurement[] };
type EntryWithMemory = WorkoutDataEntry & { [TURNED_OFF]?: SetMeasurement[] };

function withColumn(entry: WorkoutDataEntry, code: string, inSets: SetMeasurement): WorkoutDataEntry {
  return {
    ...entry,
    measurementTemplate: templateWith(entry, code),
    ...(entry.exerciseData && {
      exerciseData: entry.exerciseData.map((set: SetWithMemory) => ({
        ...set,
        setMeasurements: [
          ...(set.setMeasurements ?? []),
          set[TURNED_OFF]?.find(isCode(code)) ?? { ...inSets },
        ],
      })),
    }),
  };
}

function withoutColumn(entry: EntryWithMemory, code: string): EntryWithMemory {
  const others = (measurements: SetMeasurement[] | undefined) =>
    (measurements ?? []).filter((measurement) => !isCode(code)(measurement));
  return {
    ...entry,
    [TURNED_OFF]: entry[TURNED_OFF] ?? getWorkoutMeasurementSchema(entry),
    measurementTemplate: others(entry.measurementTemplate),
    ...(entry.exerciseData && {
      exerciseData: entry.exerciseData.map((set: SetWithMemory) => ({
        ...set,
        setMeasurements: others(set.setMeasurements),
        [TURNED_OFF]: [...others(set[TURNED_OFF]), ...(set.setMeasurements ?? []).filter(isCode(code))],
      })),
    }),
  };
}

function templateWith(entry: EntryWithMemory, code: string): SetMeasurement[] {
  const template = entry.measurementTemplate ?? [];
  if (template.some(isCode(code))) return template;
  const former = entry[TURNED_OFF] ?? [];
  if (!former.some(isCode(code))) return insertColumn(template, code);
  const placeOf = ({ measurementCode }: SetMeasurement) => {
    const place = former.findIndex(isCode(measurementCode));
    return place < 0 ? former.length : place;
  };
  return insertColumn(getWorkoutMeasurementSchema(entry), code).sort((a, b) => placeOf(a) - placeOf(b));
}

/** Repetitions stand first, time and effort last, the rest before the effort. */
function insertColumn(template: SetMeasurement[], code: string): SetMeasurement[] {
  const column = {
    ...emptyMeasurement(code),
    preferredUnit: metricUnit(code)?.unitCode ?? null,
  };
  if (code === 'REPS') return [column, ...template];
  const effort = code === 'DURATION' ? -1 : template.findIndex(isCode('RPE'));
  return effort < 0
    ? [...template, column]
    : [...template.slice(0, effort), column, ...template.slice(effort)];
}

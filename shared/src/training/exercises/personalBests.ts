import { roundTo } from '../../units/numberText.ts';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import { isWarmupSet } from '../workout/sets/isWarmupSet.ts';
import { estimateOneRepMax, UNRATED_RPE } from '../workout/sets/oneRepMax.ts';
import {
  calculateSetScore,
  isLowerBetterMeasurement,
  isScoredMeasurement,
} from '../workout/sets/setScore.ts';
import type { ExerciseSet, MeasurementValue, SetMeasurement } from '../measurements/WorkoutDataEntry.ts';
import { addRepsAtWeight, type RepsAtWeight } from './repsAtWeight.ts';

/** The records of one exercise, as the server keeps them and the device computes them. */
export interface PersonalBestData {
  personalBestMeasurements?: PersonalBestMeasurement[];
  /** The scored measurements of the set with the highest score. */
  personalBestSet?: SetMeasurement[];
  estimatedOneRepMax?: OneRepMaxRecord;
  bestRepsAtWeight?: RepsAtWeight[];
}

export interface PersonalBestMeasurement {
  measurementCode: string;
  /** In the stored unit. The server may send a text. */
  personalBestValue: MeasurementValue;
}

export interface OneRepMaxRecord {
  /** Kilograms. */
  value: number;
  unit: 'KG';
  /** When the log that gave it was finished. */
  calculatedAt?: string;
  sourceWeight: number;
  sourceReps: number;
  sourceRpe: number;
  /** The set was not rated. */
  sourceRpeAssumed: boolean;
  sourceMeasurementCode: LoadCode;
}

export type LoadCode = 'WEIGHT' | 'BODYWEIGHT_PLUS_WEIGHT';

export interface LoadAndReps {
  weight: number;
  reps: number;
  rpe: number | null;
  weightCode: LoadCode;
}

/** What a set lifted and how often, or null when it tells no load. */
export function readSetLoadAndReps(set: ExerciseSet): LoadAndReps | null {
  const weightCode = findMeasurement(set, 'WEIGHT') ? 'WEIGHT' : 'BODYWEIGHT_PLUS_WEIGHT';
  const read = (code: string) => readNumber(findMeasurement(set, code)?.measurementValue);
  const weight = read(weightCode);
  const reps = Math.round(read('REPS') ?? 0);
  if (weight === null || weight <= 0 || reps < 1) return null;
  return { weight, reps, rpe: read('RPE'), weightCode };
}

/** Whether a value can be a record at all: doing nothing is one only where less is better. */
export function isRecordValue(code: string, value: number | null): value is number {
  if (!code || value === null || !isScoredMeasurement(code)) return false;
  return value > 0 || (value === 0 && isLowerBetterMeasurement(code));
}

export const isBetterValue = (code: string, value: number, than: number) =>
  isLowerBetterMeasurement(code) ? value < than : value > than;

/** The records that one exercise's sets hold, without warm-ups and those marked as not done. */
export function personalBestDataFromSets(
  sets: readonly ExerciseSet[],
  calculatedAt?: string | null,
): PersonalBestData | null {
  return mergePersonalBestData(
    ...sets
      .filter((set) => set.setCompleted !== false && !isWarmupSet(set))
      .map((set) => recordsOfSet(set, calculatedAt)),
  );
}

function recordsOfSet(set: ExerciseSet, calculatedAt?: string | null): PersonalBestData | null {
  const scored = (set.setMeasurements ?? []).filter(({ measurementCode, measurementValue }) =>
    isRecordValue(measurementCode, readNumber(measurementValue)),
  );
  if (scored.length === 0) return null;
  const records: PersonalBestData = {
    personalBestMeasurements: scored.map(({ measurementCode, measurementValue = null }) => ({
      measurementCode,
      personalBestValue: measurementValue,
    })),
    personalBestSet: scored,
  };
  const load = readSetLoadAndReps(set);
  if (!load) return records;
  const estimatedOneRepMax = toOneRepMaxRecord(load, set, calculatedAt);
  return {
    ...records,
    bestRepsAtWeight: addRepsAtWeight([], load),
    ...(estimatedOneRepMax && { estimatedOneRepMax }),
  };
}

function toOneRepMaxRecord(
  { weight, reps, rpe, weightCode }: LoadAndReps,
  { setCompleted }: ExerciseSet,
  calculatedAt?: string | null,
): OneRepMaxRecord | null {
  const value = estimateOneRepMax({ weight, reps, rpe, setCompleted });
  if (value === null) return null;
  return {
    value: roundTo(value, 2),
    unit: 'KG',
    ...(calculatedAt && { calculatedAt }),
    sourceWeight: weight,
    sourceReps: reps,
    sourceRpe: rpe ?? UNRATED_RPE,
    sourceRpeAssumed: rpe === null,
    sourceMeasurementCode: weightCode,
  };
}

/** The best of several records. Of equal ones the first stays, with the fields that the server added. */
export function mergePersonalBestData(
  ...records: readonly (PersonalBestData | null | undefined)[]
): PersonalBestData | null {
  const measurements = new Map<string, PersonalBestMeasurement & { personalBestValue: number }>();
  let personalBestSet: SetMeasurement[] | undefined;
  let bestScore = -Infinity;
  let estimatedOneRepMax: OneRepMaxRecord | undefined;
  let bestRepsAtWeight: RepsAtWeight[] = [];

  for (const record of records) {
    if (!record) continue;
    for (const entry of record.personalBestMeasurements ?? []) {
      const { measurementCode: code } = entry;
      const personalBestValue = readNumber(entry.personalBestValue);
      if (!isRecordValue(code, personalBestValue)) continue;
      const held = measurements.get(code);
      if (held && !isBetterValue(code, personalBestValue, held.personalBestValue)) continue;
      measurements.set(code, { ...entry, personalBestValue });
    }
    if (record.personalBestSet) {
      const score = calculateSetScore({ setNumber: 1, setMeasurements: record.personalBestSet });
      if (!personalBestSet || score > bestScore) {
        personalBestSet = record.personalBestSet;
        bestScore = score;
      }
    }
    const oneRepMax = record.estimatedOneRepMax;
    if (oneRepMax && Number.isFinite(oneRepMax.value) && oneRepMax.value > (estimatedOneRepMax?.value ?? 0)) {
      estimatedOneRepMax = oneRepMax;
    }
    for (const entry of record.bestRepsAtWeight ?? []) {
      bestRepsAtWeight = addRepsAtWeight(bestRepsAtWeight, entry);
    }
  }

  if (measurements.size === 0 && !personalBestSet && !estimatedOneRepMax && bestRepsAtWeight.length === 0) {
    return null;
  }
  return {
    personalBestMeasurements: [...measurements.values()],
    ...(personalBestSet && { personalBestSet }),
    ...(estimatedOneRepMax && { estimatedOneRepMax }),
    ...(bestRepsAtWeight.length > 0 && { bestRepsAtWeight }),
  };
}

/** The best value of one kind, as a number. Null without one. */
export const personalBestOf = ({ personalBestMeasurements = [] }: PersonalBestData, code: string) =>
  readNumber(personalBestMeasurements.find((best) => best.measurementCode === code)?.personalBestValue);

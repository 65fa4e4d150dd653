import { addSet, changeSet, enterMeasurement } from '../workout/sets/editSets.ts';
import { nextSetNumber } from '../workout/sets/setNumbers.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { roundTo } from '../../units/numberText.ts';

/** A lap as it is logged. */
export interface RecordedLap {
  seconds: number;
  /** The length of the course, where it is known. */
  meters?: number | null | undefined;
}

const isPositive = (value: number | null | undefined): value is number => Number(value) > 0;

export const calcSpeedKmh = (meters: number | null | undefined, seconds: number | null | undefined) =>
  isPositive(meters) && isPositive(seconds) ? meters / 1000 / (seconds / 3600) : null;

/** Seconds for a hundred metres or yards, as swimmers count. */
export const calcPacePer100Sec = (seconds: number | null | undefined, distance: number | null | undefined) =>
  isPositive(seconds) && isPositive(distance) ? seconds / (distance / 100) : null;

interface LapSetWrite {
  /** The set's place after the one that the laps begin with. */
  setOffset: number;
  /** In stored units. */
  measurements: { code: string; value: number }[];
}

/** One set for each lap. */
export const buildLapSetWrites = (
  laps: readonly RecordedLap[],
  measurementCodes: readonly string[],
): LapSetWrite[] =>
  laps.map(({ seconds, meters }, setOffset) => {
    const speed = measurementCodes.includes('SPEED') ? calcSpeedKmh(meters, seconds) : null;
    return {
      setOffset,
      measurements: [
        { code: 'LAPS', value: 1 },
        { code: 'DURATION', value: Math.max(1, Math.round(seconds)) },
        ...(isPositive(meters) ? [{ code: 'DISTANCE', value: roundTo(meters / 1000, 5) }] : []),
        ...(speed === null ? [] : [{ code: 'SPEED', value: roundTo(speed, 2) }]),
      ],
    };
  });

/** Logs laps as done sets, from this set on. The entry gets more sets where it has too few. */
export function logLaps(
  entry: WorkoutDataEntry,
  firstSetNumber: number,
  laps: readonly RecordedLap[],
): WorkoutDataEntry {
  const codes = (entry.exerciseData?.[0]?.setMeasurements ?? []).map(
    ({ measurementCode }) => measurementCode,
  );
  return buildLapSetWrites(laps, codes).reduce((current, { setOffset, measurements }) => {
    const setNumber = firstSetNumber + setOffset;
    const roomy = nextSetNumber(current.exerciseData ?? []) <= setNumber ? addSet(current) : current;
    const written = measurements
      .filter(({ code }) => codes.includes(code))
      .reduce((one, { code, value }) => enterMeasurement(one, setNumber, code, value), roomy);
    return changeSet(written, setNumber, (set) => ({ ...set, setCompleted: true }));
  }, entry);
}

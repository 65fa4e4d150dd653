import { isEmptyValue, readNumber } from '../../training/measurements/measurementValue.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type {
  ExerciseSet,
  SetMeasurement,
  WorkoutDataEntry,
} from '../../training/measurements/WorkoutDataEntry.ts';
import { getWorkoutEntryKey } from '../../training/workout/workoutEntries.ts';
import {
  distanceUnitFor,
  DURATION_CODES,
  measurementWord,
  toDisplayNumber,
  WEIGHT_CODES,
  weightUnitOf,
} from './setUnits.ts';
import type { GptExercise, GptSet, GptWorkoutSnapshot } from './WorkoutSnapshot.ts';

export interface WorkoutFacts {
  entries: readonly WorkoutDataEntry[];
  measurementSystem: MeasurementSystem;
  workoutTitle: string;
  timerStartedAt: string | null;
  isTimerRunning: boolean;
  elapsedSeconds: number;
  restTimerEndsAtMs: number | null;
  /** In the layouts that show one exercise at a time. */
  focusedEntryKey: string | null;
  lastLogged?: GptWorkoutSnapshot['lastLogged'] | null;
  nowMs: number;
}

/** The exercises in their order, without notes, videos and the like. Spoken numbers count these. */
export const listGptExercises = (entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] =>
  entries
    .filter((entry) => !entry.workoutDataType)
    .toSorted((a, b) => (a.exerciseOrder ?? 0) - (b.exerciseOrder ?? 0));

export function resolveGptExercise(entries: readonly WorkoutDataEntry[], number: number) {
  const entry = listGptExercises(entries)[number - 1];
  return entry ? { entry, entryKey: getWorkoutEntryKey(entry) } : null;
}

const nameOf = ({ exerciseName, exerciseCode }: WorkoutDataEntry) =>
  exerciseName || exerciseCode || 'Exercise';

export function buildGptWorkoutSnapshot(facts: WorkoutFacts): GptWorkoutSnapshot {
  const { measurementSystem, focusedEntryKey, lastLogged } = facts;
  const entries = listGptExercises(facts.entries);
  const exercises = entries.map((entry, at) => describeExercise(entry, at + 1, measurementSystem));
  const open = exercises.find(({ sets }) => sets.some(({ done }) => !done));
  const focused =
    exercises[entries.findIndex((entry) => focusedEntryKey && getWorkoutEntryKey(entry) === focusedEntryKey)];
  const remainingSeconds = Math.round(((facts.restTimerEndsAtMs ?? 0) - facts.nowMs) / 1000);
  return {
    title: facts.workoutTitle,
    status: !facts.timerStartedAt ? 'not_started' : facts.isTimerRunning ? 'in_progress' : 'paused',
    elapsedSeconds: Math.round(facts.elapsedSeconds),
    weightUnit: weightUnitOf(measurementSystem),
    exercises,
    ...(open && {
      next: {
        exercise: open.index,
        set: open.sets.find(({ done }) => !done)?.n ?? 0,
        name: open.name,
      },
    }),
    ...(focused && { current: { exercise: focused.index, name: focused.name } }),
    ...(lastLogged && { lastLogged }),
    ...(remainingSeconds > 0 && { restTimer: { remainingSeconds } }),
  };
}

function describeExercise(entry: WorkoutDataEntry, index: number, system: MeasurementSystem): GptExercise {
  const columns = entry.exerciseData?.[0]?.setMeasurements ?? entry.measurementTemplate ?? [];
  const codes = columns
    .map(({ measurementCode }) => measurementCode)
    .filter((code) => code !== 'REST' && code !== 'RPE');
  const group = entry.exerciseGroupName || entry.exerciseGroupType;
  return {
    index,
    name: nameOf(entry),
    tracks: codes.map(measurementWord),
    ...(codes.includes('DISTANCE') && { distanceUnit: distanceUnitFor(entry, system) }),
    ...(group && { group }),
    ...(entry.exerciseNotes && { note: entry.exerciseNotes }),
    sets: (entry.exerciseData ?? []).map((set) => describeSet(set, entry, system)),
  };
}

function describeSet(set: ExerciseSet, entry: WorkoutDataEntry, system: MeasurementSystem): GptSet {
  const { setNumber = 0, setType, setMeasurements = [] } = set;
  const target = describeMeasurements(setMeasurements, 'measurementPlaceholder', system, entry);
  const logged = describeMeasurements(setMeasurements, 'measurementValue', system, entry);
  const rest = setMeasurements.find(({ measurementCode }) => measurementCode === 'REST');
  const restSeconds = readNumber(rest?.measurementValue) ?? readNumber(rest?.measurementPlaceholder) ?? 0;
  return {
    n: setNumber,
    ...(setType && setType !== 'normal' && { type: setType }),
    done: set.setCompleted === true,
    ...(target && { target }),
    ...(logged && { logged }),
    ...(restSeconds > 0 && { restSeconds }),
  };
}

/** "60 kg × 8", "30s", "8 reps"; empty when there is nothing to tell. */
export function describeMeasurements(
  measurements: readonly SetMeasurement[],
  field: 'measurementValue' | 'measurementPlaceholder',
  system: MeasurementSystem,
  entry: WorkoutDataEntry,
): string {
  const parts: string[] = [];
  let reps: string | undefined;
  for (const measurement of measurements) {
    const { measurementCode: code } = measurement;
    const value = measurement[field];
    if (!code || code === 'REST' || isEmptyValue(value)) continue;
    const number = readNumber(value);
    if (code === 'REPS') reps = String(value);
    else if (number === null) parts.push(`${value} ${measurementWord(code)}`);
    else parts.push(describeNumber(code, number, system, entry));
  }
  const text = parts.join(' · ');
  if (reps === undefined) return text;
  return text ? `${text} × ${reps}` : `${reps} reps`;
}

function describeNumber(code: string, value: number, system: MeasurementSystem, entry: WorkoutDataEntry) {
  const shown = toDisplayNumber(code, value, system, entry);
  const sign = code === 'BODYWEIGHT_MINUS_ASSISTANCE' ? '-' : '';
  if (WEIGHT_CODES.has(code)) return `${sign}${shown} ${weightUnitOf(system)}`;
  if (DURATION_CODES.has(code)) return `${value}s`;
  if (code === 'RPE') return `RPE ${value}`;
  if (code === 'DISTANCE') return `${shown} ${distanceUnitFor(entry, system)}`;
  return `${shown} ${measurementWord(code)}`;
}

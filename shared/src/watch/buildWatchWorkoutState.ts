import { phrase, type Translate } from '../localization/phrase.ts';
import { findMeasurement, isEmptyValue, readRange } from '../training/measurements/measurementValue.ts';
import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
  WorkoutDataEntry,
} from '../training/measurements/WorkoutDataEntry.ts';
import { nameEntry } from '../training/workout/entryMedia.ts';
import { getLogState } from '../training/workout/log/logTimer.ts';
import { setNumberOf } from '../training/workout/sets/setNumbers.ts';
import type { Workout } from '../training/workout/Workout.ts';
import { WATCH_SECONDS_CODES, WATCH_WEIGHT_CODES } from './watchSetValues.ts';
import type {
  WatchLiveRest,
  WatchRoutine,
  WatchSet,
  WatchWorkoutExercise,
  WatchWorkoutState,
} from './WatchSnapshot.ts';

/** The watch logs neither of them by itself. */
const LEFT_OUT = ['', 'REST', 'RPE'];

const isLoggableExercise = ({ workoutDataType, exerciseData }: WorkoutDataEntry) =>
  !workoutDataType && (exerciseData?.length ?? 0) > 0;

/** The open workout as the watch shows it, or null when there is nothing to log. */
export function buildWatchWorkoutState(
  workout: Workout,
  { rest = null, t }: { rest?: WatchLiveRest | null; t: Translate },
): WatchWorkoutState | null {
  const workoutLogId = workout.workoutId?.trim();
  const exercises = (workout.workoutData ?? []).flatMap((entry, payloadIndex) =>
    isLoggableExercise(entry) ? toWatchExercise(entry, payloadIndex, t) : [],
  );
  if (!workoutLogId || exercises.length === 0) return null;
  const state = getLogState(workout);
  const startedAtMs = Date.parse(workout.workoutLogTimerStartedAt ?? '');
  const isRunning = state === 'running' && !Number.isNaN(startedAtMs);
  const current =
    state === 'finished' ? undefined : exercises.find(({ sets }) => sets.some(({ completed }) => !completed));
  return {
    workoutLogId,
    title: titleOf(workout, t),
    status: state === 'finished' ? 'completed' : isRunning ? 'inProgress' : 'paused',
    isAutoPaused: workout.workoutLogAutoPaused === true,
    elapsedBaseSeconds: Math.max(0, workout.workoutLogDuration ?? 0),
    timerStartedAtMs: isRunning ? startedAtMs : null,
    isRunning,
    currentExercisePayloadIndex: current?.payloadIndex ?? null,
    currentSetNumber: current?.sets.find(({ completed }) => !completed)?.setNumber ?? null,
    exercises,
    rest,
  };
}

/** A saved workout that the watch can start, or null when there is nothing to log in it. */
export function buildWatchRoutine(workout: Workout, t: Translate): WatchRoutine | null {
  const id = workout.workoutId?.trim();
  const entries = (workout.workoutData ?? []).filter(isLoggableExercise);
  if (!id || entries.length === 0) return null;
  return {
    id,
    title: titleOf(workout, t),
    subtitle: t(
      entries.length === 1 ? phrase('1 exercise') : phrase('{count} exercises', { count: entries.length }),
    ),
    exercises: entries.map((entry) => ({
      ...describe(entry, t),
      setCount: entry.exerciseData?.length ?? 0,
      targetSummary: summarizeTarget(entry.exerciseData?.[0]),
    })),
  };
}

const titleOf = ({ workoutTitle }: Workout, t: Translate) => workoutTitle?.trim() || t('Workout');

const describe = (entry: WorkoutDataEntry, t: Translate) => ({
  exerciseCode: entry.exerciseCode ?? '',
  name: nameEntry(entry, t),
  thumbnailUrl: entry.exerciseThumbnailUrl ?? null,
  measurementCodes: (entry.exerciseData?.[0]?.setMeasurements ?? [])
    .map(({ measurementCode }) => measurementCode)
    .filter((code) => !LEFT_OUT.includes(code)),
});

const toWatchExercise = (
  entry: WorkoutDataEntry,
  payloadIndex: number,
  t: Translate,
): WatchWorkoutExercise => ({
  payloadIndex,
  ...describe(entry, t),
  isWeightPerSide: entry.isWeightPerSide === true,
  groupId: entry.exerciseGroupId ?? null,
  sets: (entry.exerciseData ?? []).map(toWatchSet),
});

function toWatchSet(set: ExerciseSet, index: number): WatchSet {
  const valuesOf = (read: (measurement: SetMeasurement) => MeasurementValue | undefined) =>
    Object.fromEntries(
      (set.setMeasurements ?? []).flatMap((measurement) => {
        const value = read(measurement);
        return isEmptyValue(value) ? [] : [[measurement.measurementCode, value]];
      }),
    );
  return {
    setNumber: setNumberOf(set, index),
    completed: set.setCompleted === true,
    type: set.setType ?? 'normal',
    values: valuesOf(({ measurementValue }) => measurementValue),
    planned: valuesOf(({ measurementPlaceholder }) => measurementPlaceholder),
  };
}

/** "60 kg × 8-12", "8-12 reps" or "45s". The watch converts no units, so the weight stays in kilograms. */
function summarizeTarget(set: ExerciseSet | undefined): string | null {
  if (!set) return null;
  const plannedOf = (codes: readonly string[]) => {
    const found = set.setMeasurements?.find(({ measurementCode }) => codes.includes(measurementCode));
    return isEmptyValue(found?.measurementPlaceholder)
      ? found?.measurementValue
      : found?.measurementPlaceholder;
  };
  const weight = readLeadingNumber(plannedOf(WATCH_WEIGHT_CODES));
  const reps = String((findMeasurement(set, 'REPS') && plannedOf(['REPS'])) ?? '').trim();
  const seconds = readLeadingNumber(plannedOf(WATCH_SECONDS_CODES));
  if (reps) return weight === null ? `${reps} reps` : `${weight} kg × ${reps}`;
  return seconds === null ? null : `${seconds}s`;
}

/** Of a range it is the lower end. */
function readLeadingNumber(value: MeasurementValue | undefined): number | null {
  const number = readRange(value)?.min ?? Number.parseFloat(String(value ?? ''));
  return Number.isFinite(number) ? number : null;
}

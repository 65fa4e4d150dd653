import { type RecoveryActivity, recoveryCode, resolveRecoveryActivity } from './recoveryActivities.ts';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import { createWorkoutDataFromExercises } from './createWorkoutData.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { parseAdditionalData } from './workoutDataTypes.ts';

/** A new entry for something that a timer measures. */
export const createRecoveryEntries = (
  activity: RecoveryActivity,
  entries: readonly WorkoutDataEntry[],
): WorkoutDataEntry[] =>
  createWorkoutDataFromExercises(
    [
      {
        exerciseCode: recoveryCode(activity),
        exerciseName: activity.label.source,
        exerciseMeasurements: ['DURATION'],
      },
    ],
    entries,
  );

const secondsOf = (set: ExerciseSet) => readNumber(findMeasurement(set, 'DURATION')?.measurementValue) ?? 0;

/** How long it took so far, whether or not it is ticked. */
export const getRecoverySeconds = ({ exerciseData = [] }: WorkoutDataEntry) =>
  exerciseData.reduce((sum, set) => sum + secondsOf(set), 0);

export const withRecoveryEnd = (entry: WorkoutDataEntry, endedAt: string): WorkoutDataEntry => ({
  ...entry,
  additionalData: { ...parseAdditionalData(entry), recoveryEndedAt: endedAt },
});

/** A recovery that went along with a workout, as a session of its own. */
export interface RecoveryCompanion {
  activity: RecoveryActivity;
  startedAt: string;
  endedAt: string;
  seconds: number;
  /** The same each time that it is asked for. */
  externalId: string;
}

interface LogWindow {
  startedAt: string;
  endedAt: string;
}

/** The recoveries that were done in a finished workout. One whose time was typed is taken to have ended with it. */
export function getRecoveryCompanions(
  workoutId: string,
  entries: readonly WorkoutDataEntry[],
  log: LogWindow,
): RecoveryCompanion[] {
  return entries.flatMap((entry, index) => {
    const activity = resolveRecoveryActivity(entry);
    const done = { ...entry, exerciseData: entry.exerciseData?.filter((set) => set.setCompleted) ?? [] };
    const seconds = Math.round(getRecoverySeconds(done));
    if (!activity || seconds <= 0) return [];
    // A workout that is done again still has the time of the last one.
    const known = Date.parse(String(parseAdditionalData(entry)?.recoveryEndedAt));
    const isOfThisLog = known >= Date.parse(log.startedAt) && known <= Date.parse(log.endedAt);
    const endMs = isOfThisLog ? known : Date.parse(log.endedAt);
    return {
      activity,
      startedAt: new Date(endMs - seconds * 1000).toISOString(),
      endedAt: new Date(endMs).toISOString(),
      seconds,
      externalId: `${workoutId}:recovery:${index}`,
    };
  });
}

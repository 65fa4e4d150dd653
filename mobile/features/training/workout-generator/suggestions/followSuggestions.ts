/*
 * Watches the finished workouts in the local database and turns the last week of them into
 * suggestions. Each list that arrives goes to handle, which skips it if nothing changed, looks up
 * the exercises it needs and then calls suggest. As the lookup is asynchronous, a running number
 * decides whether its outcome is still wanted.
 */
import { getExerciseBuckets } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import {
  buildSuggestionSessions,
  kindOfExercise,
  WEEK_MS,
} from '@corvanta/shared/src/training/generation/suggestions/suggestionSessions';
import {
  generateWorkoutSuggestions,
  type WorkoutSuggestion,
} from '@corvanta/shared/src/training/generation/suggestions/workoutSuggestions';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import type { LocalWorkoutDetail } from '#/db/workouts/workoutRow';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** As many as people do in a week, and some more. */
const MOST_LOGS = 30;

/** Suggests anew whenever a finished workout comes, goes or changes. Returns a function that stops it. */
export function followSuggestions(suggest: (suggestions: readonly WorkoutSuggestion[]) => void): () => void {
  // The signature of the logs last suggested from. It starts as null and not as '', because an
  // empty list has the signature '' and must still get through the first time.
  let handled: string | null = null;
  // The number of the latest reading. Whoever raises it makes the readings before it void.
  let newest = 0;

  const handle = async (logs: readonly LocalWorkoutDetail[]) => {
    const signature = logs.map((log) => log.signature).join('|');
    if (signature === handled) return;
    const request = (newest += 1);
    const nowMs = Date.now();
    // A missing or unreadable end gives NaN, and NaN >= x is false, so such a log drops out. One
    // that ended exactly WEEK_MS ago still counts.
    const recent = logs
      .map(({ workout }) => workout)
      .filter(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? '') >= nowMs - WEEK_MS);
    const codes = recent.flatMap(({ workoutData = [] }) => workoutData.map(exerciseCodeOf));
    // The same exercise often occurs in several workouts: the Set asks for it once, and empty
    // codes are left out.
    const exercises = await getExercisesByCodes([...new Set(codes.filter(Boolean))]);
    // During the wait a later list started its own reading, or the caller stopped following. Going
    // on would put older suggestions over newer ones.
    if (request !== newest) return;
    const known = new Map(
      [...exercises].map(([code, exercise]) => [
        normalizeCode(code),
        { buckets: getExerciseBuckets(exercise), kind: kindOfExercise(exercise) },
      ]),
    );
    // Looks at all logs and not at the recent ones. Somebody whose last workout was two weeks ago
    // has an empty recent, yet has completed a workout.
    const options = { hasEverCompletedWorkout: logs.length > 0 };
    suggest(generateWorkoutSuggestions(buildSuggestionSessions(recent, known, nowMs), nowMs, options));
    // Not before: a failed reading is tried again with the next change.
    handled = signature;
  };
  const stop = optional
    .observeLocalWorkoutsDetailed({
      includeTemplates: false,
      onlyCompleted: true,
      sortBy: 'workoutLogEndedAt',
      limit: MOST_LOGS,
    })
    .subscribe(
      (logs) => void handle(logs).catch(reportUnexpected),
      () => {},
    );
  // Raising the number comes on top of ending the subscription: a lookup that is still under way
  // would otherwise call suggest after the stop.
  return () => {
    newest += 1;
    stop();
  };
}

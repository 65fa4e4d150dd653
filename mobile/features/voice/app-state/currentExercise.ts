import { listGptExercises } from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import { getWorkoutEntryKey, hasOpenSet } from '@corvanta/shared/src/training/workout/workoutEntries';
import { isOpenEnded } from '#/features/training/active-workout/openEnded';
import type { GptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';

/** The exercise that the person moved to, or logged last by voice, and what else the workout held at that time. */
interface Visit {
  workoutLogId: string | null;
  entryKey: string;
  atMs: number;
  known: ReadonlySet<string>;
}

let visited: Visit | null = null;

/** Brings an exercise into view. What is said without a name belongs to it from now on. */
export function visitExercise(bridge: GptWorkoutBridge, entryKey: string) {
  const { workoutLogId, exercises } = bridge;
  bridge.showExercise(entryKey);
  visited = { workoutLogId, entryKey, atMs: Date.now(), known: new Set(exercises.map(getWorkoutEntryKey)) };
}

const visitOf = ({ workoutLogId }: GptWorkoutBridge) =>
  visited?.workoutLogId === workoutLogId ? visited : null;

const numberOf = ({ exercises }: GptWorkoutBridge, entryKey: string | null | undefined) =>
  listGptExercises(exercises).findIndex((entry) => getWorkoutEntryKey(entry) === entryKey) + 1 || null;

/** A set that was ticked by hand since counts as well. */
function visitedNumber(bridge: GptWorkoutBridge): number | null {
  const visit = visitOf(bridge);
  const { lastCompletion } = bridge;
  const ticked =
    lastCompletion && lastCompletion.atMs > (visit?.atMs ?? 0)
      ? numberOf(bridge, lastCompletion.entryKey)
      : null;
  return ticked ?? numberOf(bridge, visit?.entryKey);
}

const focusedNumber = (bridge: GptWorkoutBridge) =>
  bridge.focusModeEnabled ? numberOf(bridge, bridge.focusedEntryKey) : null;

/** The number of the exercise that was added after the person came to this one, and is still to do. */
function addedSince(bridge: GptWorkoutBridge, number: number | null): number | null {
  const visit = visitOf(bridge);
  if (!visit || number !== visitedNumber(bridge)) return null;
  const isNew = (entry: Parameters<typeof getWorkoutEntryKey>[0]) =>
    !visit.known.has(getWorkoutEntryKey(entry)) && hasOpenSet(entry);
  return listGptExercises(bridge.exercises).findLastIndex(isNew) + 1 || null;
}

/**
 * The number of the exercise that is meant when none is named; null while there is none. Lists show all at once, so
 * there it is the one that was logged last until its sets are done. One without a plan never is.
 */
export function defaultExerciseIndex(bridge: GptWorkoutBridge): number | null {
  const exercises = listGptExercises(bridge.exercises);
  const focused = focusedNumber(bridge);
  const last = focused ?? visitedNumber(bridge);
  const entry = last ? exercises[last - 1] : undefined;
  if (hasOpenSet(entry)) return last;
  const stays = focused ?? (entry && isOpenEnded(entry) ? last : null);
  // Once everything is done, one more set belongs to the exercise that was done last.
  return (
    addedSince(bridge, last) ??
    stays ??
    (exercises.findIndex(hasOpenSet) + 1 || last || exercises.length || null)
  );
}

/** Where "next" and "previous" begin. */
export const navigationBaseIndex = (bridge: GptWorkoutBridge) =>
  focusedNumber(bridge) ?? visitedNumber(bridge) ?? defaultExerciseIndex(bridge);

/** The set that was ticked last, if it still is. */
export function findLastLogged(bridge: GptWorkoutBridge): { exercise: number; set: number } | null {
  const { entryKey, setNumber } = bridge.lastCompletion ?? {};
  const exercise = numberOf(bridge, entryKey);
  const sets = exercise ? listGptExercises(bridge.exercises)[exercise - 1]?.exerciseData : undefined;
  const set = sets?.findLast(
    (one) => one.setCompleted && (setNumber === 'last' || one.setNumber === setNumber),
  );
  return exercise && set?.setNumber ? { exercise, set: set.setNumber } : null;
}

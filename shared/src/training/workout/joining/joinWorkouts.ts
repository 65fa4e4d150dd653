import { isEmptyValue } from '../../measurements/measurementValue.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { joinFields, joinItems } from '../../../utils/joinChanges.ts';
import { isAlike } from '../../../utils/isAlike.ts';
import { hasProgress } from '../log/loggedProgress.ts';
import { normalizeExerciseGroups } from '../normalizeExerciseGroups.ts';
import { numberSets } from '../sets/setNumbers.ts';
import { isCopyOfPlan } from '../sets/setTargets.ts';
import type { Workout } from '../Workout.ts';
import { nameEntries, nameSets, orderEntries } from '../workoutEntries.ts';

/**
 * Joins what two devices did to one workout since it was the same on both, by exercise and set. What either has logged
 * stays, what one has removed or un-ticked on purpose goes, and a finished workout stays finished. It doesn't matter
 * which copy comes first. Without a version that both build on, nothing counts as removed.
 */
export function joinWorkouts(before: Workout | null, one: Workout, other: Workout): Workout {
  const [first, second] = isAhead(before, one, other) ? [one, other] : [other, one];
  const joined: Workout = {
    ...joinFields(before ?? undefined, first, second),
    ...joinTimes(before, first, second),
    ...latest('updatedAt', first, second),
  };
  if (!first.workoutData || !second.workoutData) return joined;
  return { ...joined, workoutData: joinEntries(before, first, second) };
}

/** Whether two copies differ at most in what the sync notes in them. */
export const haveSameContent = (one: Workout, other: Workout) => contentOf(one) === contentOf(other);

export const contentOf = ({
  updatedAt: _time,
  serverUpdatedAt: _version,
  syncAction: _action,
  ...content
}: Workout) => JSON.stringify(content);

/** Decides where both changed the same: whoever finished the workout first, else whoever changed it last. */
function isAhead(before: Workout | null, one: Workout, other: Workout): boolean {
  const [end, otherEnd] = [timeOf(one.workoutLogEndedAt), timeOf(other.workoutLogEndedAt)];
  if (!before?.workoutLogEndedAt && end !== otherEnd) return end < otherEnd;
  const [changed, otherChanged] = [one.updatedAt ?? '', other.updatedAt ?? ''];
  return changed === otherChanged ? JSON.stringify(one) >= JSON.stringify(other) : changed > otherChanged;
}

/** Infinity when it hasn't happened. */
const timeOf = (instant: string | null | undefined) => Date.parse(instant ?? '') || Infinity;

const latest = (field: 'updatedAt', { [field]: a }: Workout, { [field]: b }: Workout) => {
  const time = (a ?? '') > (b ?? '') ? a : b;
  return time === undefined ? {} : { [field]: time };
};

const TIMES = [
  'workoutLogStartedAt',
  'workoutLogTimerStartedAt',
  'workoutLogDuration',
  'workoutLogAutoPaused',
  'workoutLogEndedAt',
] as const satisfies (keyof Workout)[];

/** The times of a log make sense only together, so all of them come from one copy. */
function joinTimes(before: Workout | null, first: Workout, second: Workout): Partial<Workout> {
  const [old, mine, theirs] = [before ?? {}, first, second].map(timesOf);
  if (isAlike(old, mine)) return theirs ?? {};
  const isOpen = !first.workoutLogEndedAt && !second.workoutLogEndedAt;
  // Both began to log before they heard of each other: the time since the earlier start counts.
  const beganLater = timeOf(first.workoutLogStartedAt) > timeOf(second.workoutLogStartedAt);
  return (isOpen && !before?.workoutLogStartedAt && beganLater ? theirs : mine) ?? {};
}

const timesOf = (workout: Workout): Partial<Workout> =>
  Object.fromEntries(TIMES.flatMap((field) => (field in workout ? [[field, workout[field]]] : [])));

function joinEntries(before: Workout | null, first: Workout, second: Workout): WorkoutDataEntry[] {
  const joined = joinItems(before?.workoutData && toPlaced(before), toPlaced(first), toPlaced(second), {
    // What was ticked of an exercise never counts for the one that took its place on the other device.
    nameOf: ({ entryKey = '', exerciseCode = '' }) => `${entryKey}:${exerciseCode}`,
    join: joinEntry,
    outlivesRemoval: hasLoggedSince,
  });
  const orders = [first, second].flatMap(({ workoutData = [] }) =>
    workoutData.map(({ exerciseOrder = 0 }) => exerciseOrder),
  );
  const firstOrder = Math.min(...orders);
  return normalizeExerciseGroups(
    nameEntries(joined).map((entry, index) => ({ ...entry, exerciseOrder: firstOrder + index })),
  );
}

/** Entries in their order, with names, and without the numbers that change with the entries before them. */
function toPlaced({ workoutData = [], workoutType, workoutLogEndedAt }: Workout): WorkoutDataEntry[] {
  const ordered = orderEntries(workoutData).map(
    ({ exerciseOrder: _order, ...entry }): WorkoutDataEntry => entry,
  );
  if (workoutType !== 'Log') return nameEntries(ordered);
  // A set that doesn't say so is done in a finished log, and open in any other.
  const isDone = Boolean(workoutLogEndedAt);
  return nameEntries(ordered).map((entry) =>
    entry.exerciseData
      ? { ...entry, exerciseData: entry.exerciseData.map((set) => ({ setCompleted: isDone, ...set })) }
      : entry,
  );
}

function joinEntry(
  before: WorkoutDataEntry | undefined,
  first: WorkoutDataEntry,
  second: WorkoutDataEntry,
): WorkoutDataEntry {
  const joined = joinFields(before, first, second);
  const [additional, other] = [first.additionalData, second.additionalData];
  if (additional && other) {
    joined.additionalData = joinFields(before?.additionalData ?? undefined, additional, other);
  }
  if (!first.exerciseData || !second.exerciseData) return joined;
  const [known, here, there] = [before?.exerciseData ?? [], first.exerciseData, second.exerciseData].map(
    (sets) => nameSets(sets).map(({ setNumber: _number, ...set }): ExerciseSet => set),
  );
  const exerciseData = joinItems(before && known, here ?? [], there ?? [], {
    nameOf: ({ setKey = '' }) => setKey,
    join: joinSet,
    outlivesRemoval: (old, left) => hasProgress(left) && !isAlike(loggedIn(old), loggedIn(left)),
  });
  return { ...joined, exerciseData: numberSets(exerciseData) };
}

function joinSet(before: ExerciseSet | undefined, first: ExerciseSet, second: ExerciseSet): ExerciseSet {
  const old = before ?? toOpen(first);
  const joined = joinFields(old, first, second);
  if (!first.setMeasurements || !second.setMeasurements) return joined;
  const isDoneTwice = first.setCompleted && second.setCompleted && !old.setCompleted;
  // The weight of one and the repetitions of the other would be a set that nobody did.
  if (isDoneTwice && hasTyped(old, first, second) && hasTyped(old, second, first))
    return { ...joined, setMeasurements: first.setMeasurements };
  const setMeasurements = joinItems(old.setMeasurements, first.setMeasurements, second.setMeasurements, {
    nameOf: ({ measurementCode }) => measurementCode,
    join: joinMeasurement,
    outlivesRemoval: (known, left) => !isAlike(known.measurementValue ?? null, left.measurementValue ?? null),
  });
  return { ...joined, setMeasurements };
}

const isTyped = (before: SetMeasurement | undefined, one: SetMeasurement) =>
  !isEmptyValue(one.measurementValue) &&
  one.measurementValue !== before?.measurementValue &&
  !isCopyOfPlan(one);

/** Whether somebody typed a value that the other copy doesn't have. */
function hasTyped(before: ExerciseSet, { setMeasurements = [] }: ExerciseSet, other: ExerciseSet): boolean {
  const find = (set: ExerciseSet, code: string) =>
    set.setMeasurements?.find(({ measurementCode }) => measurementCode === code);
  return setMeasurements.some(
    (one) =>
      isTyped(find(before, one.measurementCode), one) &&
      one.measurementValue !== find(other, one.measurementCode)?.measurementValue,
  );
}

/** What somebody typed counts more than a plan that came and went with a tick. */
function joinMeasurement(before: SetMeasurement | undefined, first: SetMeasurement, second: SetMeasurement) {
  const isOutdone = (isEmptyValue(first.measurementValue) || isCopyOfPlan(first)) && isTyped(before, second);
  return isOutdone ? joinFields(before, second, first) : joinFields(before, first, second);
}

/** Without an earlier version, what is logged in either copy counts as logged since. */
const toOpen = (set: ExerciseSet): ExerciseSet => ({
  ...set,
  setCompleted: false,
  ...(set.setMeasurements && {
    setMeasurements: set.setMeasurements.map((one) => ({ ...one, measurementValue: null })),
  }),
});

/** Whether sets were logged or notes written since a version. */
function hasLoggedSince(before: WorkoutDataEntry, entry: WorkoutDataEntry): boolean {
  const known = new Map(nameSets(before.exerciseData ?? []).map((set) => [set.setKey, loggedIn(set)]));
  const hasNewSet = nameSets(entry.exerciseData ?? []).some(
    (set) => hasProgress(set) && !isAlike(known.get(set.setKey), loggedIn(set)),
  );
  return hasNewSet || (entry.exerciseNotes ?? '') !== (before.exerciseNotes ?? '');
}

const loggedIn = ({ setCompleted = false, setMeasurements = [] }: ExerciseSet) => [
  setCompleted,
  setMeasurements.map(({ measurementCode, measurementValue = null }) => [measurementCode, measurementValue]),
];

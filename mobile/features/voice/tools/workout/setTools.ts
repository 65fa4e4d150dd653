/*
 * Logs, completes, reopens, corrects, adds and removes the sets of an exercise. Completing hands
 * over to logging once it has found an open set, while reopening and correcting look for the set
 * that was logged last when nothing is named. Spoken values are converted to stored units and
 * written one cell at a time through the bridge. Afterwards the entry is read again, and in places
 * compared by identity with the one from the start, to tell whether anything changed.
 */
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { toStoredMeasurementValue } from '@corvanta/shared/src/training/measurements/enteredValue';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import { reopenSets } from '@corvanta/shared/src/training/workout/sets/completeSets';
import { type VoiceToolArgs, VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { describeMeasurements } from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import { DURATION_CODES, toStored, WEIGHT_CODES } from '@corvanta/shared/src/voice/workout/setUnits';
import { findSet } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import type { GptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';
import { findLastLogged, visitExercise } from '../../app-state/currentExercise';
import { num } from '../readArgs';
import {
  findAgain,
  nameOf,
  type OpenExercise,
  readSetNumber,
  requiredSetNumber,
  resolveOrThrow,
} from './openExercise';
import { unchanged, type WorkoutTool } from './WorkoutTool';

/**
 * A larger number is refused, not cut down, and nothing is added then.
 */
const MOST_ADDED_SETS = 20;

const countSets = ({ entry }: OpenExercise) => entry.exerciseData?.length ?? 0;

/** What the set holds now: "100 kg × 8". */
function sayLogged(bridge: GptWorkoutBridge, entryKey: string, setNumber: number) {
  // An entry that is gone gives an empty text, and so the answer of logSet goes without values.
  const entry = findAgain(bridge, entryKey);
  const measurements = findSet(entry, setNumber)?.setMeasurements ?? [];
  return entry ? describeMeasurements(measurements, 'measurementValue', bridge.measurementSystem, entry) : '';
}

/** Writes what was said, in stored units. A value that can't be converted stops everything before the first is written. */
function writeSetValues(
  bridge: GptWorkoutBridge,
  { entry, entryKey }: OpenExercise,
  setNumber: number,
  args: VoiceToolArgs,
) {
  // The columns of the set itself come first. A set that isn't found falls back to the template of
  // the exercise.
  const columns = findSet(entry, setNumber)?.setMeasurements ?? entry.measurementTemplate ?? [];
  const codes = columns.map(({ measurementCode }) => measurementCode);
  // Picks the column of this kind that the exercise uses, so that "weight" lands in the right one
  // of several weight codes.
  const codeIn = (group: ReadonlySet<string>, usual: string) =>
    codes.find((code) => group.has(code)) ?? usual;
  const toValue = (code: string, value: number) => toStored(code, value, bridge.measurementSystem, entry);
  const spoken: [code: string, value: number | undefined][] = [
    [codeIn(WEIGHT_CODES, 'WEIGHT'), num(args.weight)],
    ['REPS', num(args.reps)],
    [codeIn(DURATION_CODES, 'DURATION'), num(args.seconds)],
    ['DISTANCE', num(args.distance)],
    ['RPE', num(args.rpe)],
    ['REST', num(args.restSeconds)],
  ];
  // Only what was left out is dropped. A spoken 0 is a value and gets written.
  const values = spoken.flatMap(([code, value]): [string, number][] =>
    value === undefined ? [] : [[code, toValue(code, value)]],
  );
  for (const [code, value] of values) bridge.handleUpdateSet(entryKey, setNumber, code, value);
  return values;
}

/** The set that comes next, which may have to be added first. */
function takeSet(bridge: GptWorkoutBridge, exercise: OpenExercise, args: VoiceToolArgs): number {
  const count = countSets(exercise);
  const open = exercise.entry.exerciseData?.find((set) => !set.setCompleted)?.setNumber;
  // A named set wins, then the first open one, then a new one at the end. With 3 sets all done,
  // this gives 4.
  const setNumber = readSetNumber(args) ?? open ?? count + 1;
  // One past the end is allowed, because that set is added below. With 3 sets, 4 is fine and 5 is
  // refused, so no gap can arise.
  if (setNumber > count + 1) {
    const values = { exercise: nameOf(exercise.entry), count };
    throw new VoiceRefusal(phrase('{exercise} has only {count} sets.', values));
  }
  if (setNumber > count) bridge.handleAddSet(exercise.entryKey);
  return setNumber;
}

/**
 * Takes or adds the set, writes the values, completes up to it and then reads the result back. An
 * answer is given only if the set is done and holds what was said.
 */
const logSet: WorkoutTool = (args, read) => {
  const exercise = resolveOrThrow(read(), args);
  const { entryKey, entry } = exercise;
  const setNumber = takeSet(read(), exercise, args);
  // Counted before anything is completed, since these sets are no longer open afterwards. If set 1
  // is done and set 3 is logged, set 2 counts, and the answer speaks of sets up to 3.
  const skipped = (entry.exerciseData ?? []).filter(
    (set) => !set.setCompleted && (set.setNumber ?? 0) < setNumber,
  ).length;
  // Resolved again because takeSet may just have added the set, which the entry from the start
  // doesn't have. The number is passed on so that it stays the same exercise even when none was
  // named.
  const values = writeSetValues(
    read(),
    resolveOrThrow(read(), { exercise: exercise.number }),
    setNumber,
    args,
  );
  read().completeThroughSet(entryKey, setNumber);
  visitExercise(read(), entryKey);
  const set = findSet(findAgain(read(), entryKey), setNumber);
  // Both sides are compared in stored form, since storing may change how a number is written.
  // Without spoken values the list is empty and this is true, so only completion counts.
  const isLogged = values.every(
    ([code, value]) =>
      (findMeasurement(set ?? {}, code)?.measurementValue ?? null) === toStoredMeasurementValue(value),
  );
  if (!set?.setCompleted || !isLogged) throw new VoiceRefusal(phrase('The set could not be logged.'));
  const told = { exercise: nameOf(entry), setNumber, values: sayLogged(read(), entryKey, setNumber) };
  if (skipped > 0) {
    return { message: phrase('{exercise}, sets up to {setNumber}: {values}', told) };
  }
  return told.values
    ? { message: phrase('{exercise}, set {setNumber}: {values}', told) }
    : { message: phrase('{exercise}, set {setNumber} done', told) };
};

const completeSet: WorkoutTool = (args, read) => {
  const { entry } = resolveOrThrow(read(), args);
  const setNumber = readSetNumber(args) ?? entry.exerciseData?.find((set) => !set.setCompleted)?.setNumber;
  // With no open set left this stops, whereas logSet would add another one.
  if (!setNumber) return unchanged(phrase('All sets of {exercise} are done.', { exercise: nameOf(entry) }));
  const set = findSet(entry, setNumber);
  const told = { exercise: nameOf(entry), setNumber };
  if (!set) throw new VoiceRefusal(phrase('{exercise} has no set {setNumber}.', told));
  if (set.setCompleted) return unchanged(phrase('{exercise}, set {setNumber} is done already.', told));
  // Hands over only the exercise and the set, so any values among the arguments are not written.
  return logSet({ exercise: args.exercise, setNumber }, read);
};

/** The exercise that is named. Without any name it is that of the set which was logged last: the view may have moved on. */
function takeExerciseOfLastSet(bridge: GptWorkoutBridge, args: VoiceToolArgs): OpenExercise {
  // A set number alone counts as naming too: "set 2" then belongs to the current exercise, not to
  // the one logged last. If nothing has been logged yet, the current exercise is used as well.
  const isNamed = num(args.exercise) !== undefined || readSetNumber(args) !== null;
  const exercise = isNamed ? undefined : findLastLogged(bridge)?.exercise;
  return resolveOrThrow(bridge, exercise ? { exercise } : args);
}

/** The set that was done last, or the one that is named. */
function takeDoneSet({ entry }: OpenExercise, args: VoiceToolArgs): number {
  // The last done set by position in the list, not by time. A named set need not be done, it only
  // has to exist.
  const setNumber = readSetNumber(args) ?? entry.exerciseData?.findLast((set) => set.setCompleted)?.setNumber;
  const exercise = nameOf(entry);
  if (!setNumber) throw new VoiceRefusal(phrase('No set of {exercise} is done yet.', { exercise }));
  if (!findSet(entry, setNumber)) {
    throw new VoiceRefusal(phrase('{exercise} has no set {setNumber}.', { exercise, setNumber }));
  }
  return setNumber;
}

const uncompleteSet: WorkoutTool = (args, read) => {
  const exercise = takeExerciseOfLastSet(read(), args);
  const { entryKey } = exercise;
  const setNumber = takeDoneSet(exercise, args);
  const told = { exercise: nameOf(exercise.entry), setNumber };
  if (!findSet(exercise.entry, setNumber)?.setCompleted) {
    return unchanged(phrase('{exercise}, set {setNumber} is open already.', told));
  }
  read().updateSets(entryKey, (entry) => reopenSets(entry, setNumber));
  return { message: phrase('{exercise} is open again from set {setNumber}', told) };
};

const updateSet: WorkoutTool = (args, read) => {
  const exercise = takeExerciseOfLastSet(read(), args);
  const setNumber = takeDoneSet(exercise, args);
  const values = writeSetValues(read(), exercise, setNumber, args);
  // Nothing has been written at this point, as an empty list means that the arguments held no
  // value.
  if (values.length === 0) throw new VoiceRefusal(phrase('Say what to change.'));
  const told = {
    exercise: nameOf(exercise.entry),
    setNumber,
    values: sayLogged(read(), exercise.entryKey, setNumber),
  };
  // The same entry object after writing means that the bridge had nothing to change. This relies
  // on a real change producing a new object.
  return findAgain(read(), exercise.entryKey) === exercise.entry
    ? unchanged(phrase('{exercise}, set {setNumber} is {values} already.', told))
    : { message: phrase('{exercise}, set {setNumber} is now {values}', told) };
};

const addSets: WorkoutTool = (args, read) => {
  const exercise = resolveOrThrow(read(), args);
  // Without a count it is one set. Fractions are rounded first, so 2.4 adds two and 0.4 becomes 0
  // and is refused.
  const count = Math.round(num(args.count) ?? 1);
  if (count < 1 || count > MOST_ADDED_SETS) throw new VoiceRefusal(phrase('Say how many sets to add.'));
  for (let added = 0; added < count; added += 1) read().handleAddSet(exercise.entryKey);
  const total = findAgain(read(), exercise.entryKey)?.exerciseData?.length ?? 0;
  return { message: phrase('{exercise} has {total} sets now', { exercise: nameOf(exercise.entry), total }) };
};

const removeSet: WorkoutTool = (args, read) => {
  const exercise = resolveOrThrow(read(), args);
  // No set is guessed here, because removing the wrong one would lose what it holds.
  const setNumber = requiredSetNumber(args);
  const told = { exercise: nameOf(exercise.entry), setNumber };
  if (!findSet(exercise.entry, setNumber)) {
    throw new VoiceRefusal(phrase('{exercise} has no set {setNumber}.', told));
  }
  read().handleRemoveSet(exercise.entryKey, setNumber);
  // An entry that is still the same object shows that the bridge kept the set.
  if (findAgain(read(), exercise.entryKey) === exercise.entry) {
    throw new VoiceRefusal(phrase('The only set of an exercise stays. Remove the exercise instead.'));
  }
  return { message: phrase('Removed set {setNumber} of {exercise}', told) };
};

export const setTools = {
  log_set: logSet,
  complete_set: completeSet,
  uncomplete_set: uncompleteSet,
  update_set: updateSet,
  add_sets: addSets,
  remove_set: removeSet,
} satisfies Record<string, WorkoutTool>;

/*
 * Carries out spoken requests about whole exercises of the open workout: notes, order,
 * replacement, supersets, warm-ups and moving between them. Work on an exercise that is already
 * there starts with resolveOrThrow, and changes then go by its entry key, because numbers shift
 * when the order changes. The workout itself lives behind the bridge, so results are checked and
 * counted on a fresh read() and not on the entry resolved at the start. What can't be done throws
 * a VoiceRefusal with the phrase to say, and what is already so returns through unchanged.
 */
import { exerciseName, phrase } from '@corvanta/shared/src/localization/phrase';
import { readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { listGptExercises } from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import { toDisplayNumber, toStored, WEIGHT_CODES } from '@corvanta/shared/src/voice/workout/setUnits';
import {
  arrangeEntries,
  pairEntries,
  settleEntries,
} from '@corvanta/shared/src/training/workout/arrangeEntries';
import { createWorkoutDataFromExercises } from '@corvanta/shared/src/training/workout/createWorkoutData';
import { addSet, withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import {
  getWorkoutEntryKey,
  hasOpenSet,
  takeUpEntries,
} from '@corvanta/shared/src/training/workout/workoutEntries';
import { leaveOpenEnded } from '#/features/training/active-workout/openEnded';
import { applyPickedExercises } from '#/features/training/active-workout/pickedExercises';
import type { GptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { navigationBaseIndex, visitExercise } from '../../app-state/currentExercise';
import { num, str } from '../readArgs';
import { findAgain, nameOf, type OpenExercise, resolveOrThrow } from './openExercise';
import { withWarmUps } from './warmUpSets';
import { unchanged, type WorkoutTool } from './WorkoutTool';

/**
 * Upper limit for the sets of a newly added exercise. A larger number is cut down to this, not
 * refused: 50 spoken sets become 20.
 */
const MOST_PLANNED_SETS = 20;

const keysOf = (entries: readonly WorkoutDataEntry[]) => entries.map(getWorkoutEntryKey);

const setNote: WorkoutTool = (args, read) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  const note = str(args.note);
  if (!note) throw new VoiceRefusal(phrase('Say what to note.'));
  const written = note.charAt(0).toUpperCase() + note.slice(1);
  // The new note goes on a line of its own below the old ones. An absent or blank old note is
  // filtered out, so that the first note doesn't start with a line break.
  read().handleUpdateNotes(entryKey, [entry.exerciseNotes?.trim(), written].filter(Boolean).join('\n'));
  return { message: phrase('Noted for {exercise}: {note}', { exercise: nameOf(entry), note: written }) };
};

const moveExercise: WorkoutTool = (args, read) => {
  const { entry, entryKey, number } = resolveOrThrow(read(), args);
  const exercises = listGptExercises(read().exercises);
  // Positions count from 1. A missing one becomes 0 and looks up index -1, which finds nothing and
  // is refused below, as is a position past the end.
  const position = Math.round(num(args.position) ?? 0);
  const there = exercises[position - 1];
  if (!there) throw new VoiceRefusal(phrase('Say where to move it.'));
  const told = { exercise: nameOf(entry), position };
  if (position === number) return unchanged(phrase('{exercise} is exercise {position} already.', told));
  read().updateEntries((entries) => {
    const others = keysOf(entries).filter((key) => key !== entryKey);
    // The moved exercise is taken out first, so all behind it slide forward by one. Moving A from
    // 1 to 3 in A B C D finds C at index 1 of B C D, and the extra 1 puts A behind it: B C A D.
    // Moving D from 4 to 2 finds B at index 1 of A B C and goes before it: A D B C.
    const place = others.indexOf(getWorkoutEntryKey(there)) + (position > number ? 1 : 0);
    return arrangeEntries(entries, [...others.slice(0, place), entryKey, ...others.slice(place)]);
  });
  return { message: phrase('{exercise} is exercise {position} now', told) };
};

const replace: WorkoutTool = (args, read, exercise) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  if (!exercise) throw new VoiceRefusal(phrase('Say which exercise to do instead.'));
  const told = { old: nameOf(entry), exercise: exerciseName(exercise.exerciseName) };
  if (exercise.exerciseCode === entry.exerciseCode)
    return unchanged(phrase('It is {exercise} already.', told));
  const picked = { selectedExercises: [exercise], replacingEntryKey: entryKey };
  // The keys from before the change are kept, since a key that is missing here is how the new
  // entry is recognised afterwards.
  const before = keysOf(read().exercises);
  read().updateEntries((entries) => applyPickedExercises(entries, picked, createUuidV4, 'log'));
  const nextKey = keysOf(read().exercises).find((key) => !before.includes(key));
  // Without a new key the old one is looked up, which covers a replacement that kept its key.
  // Either way the entry must now carry the wanted exercise code, or the replacement counts as
  // failed.
  if (findAgain(read(), nextKey ?? entryKey)?.exerciseCode !== exercise.exerciseCode) {
    throw new VoiceRefusal(phrase('{old} is no longer in this workout.', told));
  }
  // The sets that are still to do belong to it.
  if (nextKey) visitExercise(read(), nextKey);
  return { message: phrase('{exercise} instead of {old}', told) };
};

const createSuperset: WorkoutTool = ({ exercises }, read) => {
  // The argument is untyped, so anything but a list counts as empty and is refused below.
  const numbers: unknown[] = Array.isArray(exercises) ? exercises : [];
  // Every number in the list is resolved, so an unknown one is refused with its own message, even
  // a third that would not be used. Only the first two are paired.
  const [first, second] = numbers.map((exercise) => resolveOrThrow(read(), { exercise }));
  if (!first || !second || first.entryKey === second.entryKey) {
    throw new VoiceRefusal(phrase('A superset takes two exercises.'));
  }
  // Reordering and pairing happen in one update, so that no state is stored in which the two are
  // neighbours but not yet a superset.
  read().updateEntries((entries) =>
    pairEntries(nextToEachOther(entries, first, second), [first.entryKey, second.entryKey]),
  );
  const told = { first: nameOf(first.entry), second: nameOf(second.entry) };
  return { message: phrase('{first} and {second} are a superset', told) };
};

/**
 * Puts the second exercise directly behind the first and leaves the rest in order. With A and C of
 * A B C D the result is A C B D. If the second stood earlier, it still ends up behind: first C and
 * second A of A B C give B C A.
 */
function nextToEachOther(entries: WorkoutDataEntry[], first: OpenExercise, second: OpenExercise) {
  const others = keysOf(entries).filter((key) => key !== second.entryKey);
  return arrangeEntries(
    entries,
    others.flatMap((key) => (key === first.entryKey ? [key, second.entryKey] : key)),
  );
}

const ungroup: WorkoutTool = (args, read) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  const told = { exercise: nameOf(entry) };
  // Tests for a number and not for truthiness, so that a group with the id 0 counts as a superset
  // too.
  if (typeof entry.exerciseGroupId !== 'number') {
    return unchanged(phrase('{exercise} is in no superset.', told));
  }
  read().handleUngroupExercise(entryKey);
  return { message: phrase('{exercise} stands alone again', told) };
};

const addExercise: WorkoutTool = (args, read, exercise) => {
  if (!exercise) throw new VoiceRefusal(phrase('Say which exercise to add.'));
  const bridge = read();
  const [created] = createWorkoutDataFromExercises([exercise], bridge.exercises);
  // The entry gets its targets before it is taken up, and it is built outside the update below, so
  // that its key is known here for the check and the visit that follow.
  const [added] = takeUpEntries(created ? [planEntry(created, args, bridge)] : [], createUuidV4);
  if (added) bridge.updateEntries((entries) => settleEntries([...entries, added]));
  if (!added || !findAgain(read(), getWorkoutEntryKey(added))) {
    throw new VoiceRefusal(
      phrase('{exercise} could not be added.', { exercise: exerciseName(exercise.exerciseName) }),
    );
  }
  if (num(args.sets) === undefined) {
    // It is for now. Whoever names a number of sets is planning.
    leaveOpenEnded(getWorkoutEntryKey(added));
    // Runs only when no number of sets was named. A planned exercise is added without being
    // visited.
    visitExercise(read(), getWorkoutEntryKey(added));
  }
  return { message: phrase('Added {exercise}', { exercise: exerciseName(exercise.exerciseName) }) };
};

/**
 * Fills the targets of the sets that a new entry brings, then adds further sets up to the wanted
 * number. A missing or zero count of repetitions or weight leaves that target as it was.
 */
function planEntry(
  entry: WorkoutDataEntry,
  args: Parameters<WorkoutTool>[0],
  { measurementSystem }: GptWorkoutBridge,
): WorkoutDataEntry {
  const [sets, reps, weight] = [num(args.sets) ?? 1, num(args.reps), num(args.weight)];
  const codes = (entry.measurementTemplate ?? []).map(({ measurementCode }) => measurementCode);
  // Takes the weight column that this exercise really has, and plain WEIGHT only if its template
  // has none.
  const weightCode = codes.find((code) => WEIGHT_CODES.has(code)) ?? 'WEIGHT';
  const planned = (entry.exerciseData ?? []).map((set) => {
    const withReps = reps ? withTarget(set, 'REPS', reps) : set;
    return weight
      ? withTarget(withReps, weightCode, toStored(weightCode, weight, measurementSystem, entry))
      : withReps;
  });
  let whole = { ...entry, exerciseData: planned };
  // Counting starts at 1 for the set that is there already, so 3 sets mean two rounds. The targets
  // are set before this loop, so that addSet works from an entry that already has them.
  for (let count = 1; count < Math.min(sets, MOST_PLANNED_SETS); count += 1) {
    whole = { ...whole, ...addSet(whole), exerciseData: addSet(whole).exerciseData ?? [] };
  }
  return whole;
}

const addWarmUps: WorkoutTool = (args, read) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  const { measurementSystem } = read();
  // The same test as in withWarmUps, so the weight is read from the very set that the warm-ups are
  // placed before. If no such set is open, the column comes from the template.
  const working = entry.exerciseData?.find((set) => set.setType !== 'warmup' && !set.setCompleted);
  const column = (working?.setMeasurements ?? entry.measurementTemplate ?? []).find(({ measurementCode }) =>
    WEIGHT_CODES.has(measurementCode),
  );
  const told = { exercise: nameOf(entry) };
  if (!column) throw new VoiceRefusal(phrase('{exercise} has no weight to warm up to.', told));
  const code = column.measurementCode;
  const spoken = num(args.workingWeight);
  const planned = readNumber(column.measurementValue) ?? readNumber(column.measurementPlaceholder);
  // A spoken weight is in the units of the user and must be converted. A planned one is stored
  // already, and converting it again would falsify it.
  const weight = spoken === undefined ? planned : toStored(code, spoken, measurementSystem, entry);
  if (!weight) throw new VoiceRefusal(phrase('Say the weight that you are warming up to.'));
  const step = measurementSystem === 'imperial' ? 5 : 2.5;
  // Rounds in the units that are shown, then converts back. For 60 kg the shares 24, 36 and 48
  // become 25, 35 and 47.5. The lower limit of one step keeps a very light weight from rounding to
  // 0.
  const toWeight = (stored: number) => {
    const shown = toDisplayNumber(code, stored, measurementSystem, entry);
    return toStored(code, Math.max(step, Math.round(shown / step) * step), measurementSystem, entry);
  };
  const before = entry.exerciseData?.length ?? 0;
  read().updateSets(entryKey, (now) => withWarmUps(now, code, weight, toWeight));
  // Counted from the workout before and after, so the answer tells what was really added.
  const count = (findAgain(read(), entryKey)?.exerciseData?.length ?? 0) - before;
  return { message: phrase('Added {count} warm-up sets to {exercise}', { ...told, count }) };
};

const remove: WorkoutTool = (args, read) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  read().removeExercise(entryKey);
  if (findAgain(read(), entryKey)) throw new VoiceRefusal(phrase('The exercise could not be removed.'));
  return { message: phrase('Removed {exercise}', { exercise: nameOf(entry) }) };
};

const skip: WorkoutTool = (args, read) => {
  const { entry, entryKey } = resolveOrThrow(read(), args);
  const told = { exercise: nameOf(entry) };
  // An exercise without open sets is left alone, so skipping twice does no harm.
  if (!hasOpenSet(entry)) return unchanged(phrase('All sets of {exercise} are done.', told));
  read().skipExercise(entryKey);
  return { message: phrase('Closed {exercise}, open sets as planned', told) };
};

const goTo: WorkoutTool = ({ exercise, direction }, read) => {
  const bridge = read();
  // With no exercise to start from the base is 0, so that "next" means exercise 1.
  const base = navigationBaseIndex(bridge) ?? 0;
  const number = num(exercise) ?? (direction === 'previous' ? base - 1 : base + 1);
  const count = listGptExercises(bridge.exercises).length;
  // Only a relative step can run off the end politely: "next" from 4 of 4 gives 5 and changes
  // nothing. A number that was named goes on to resolveOrThrow, which refuses it if it doesn't
  // exist.
  if (num(exercise) === undefined && number > count) return unchanged(phrase('That was the last exercise.'));
  if (num(exercise) === undefined && number < 1) return unchanged(phrase('This is the first exercise.'));
  const target = resolveOrThrow(bridge, { exercise: number });
  visitExercise(bridge, target.entryKey);
  return { message: phrase('{exercise} is up', { exercise: nameOf(target.entry) }) };
};

/**
 * The keys are the names by which the tools are called, so renaming one changes what a caller must
 * send.
 */
export const exerciseTools = {
  set_exercise_note: setNote,
  move_exercise: moveExercise,
  replace_exercise: replace,
  create_superset: createSuperset,
  ungroup_exercise: ungroup,
  add_exercise: addExercise,
  add_warmup_sets: addWarmUps,
  remove_exercise: remove,
  skip_exercise: skip,
  go_to_exercise: goTo,
} satisfies Record<string, WorkoutTool>;

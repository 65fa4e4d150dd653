/*
 * Settles which exercise and which set number the arguments of a tool mean, and refuses those that
 * fit nothing. Tools resolve an exercise once, then use its entry key with findAgain to see it
 * after a change, because the entry they hold stays as it was.
 */
import { exerciseName, phrase } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type VoiceToolArgs, VoiceRefusal } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { resolveGptExercise } from '@corvanta/shared/src/voice/workout/buildGptWorkoutSnapshot';
import type { GptWorkoutBridge } from '#/features/training/active-workout/workoutVoiceBridge';
import { defaultExerciseIndex } from '../../app-state/currentExercise';
import { num, str } from '../readArgs';

/** An exercise of the open workout that a tool works on. */
export interface OpenExercise {
  /**
   * Counts from 1 and is only good until the order changes; entryKey is what to hold on to.
   */
  number: number;
  entryKey: string;
  entry: WorkoutDataEntry;
}

/**
 * No name, null or an empty text means the current exercise. A name that gives no number is
 * refused, and so is a number outside the workout, such as 9 of 4.
 */
export function resolveOrThrow(bridge: GptWorkoutBridge, { exercise }: VoiceToolArgs): OpenExercise {
  const named = exercise === null || exercise === '' ? undefined : exercise;
  // What names no number must not land in the current exercise.
  const number = named === undefined ? defaultExerciseIndex(bridge) : num(named);
  if (number === null) throw new VoiceRefusal(phrase('There is no exercise yet. Name one to add it.'));
  const found = number === undefined ? null : resolveGptExercise(bridge.exercises, number);
  if (number === undefined || !found) {
    const told = { number: number ?? str(named) ?? '?' };
    throw new VoiceRefusal(phrase('There is no exercise {number} in this workout.', told));
  }
  return { number, ...found };
}

/** The same exercise after a change; nothing once it is gone. */
export const findAgain = ({ exercises }: GptWorkoutBridge, entryKey: string) =>
  exercises.find((entry) => getWorkoutEntryKey(entry) === entryKey);

/**
 * An empty name falls back to the code as well, which ?? would not do.
 */
export const nameOf = (entry: WorkoutDataEntry) =>
  exerciseName(entry.exerciseName || (entry.exerciseCode ?? ''));

/** A set's number as it was given; models also send texts. */
export function readSetNumber({ setNumber }: VoiceToolArgs): number | null {
  // null means that no number was given, and the caller picks the set. A number that was given but
  // can't be used, such as 0 or 1.5, throws instead, so that it never turns into that default.
  if (setNumber === undefined || setNumber === null) return null;
  const number = num(setNumber);
  if (number !== undefined && Number.isInteger(number) && number >= 1) return number;
  throw new VoiceRefusal(phrase('setNumber must be a whole number, 1 or higher'));
}

export function requiredSetNumber(args: VoiceToolArgs): number {
  const number = readSetNumber(args);
  if (number === null) throw new VoiceRefusal(phrase('Missing setNumber'));
  return number;
}

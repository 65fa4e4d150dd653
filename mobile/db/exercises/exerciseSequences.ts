/*
 * Counts how often each person went from one exercise to another, and predicts the next one from
 * those counts. Recording keeps one row for each person and pair of codes; predicting reads the
 * highest counts and looks up their exercises in the local catalogue. Both normalise codes first,
 * so different spellings meet in the same row.
 */
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { database } from '../database';
import { sortBy, take, where } from '../record/clauses';
import { clearTablePermanently, parseJsonSafely, prepareBatchUpdate } from '../rowFunctions';
import { surroundings } from '../surroundings';

/** A row of suggestions needs fewer, but some may be in the workout already. */
const MOST_PREDICTED = 12;

interface PredictedExercise {
  exerciseCode: string;
}

const sequences = database.get('exercise_sequences');

/** Remembers that a person followed one exercise by another. */
export async function recordSequenceEdge(
  userId: string,
  previousExerciseCode: string,
  next: PredictedExercise,
): Promise<void> {
  const from = normalizeCode(previousExerciseCode);
  const to = normalizeCode(next.exerciseCode);
  if (!userId || !from || !to) return;
  // The lookup belongs in the same write as the save, because the new count is worked out from the
  // row found: 3 becomes 4, and a pair without a row starts at 1.
  await database.write(async () => {
    const [row] = await sequences
      .query(
        where('user_id', '=', userId),
        where('from_exercise_code', '=', from),
        where('to_exercise_code', '=', to),
      )
      .fetch();
    const now = surroundings.now();
    await database.batch([
      row
        ? prepareBatchUpdate(row, (change) => {
            change.times = row.times + 1;
            change.updatedAt = now;
          })
        : sequences.prepareCreate((change) => {
            change.userId = userId;
            change.fromExerciseCode = from;
            change.toExerciseCode = to;
            change.times = 1;
            change.updatedAt = now;
          }),
    ]);
  });
}

/** The exercises that this person most often did next, as far as the device's catalogue knows them. */
export async function getExercisePrediction(
  userId: string,
  exerciseCode: string,
): Promise<PredictedExercise[]> {
  // On equal counts the pair recorded last comes first. The limit applies before the catalogue is
  // consulted, so if 2 of 12 codes are unknown, 10 exercises come back.
  const followers = await sequences
    .query(
      where('user_id', '=', userId),
      where('from_exercise_code', '=', normalizeCode(exerciseCode)),
      sortBy('times', 'desc'),
      sortBy('updated_at', 'desc'),
      take(MOST_PREDICTED),
    )
    .fetch();
  const codes = followers.map(({ toExerciseCode }) => toExerciseCode);
  const known = await database
    .get('exercises')
    .query(where('exercise_code', 'in', codes))
    .fetch();
  // The catalogue query asks for no order, so its rows are only looked up by code here.
  const exercises = new Map(
    known.map((row) => [row.exerciseCode, parseJsonSafely<PredictedExercise>(row.payload)]),
  );
  // Walking the codes restores the order by count. A code without a row, or with a payload that
  // can't be parsed, adds nothing.
  return codes.flatMap((code) => exercises.get(code) ?? []);
}

export const clearLocalExerciseSequences = () => clearTablePermanently('exercise_sequences');

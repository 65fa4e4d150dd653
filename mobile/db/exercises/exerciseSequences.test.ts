/*
 * Records what followed one exercise and checks the order of the predictions and what is left out
 * of them.
 */
import { expect, test } from 'vitest';
import { database } from '../database';
import { getExercisePrediction, recordSequenceEdge } from './exerciseSequences';

test('the exercises that most often followed are predicted first', async () => {
  const exercises = database.get('exercises');
  await database.write(() =>
    database.batch(
      ['ROW', 'CURL'].map((exerciseCode) =>
        exercises.prepareCreate((row) => {
          row.exerciseCode = exerciseCode;
          row.payload = JSON.stringify({ exerciseCode });
        }),
      ),
    ),
  );
  // 'row' and 'ROW' count as one code, so ROW has 2 and CURL 1. 'gone' is recorded too, but has no
  // exercise row to return.
  for (const next of ['curl', 'row', 'ROW', 'gone']) {
    await recordSequenceEdge('me', 'squat', { exerciseCode: next });
  }
  await recordSequenceEdge('someone else', 'squat', { exerciseCode: 'curl' });
  expect(await getExercisePrediction('me', ' Squat ')).toEqual([
    { exerciseCode: 'ROW' },
    { exerciseCode: 'CURL' },
  ]);
});

import type { ExerciseList } from '@corvanta/shared/src/exercises/ExerciseList';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerContext } from '../context.ts';
import { readRecord, readText } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { withAddresses } from './content.ts';
import { findExercise, findVisibleExercise } from './ownExercises.ts';

export const exerciseListsSchema = `
  CREATE TABLE IF NOT EXISTS exercise_list_items (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    exercise_code TEXT NOT NULL,
    display_order INTEGER NOT NULL,
    PRIMARY KEY (user_id, exercise_code)
  ) STRICT;`;

/** Each person has one list, and no operation creates more. */
const LIST_ID = 'my-exercises';
const LIST_NAME = 'My Exercises';

export function serveExerciseLists(api: FastifyInstance, context: ServerContext) {
  const { database } = context;
  const rows = openSyncRows(context);
  const items = database.prepare(
    'SELECT exercise_code, display_order FROM exercise_list_items WHERE user_id = ? ORDER BY display_order',
  );
  const add = database.prepare(
    `INSERT OR IGNORE INTO exercise_list_items
     SELECT ?, ?, coalesce(max(display_order), 0) + 1 FROM exercise_list_items WHERE user_id = ?`,
  );
  const remove = database.prepare('DELETE FROM exercise_list_items WHERE user_id = ? AND exercise_code = ?');

  const answerList = (request: FastifyRequest, userId: string) =>
    answer(withAddresses(readList(userId), request));
  const readList = (userId: string): ExerciseList => ({
    exerciseListId: LIST_ID,
    exerciseListName: LIST_NAME,
    exerciseListItems: items.all(userId).map((item) => {
      const exerciseCode = String(item.exercise_code);
      const exercise = findVisibleExercise(rows, userId, exerciseCode) ?? null;
      return { exerciseCode, displayOrder: Number(item.display_order), exercise };
    }),
  });
  const readCaller = (request: FastifyRequest) => {
    const { listId } = request.params as { listId: string };
    if (listId !== LIST_ID) throw new Refusal(404, 'This list is not there.', 'unknown_list');
    return authenticate(request).userId;
  };

  serve(api, 'getCreatorExerciseLists', (request) =>
    answer([withAddresses(readList(authenticate(request).userId), request)]),
  );
  serve(api, 'getCreatorExerciseList', (request) => answerList(request, readCaller(request)));
  serve(api, 'addCreatorExerciseListItem', (request) => {
    const userId = readCaller(request);
    const { exerciseCode } = findExercise(rows, userId, readText(readRecord(request.body), 'exerciseCode'));
    add.run(userId, exerciseCode, userId);
    return answerList(request, userId);
  });
  serve(api, 'removeCreatorExerciseListItem', (request) => {
    const userId = readCaller(request);
    const { exerciseCode } = request.params as { exerciseCode: string };
    remove.run(userId, normalizeCode(exerciseCode));
    return answerList(request, userId);
  });
}

import type { ExerciseUserData } from '@corvanta/shared/src/training/exercises/ExerciseUserData';
import {
  mergePersonalBestData,
  type PersonalBestData,
} from '@corvanta/shared/src/training/exercises/personalBests';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { where } from '../record/clauses';
import { createLive, type Live } from '../record/live';
import { parseJsonSafely } from '../rowFunctions';
import { userDataRows } from './exerciseUserData';
import { observeFinishedLogRecords } from './finishedLogRecords';

type Records = PersonalBestData | null | undefined;

/** The person's records in an exercise: the server's, and those of finished logs that it may not have seen yet. */
export function observeLocalExercisePersonalBests(exerciseCode: string): Live<PersonalBestData | null> {
  const code = normalizeCode(exerciseCode);
  const ofServer = userDataRows
    .query(where('exercise_code', '=', code))
    .observeWithColumns(['payload'])
    .map(([row]): Records => row && parseJsonSafely<ExerciseUserData>(row.payload)?.personalBestData);
  const ofLogs = observeFinishedLogRecords.map((records): Records => records.get(code));

  return createLive((next, fail) => {
    const told: { server?: Records; logs?: Records } = {};
    const tell = (change: typeof told) => {
      Object.assign(told, change);
      if ('server' in told && 'logs' in told) next(mergePersonalBestData(told.server, told.logs));
    };
    const stops = [
      ofServer.subscribe((server) => tell({ server }), fail),
      ofLogs.subscribe((logs) => tell({ logs }), fail),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  });
}

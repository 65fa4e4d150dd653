import {
  type ImportedExercise,
  type ImportedSet,
  type ImportedWorkout,
  MOST_IMPORTED_AT_ONCE,
  type WorkoutImportResult,
} from '@corvanta/shared/src/training/workout-import/FinalWorkoutImport';
import {
  orNull,
  readFinite,
  readInstant,
  readListOf,
  readOneOf,
  readRecordOf,
  readText as readTextField,
} from '@corvanta/shared/src/utils/fieldReaders';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { findVisibleExercise } from '../exercises/ownExercises.ts';
import { badInput, readList, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { addMissingExercises } from './addMissingExercises.ts';
import { EXERCISE_NAMES } from './exerciseNames.table.ts';
import { findShifted } from './findShifted.ts';
import { toImportedLog } from './toImportedLog.ts';

const NAMESPACE = '4c1f0c5e8d0b4e0f9a3de1a7b2c6f580';

/** Brings years of training over from other apps. */
export const historyImport: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);

    serve(api, 'getJsonList', (request) => {
      const { listName } = request.params as { listName: string };
      const list = EXERCISE_NAMES.get(listName);
      if (!list) throw new Refusal(404, 'This list is not there.', 'unknown_list');
      return answer({ content: JSON.stringify(list) });
    });

    serve(api, 'importWorkoutLogs', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const sourceId = readText(body, 'sourceId');
      const sent = readList(body, 'importData');
      if (sent.length > MOST_IMPORTED_AT_ONCE) {
        throw badInput('importData', `holds more than ${MOST_IMPORTED_AT_ONCE} workouts`);
      }
      const workouts = sent.map(readImported).filter((workout) => workout !== undefined);
      return inTransaction(context, () => {
        // A file names its workouts by their start alone, so that is what tells that one is there already.
        const idOf = ({ activityDate }: ImportedWorkout) =>
          nameBasedUuid(NAMESPACE, [userId, sourceId, new Date(activityDate).toISOString()].join());
        const imported = workouts.map((workout) =>
          toImportedLog(idOf(workout), workout, (code) => findVisibleExercise(context, userId, code)),
        );
        const ids = new Set(imported.map(({ workoutId }) => workoutId));
        const findStored = ({ workoutId }: Workout) => rows.findLive(userId, 'workouts', workoutId ?? '');
        const unknown = imported.filter((log) => !findStored(log));
        const others = () => rows.readAll(userId, 'workouts').filter(({ workoutId }) => !ids.has(workoutId));
        const shifted = findShifted(unknown, unknown.length > 0 ? others() : []);
        let importedCount = 0;
        for (const sentLog of imported) {
          const row = findStored(sentLog);
          const stored = row ? JSON.parse(row.payload) : shifted.get(sentLog);
          const log = stored ? addMissingExercises(readWorkout(stored), sentLog) : sentLog;
          if (!log) continue;
          rows.put(userId, 'workouts', log.workoutId ?? '', JSON.stringify(log));
          importedCount += 1;
        }
        return answer({
          importedCount,
          totalRequested: sent.length,
        } satisfies WorkoutImportResult);
      });
    });
  },
};

const readNumber = orNull(readFinite);

const readSet = readRecordOf<ImportedSet>({
  setOrder: readNumber,
  weightKg: readNumber,
  reps: readNumber,
  duration: readNumber,
  distanceKm: readNumber,
  rpe: readNumber,
  setType: readOneOf('warmup', 'dropset', 'failure'),
});

const readExercise = readRecordOf<ImportedExercise>(
  {
    exerciseId: readTextField,
    exerciseCode: readTextField,
    exerciseNotes: orNull(readTextField),
    exerciseOrder: readNumber,
    sets: readListOf(readSet),
  },
  'exerciseCode',
  'sets',
);

/** Returns undefined for a workout without a date or exercises. The other workouts are still imported. */
const readImported = readRecordOf<ImportedWorkout>(
  {
    activityId: readTextField,
    activityDate: readInstant,
    activityName: orNull(readTextField),
    activityDescription: orNull(readTextField),
    activityDuration: readNumber,
    exercises: readListOf(readExercise),
  },
  'activityDate',
  'exercises',
);

import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import type {
  PushupBattleParticipant,
  PushupBattleResult,
  Workout,
} from '@corvanta/shared/src/training/workout/Workout';
import { findAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { NEIGHBOURS } from './neighbours.table.ts';

const HOUR_MS = 3_600_000;
const ROUND_MS = 60_000;
const FIGHTERS = 8;

const PUSHUP = {
  exerciseCode: 'PUSH-UP',
  exerciseName: 'Push-Up',
  exerciseTypeCode: 'REPS_ONLY',
  exerciseMeasurements: ['REPS'],
};

/** A week of push-up battles among people around the samples: each meets the next one, in both games by turns. */
export function giveBattles(context: ServerContext) {
  const people = NEIGHBOURS.slice(0, FIGHTERS).flatMap(({ userName, displayName }) => {
    const account = findAccount(context, { column: 'user_name', value: userName });
    return account ? [{ id: account.userId, name: displayName }] : [];
  });
  const rows = openSyncRows(context);
  inTransaction(context, () => {
    for (const [index, one] of people.entries()) {
      const other = people[(index + 1) % people.length];
      if (!other || other === one) continue;
      const isFlappy = index % 2 === 1;
      const startMs = context.now() - (6 + 19 * index) * HOUR_MS;
      const participants = [one, other].map((person, place): PushupBattleParticipant => {
        const reps = 14 + ((index * 11 + place * 7) % 27);
        return {
          ...person,
          reps,
          isFinal: true,
          ...(isFlappy && { score: reps - 9, survivedMs: reps * 1600 }),
        };
      });
      const result: PushupBattleResult = {
        roomId: `sample-${index}`,
        version: isFlappy ? 2 : 1,
        ...(isFlappy && { game: 'FLAPPY_BURN' }),
        participants,
      };
      for (const { id, reps } of participants) {
        const log = toLog(`battle-${index}-${id}`, startMs, reps, result);
        rows.put(id, 'workouts', log.workoutId, JSON.stringify(log));
      }
    }
  });
}

const toLog = (workoutId: string, startMs: number, reps: number, result: PushupBattleResult) =>
  ({
    workoutId,
    workoutType: 'Log',
    workoutTitle: result.version === 2 ? 'Razavo Dovo' : 'Vir Ida Zod',
    workoutLogStartedAt: new Date(startMs).toISOString(),
    workoutLogEndedAt: new Date(startMs + ROUND_MS).toISOString(),
    workoutLogDuration: ROUND_MS / 1000,
    workoutData: [
      {
        ...createWorkoutData({ exercise: PUSHUP }),
        exerciseData: [
          {
            setNumber: 1,
            setCompleted: true,
            setMeasurements: [{ measurementCode: 'REPS', measurementValue: reps }],
          },
        ],
      },
    ],
    pushupBattleResult: result,
  }) satisfies Workout;

import { CHALLENGE_GAME_TITLES } from '@corvanta/shared/src/pushups/challengeGames';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { BattleSources, PushupBattleResult } from '@corvanta/shared/src/workout/Workout';
import { logPushupWorkout } from '#/features/training/pushup-counter/logPushupWorkout';
import { getUserId } from '#/lib/session/sessionState';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import type { FinishedRound } from '../room/createChallengeSession';
import { battleLogId } from './battleLogId';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type QueuedLog = Parameters<typeof logPushupWorkout>[0] & { workoutLogId: string; userId: string };

const readQueue = (stored: unknown): QueuedLog[] =>
  Array.isArray(stored)
    ? stored.filter(
        (one) => isRecord(one) && typeof one.workoutLogId === 'string' && typeof one.reps === 'number',
      )
    : [];

/** What could not be stored as a workout yet, by person. */
const waiting = createPersonalStore<QueuedLog[]>(
  [],
  personalJson('pushupChallenge.waitingResults', readQueue),
);

/** Stores a round's result as somebody's workout. Later results of the same round change that workout. */
export async function queueBattleResult(
  userId: string,
  roomId: string,
  { round, endedAtMs, results }: FinishedRound,
  sources: BattleSources = {},
) {
  const own = results.find(({ id }) => id === userId);
  if (!own) return;
  const log: QueuedLog = {
    userId,
    workoutLogId: battleLogId(roomId, round.startAtMs, userId),
    reps: own.count,
    startAtMs: round.startAtMs,
    endAtMs: endedAtMs,
    title: CHALLENGE_GAME_TITLES[round.game].source,
    ...(results.length > 1 && { battleResult: { ...toBattleResult(roomId, round, results), ...sources } }),
  };
  await waiting.update((queue) => [...queue.filter((one) => one.workoutLogId !== log.workoutLogId), log]);
  await storeWaitingResults();
}

let storing: Promise<void> | null = null;

/** Rejects when one of them could still not be stored. It waits on the device. */
export async function storeWaitingResults(): Promise<void> {
  await storing?.catch(reportUnexpected);
  storing = storeAll();
  await storing;
}

async function storeAll() {
  await waiting.whenRead();
  for (const { userId, ...log } of waiting.getSnapshot()) {
    const isCurrentUser = () => getUserId() === userId;
    await logPushupWorkout({ ...log, isCurrentUser });
    await waiting.update((queue) =>
      queue.filter((one) => one.workoutLogId !== log.workoutLogId || one.battleResult !== log.battleResult),
    );
  }
}

export function toBattleResult(
  roomId: string,
  { game }: FinishedRound['round'],
  results: FinishedRound['results'],
): PushupBattleResult {
  const isFlappy = game === 'FLAPPY_BURN';
  return {
    roomId,
    version: isFlappy ? 2 : 1,
    ...(isFlappy && { game }),
    participants: results.map(({ id, name, count, final, score = 0, survivedMs }) => ({
      id,
      name,
      reps: count,
      isFinal: final,
      ...(isFlappy && { score, ...(survivedMs !== undefined && { survivedMs }) }),
    })),
  };
}

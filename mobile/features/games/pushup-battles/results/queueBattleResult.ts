import { CHALLENGE_GAME_TITLES, type ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { BattleSources, PushupBattleResult } from '@corvanta/shared/src/training/workout/Workout';
import { logPushupWorkout } from '#/features/training/pushup-counter/logPushupWorkout';
import { getUserId } from '#/lib/session/sessionState';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import type { FinishedRound } from '../room/createChallengeSession';
import { battleLogId } from './battleLogId';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type QueuedLog = Parameters<typeof logPushupWorkout>[0] & {
  workoutLogId: string;
  userId: string;
  /** The round goes on until then, also without this phone. Epoch milliseconds. */
  runsUntilMs?: number;
};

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
  const { game, startAtMs } = round;
  const log: QueuedLog = {
    ...toLog(userId, roomId, { game, startAtMs, reps: own.count, endAtMs: endedAtMs }),
    ...(results.length > 1 && { battleResult: { ...toBattleResult(roomId, round, results), ...sources } }),
  };
  await keepOnDevice(log);
  await storeWaitingResults();
}

const keepOnDevice = (log: QueuedLog) =>
  waiting.update((queue) => [...queue.filter((one) => one.workoutLogId !== log.workoutLogId), log]);

interface OwnRound {
  game: ChallengeGame;
  reps: number;
  startAtMs: number;
  endAtMs: number;
  runsUntilMs?: number;
}

const toLog = (userId: string, roomId: string, { game, ...round }: OwnRound): QueuedLog => ({
  ...round,
  userId,
  workoutLogId: battleLogId(roomId, round.startAtMs, userId),
  title: CHALLENGE_GAME_TITLES[game].source,
});

/** Keeps what somebody has done so far: if the app is closed in the middle of it, the next start stores it. */
export const keepRunningRound = (userId: string, roomId: string, round: OwnRound) =>
  keepOnDevice(toLog(userId, roomId, round));

/** Stores a round that somebody did alone as their workout. */
export async function storeSoloRound(userId: string, roomId: string, round: OwnRound) {
  await keepOnDevice(toLog(userId, roomId, round));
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
  const failures: unknown[] = [];
  for (const log of waiting.getSnapshot())
    await storeOne(log).catch((failure: unknown) => failures.push(failure));
  if (failures.length > 0) throw new Error('Some push-ups wait on the device', { cause: failures[0] });
}

async function storeOne(queued: QueuedLog) {
  const { userId, runsUntilMs = 0, ...log } = queued;
  const restMs = runsUntilMs - Date.now();
  if (restMs > 0) {
    setTimeout(() => void storeWaitingResults().catch(reportUnexpected), restMs);
    return; // they may come back to the round
  }
  await logPushupWorkout({ ...log, isCurrentUser: () => getUserId() === userId });
  await waiting.update((queue) => queue.filter((one) => one !== queued)); // a later result may have come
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

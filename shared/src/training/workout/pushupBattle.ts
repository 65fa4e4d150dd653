import { isRecord } from '../../utils/isRecord.ts';
import type { PushupBattleParticipant, PushupBattleResult } from './Workout.ts';

export type BattleGame = NonNullable<PushupBattleResult['game']>;

export const getBattleGame = ({ version, game }: PushupBattleResult): BattleGame =>
  version === 2 && game === 'FLAPPY_BURN' ? game : 'ONE_MIN_MAX';

/** The result as it stands in a record, if it is whole. */
export function getPushupBattleResult(value: unknown): PushupBattleResult | null {
  if (!isRecord(value) || typeof value.roomId !== 'string' || !value.roomId) return null;
  const { version, game = null, participants } = value;
  const isFlappy = version === 2 && game === 'FLAPPY_BURN';
  const isKnown = isFlappy || (version === 1 && (game === null || game === 'ONE_MIN_MAX'));
  const isWhole = (one: unknown) => isParticipant(one) && (!isFlappy || isCount(one.score));
  if (!isKnown || !Array.isArray(participants) || participants.length === 0) return null;
  return participants.every(isWhole) ? (value as unknown as PushupBattleResult) : null;
}

const isCount = (value: unknown) => typeof value === 'number' && Number.isFinite(value) && value >= 0;

const isParticipant = (value: unknown): value is PushupBattleParticipant =>
  isRecord(value) &&
  typeof value.id === 'string' &&
  typeof value.name === 'string' &&
  typeof value.isFinal === 'boolean' &&
  isCount(value.reps);

export type RankedParticipant = PushupBattleParticipant & { rank: number };

/** The best first. Equals share a place, and the next one comes after all of them: 1, 2, 2, 4. */
export function rankPushupBattleParticipants(result: PushupBattleResult): RankedParticipant[] {
  const isFlappy = getBattleGame(result) === 'FLAPPY_BURN';
  const compare = (a: PushupBattleParticipant, b: PushupBattleParticipant) =>
    isFlappy ? (b.score ?? 0) - (a.score ?? 0) || (b.survivedMs ?? 0) - (a.survivedMs ?? 0) : b.reps - a.reps;
  return result.participants
    .toSorted((a, b) => compare(a, b) || a.id.localeCompare(b.id))
    .map((one, _index, sorted) => ({
      ...one,
      rank: sorted.findIndex((other) => compare(other, one) === 0) + 1,
    }));
}

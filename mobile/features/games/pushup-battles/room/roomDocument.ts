import {
  CHALLENGE_DURATION_SEC,
  type ChallengeGame,
  DEFAULT_CHALLENGE_GAME,
  isChallengeGame,
} from '@corvanta/shared/src/pushups/challengeGames';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { Doc } from 'yjs';
import type { ChallengeParticipant, ChallengeRoomMeta, ChallengeRoomState } from './ChallengeRoom';

/** One round, written at once by whoever starts it. */
export interface RoomRound {
  startAtMs: number;
  endAtMs: number;
  game: ChallengeGame;
  seed: number | null;
  players: ChallengeParticipant[];
}

export interface RoomResult extends ChallengeParticipant {
  count: number;
  /** Nothing more comes of this person in this round. */
  final: boolean;
  score?: number;
  survivedMs?: number;
}

const ROOM = 'room';
const DECLINED = 'declined';
/** Each round has results of its own: a phone that was locked reports when the next one may be running. */
const resultsOf = (startAtMs: number) => `results:${startAtMs}`;

/** Others write into this document, too, and not only with this app. So everything is read field by field. */
export function readRound(doc: Doc): RoomRound | null {
  const round = doc.getMap(ROOM).get('round');
  if (!isRecord(round)) return null;
  const { startAtMs, endAtMs, game, seed, players } = round;
  if (!isTime(startAtMs) || !isTime(endAtMs) || !isChallengeGame(game) || !Array.isArray(players))
    return null;
  return {
    startAtMs,
    endAtMs,
    game,
    seed: typeof seed === 'number' ? seed : null,
    players: players.flatMap((player) => readParticipant(player) ?? []),
  };
}

export function readRoomMeta(doc: Doc, now: number): ChallengeRoomMeta {
  const room = doc.getMap(ROOM);
  const round = readRound(doc);
  const game = room.get('game');
  const creatorId = room.get('creatorId');
  return {
    state: effectiveState(round, room.get('finished'), now),
    creatorId: typeof creatorId === 'string' ? creatorId : null,
    startAtMs: round?.startAtMs ?? null,
    endAtMs: round?.endAtMs ?? null,
    durationSec: CHALLENGE_DURATION_SEC,
    game: round?.game ?? (isChallengeGame(game) ? game : DEFAULT_CHALLENGE_GAME),
    seed: round?.seed ?? null,
    playerIds: round?.players.map(({ id }) => id) ?? [],
    starterId: null,
  };
}

/** The round's times tell where it is. Only a round that ends early has to be marked. */
export function effectiveState(round: RoomRound | null, finished: unknown, now: number): ChallengeRoomState {
  if (!round) return 'lobby';
  if (finished === round.startAtMs || now >= round.endAtMs) return 'finished';
  return now < round.startAtMs ? 'countdown' : 'live';
}

export const openRoom = (doc: Doc, creatorId: string, game: ChallengeGame) =>
  doc.transact(() => {
    const room = doc.getMap(ROOM);
    if (room.has('creatorId')) return;
    room.set('creatorId', creatorId);
    room.set('game', game);
  });

export const writeRound = (doc: Doc, round: RoomRound | null) => void doc.getMap(ROOM).set('round', round);

export function markFinished(doc: Doc, { startAtMs }: RoomRound) {
  const room = doc.getMap(ROOM);
  if (room.get('finished') !== startAtMs) room.set('finished', startAtMs);
}

export function readResults(doc: Doc, { startAtMs }: RoomRound): RoomResult[] {
  return [...doc.getMap(resultsOf(startAtMs)).values()].flatMap((value) => {
    const participant = readParticipant(value);
    if (!participant || !isRecord(value) || !isTime(value.count)) return [];
    return {
      ...participant,
      count: Math.floor(value.count),
      final: value.final === true,
      ...(isTime(value.score) && { score: Math.floor(value.score) }),
      ...(isTime(value.survivedMs) && { survivedMs: value.survivedMs }),
    };
  });
}

export const writeResult = (doc: Doc, { startAtMs }: RoomRound, result: RoomResult) =>
  void doc.getMap(resultsOf(startAtMs)).set(result.id, result);

export const decline = (doc: Doc, participant: ChallengeParticipant) =>
  void doc.getMap(DECLINED).set(participant.id, participant);
export const takeBackDecline = (doc: Doc, { id }: ChallengeParticipant) => doc.getMap(DECLINED).delete(id);
export const readDeclined = (doc: Doc): ChallengeParticipant[] =>
  [...doc.getMap(DECLINED).values()].flatMap((value) => readParticipant(value) ?? []);

const isTime = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;

const MOST_LETTERS = 60;

export function readParticipant(value: unknown): ChallengeParticipant | null {
  if (!isRecord(value) || typeof value.id !== 'string' || !value.id) return null;
  const { id, name, color, avatarUri } = value;
  return {
    id,
    name: typeof name === 'string' ? name.slice(0, MOST_LETTERS) : '',
    color: typeof color === 'string' && /^#[0-9a-f]{6}$/i.test(color) ? color : '#FFFFFF',
    avatarUri: typeof avatarUri === 'string' ? avatarUri : null,
  };
}

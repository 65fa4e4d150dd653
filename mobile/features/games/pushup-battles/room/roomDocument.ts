import { readPerson } from '@corvanta/shared/src/sync/collab/readPerson';
import {
  CHALLENGE_DURATION_SEC,
  type ChallengeGame,
  DEFAULT_CHALLENGE_GAME,
  isChallengeGame,
  roundLengthMs,
} from '@corvanta/shared/src/games/pushups/challengeGames';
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
const RESULTS = 'results:';
const resultsOf = (startAtMs: number) => `${RESULTS}${startAtMs}`;
/** Much more than the countdown, because phones' clocks differ a little. */
const EARLIEST_MS = 60_000;

/**
 * Others write into this document, too, and not only with this app. So everything is read field by field. A round that
 * would keep everybody waiting or counting for longer than any is none.
 */
export function readRound(doc: Doc, now: number): RoomRound | null {
  const round = doc.getMap(ROOM).get('round');
  if (!isRecord(round)) return null;
  const { startAtMs, endAtMs, game, seed, players } = round;
  if (!isTime(startAtMs) || !isTime(endAtMs) || !isChallengeGame(game) || !Array.isArray(players))
    return null;
  if (startAtMs > now + EARLIEST_MS || endAtMs - startAtMs > roundLengthMs(game)) return null;
  return {
    startAtMs,
    endAtMs,
    game,
    seed: typeof seed === 'number' ? seed : null,
    players: players.flatMap((player) => readPerson(player) ?? []),
  };
}

export function readRoomMeta(doc: Doc, now: number): ChallengeRoomMeta {
  const room = doc.getMap(ROOM);
  const round = readRound(doc, now);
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

/**
 * Begins a round. The results of earlier ones go, or the room would be full one day. Those of the round before stay: a phone
 * that was locked still looks for them.
 */
export const beginRound = (doc: Doc, round: RoomRound) =>
  doc.transact(() => {
    const known = [...doc.share.keys()].filter(
      (name) => name.startsWith(RESULTS) && doc.getMap(name).size > 0,
    );
    const starts = known.map((name) => Number(name.slice(RESULTS.length)));
    const before = Math.max(...starts.filter((startAtMs) => startAtMs < round.startAtMs));
    for (const name of known) if (name !== resultsOf(before)) doc.getMap(name).clear();
    doc.getMap(ROOM).set('round', round);
  });

export const clearRound = (doc: Doc) => void doc.getMap(ROOM).set('round', null);

export function markFinished(doc: Doc, { startAtMs }: RoomRound) {
  const room = doc.getMap(ROOM);
  if (room.get('finished') !== startAtMs) room.set('finished', startAtMs);
}

export function readResults(doc: Doc, { startAtMs }: RoomRound): RoomResult[] {
  return [...doc.getMap(resultsOf(startAtMs)).values()].flatMap((value) => {
    const participant = readPerson(value);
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
  [...doc.getMap(DECLINED).values()].flatMap((value) => readPerson(value) ?? []);

const isTime = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;

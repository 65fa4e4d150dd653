import {
  CHALLENGE_COUNTDOWN_MS,
  type ChallengeGame,
  DEFAULT_CHALLENGE_GAME,
  PUBLIC_CHALLENGE_ROOM_ID,
  roundLengthMs,
} from '@corvanta/shared/src/games/pushups/challengeGames';
import { makeCourseSeed } from '@corvanta/shared/src/games/pushups/flappyCourse';
import type { SharedDocument } from '#/lib/collab/openSharedDocument';
import type {
  ChallengeController,
  ChallengeParticipant,
  ChallengeParticipantState,
  ChallengeRoomMeta,
} from './ChallengeRoom';
import type { ChallengeRoomStore } from './createChallengeRoomStore';
import { findStarter } from './lobbyRules';
import { type PresentPlayer, readPresence } from './presence';
import {
  beginRound,
  clearRound,
  markFinished,
  openRoom,
  readDeclined,
  readResults,
  readRoomMeta,
  readRound,
  type RoomResult,
  type RoomRound,
  takeBackDecline,
  writeResult,
} from './roomDocument';

export interface FinishedRound {
  round: RoomRound;
  /** When this person's part was over. */
  endedAtMs: number;
  results: RoomResult[];
}

interface SessionOptions {
  roomId: string;
  role: 'creator' | 'guest';
  store: ChallengeRoomStore;
  localParticipant: ChallengeParticipant;
  game?: ChallengeGame | undefined;
  /** Called once one's own part of a round is over, and again whenever a later result of others comes. */
  onResultsUpdated?: ((finished: FinishedRound) => void) | undefined;
  openDocument?: (options: { kind: 'room'; id: string }) => SharedDocument;
}

const SHOWN_ALTITUDE_MS = 90;
const FAILED_AFTER_MS = 12_000;
/** After a round, for phones that tell late. */
const LAST_LINES_MS = 5000;

/** Runs a room that several people share, each on their own phone. Only numbers leave it. */
export function createChallengeSession({
  roomId,
  role,
  store,
  localParticipant,
  game = DEFAULT_CHALLENGE_GAME,
  onResultsUpdated,
  openDocument,
}: SessionOptions): ChallengeController {
  let room: SharedDocument | null = null;
  let isDisposed = false;
  let tick: ReturnType<typeof setTimeout> | undefined;
  let joinedAt = Number.MAX_SAFE_INTEGER;
  /** The round that this person takes part in, until a new one begins. */
  let ownRound: RoomRound | null = null;
  let isCommitted = false;
  let endedAtMs = 0;
  let hadRound = false;
  let told = '';
  const own = {
    able: true,
    ready: false,
    count: 0,
    score: 0,
    survivedMs: null as number | null,
    isDown: false,
  };
  let altitudeAt = 0;
  const known = new Map<number, string>();

  const now = () => room?.now() ?? Date.now();
  /** Others may have ended the round while this phone had no signal. Whoever is still at it goes on. */
  const readMeta = (doc: SharedDocument['doc']): ChallengeRoomMeta => {
    const meta = readRoomMeta(doc, now());
    const isStillOn =
      ownRound?.startAtMs === meta.startAtMs && !isCommitted && now() < (ownRound?.endAtMs ?? 0);
    return isStillOn && meta.state === 'finished' ? { ...meta, state: 'live' } : meta;
  };
  const ownPhase = (state: ChallengeRoomMeta['state']) => {
    if (ownRound && (own.isDown || isCommitted)) return 'done' as const;
    if (ownRound && state === 'live') return 'counting' as const;
    return own.ready ? ('ready' as const) : ('joined' as const);
  };

  function publish(altitude?: number) {
    if (!room) return;
    const { able, ready, count, score, survivedMs } = own;
    const { state } = readMeta(room.doc);
    room.presence.setLocalState({
      participant: localParticipant,
      able,
      ready,
      count,
      phase: ownPhase(state),
      score,
      joinedAt,
      ...(survivedMs !== null && { survivedMs }),
      ...(altitude !== undefined && { alt: altitude }),
    });
  }

  const toOwnResult = (round: RoomRound, final: boolean): RoomResult => {
    const { count, score, survivedMs } = own;
    return {
      ...localParticipant,
      count,
      final,
      ...(round.game === 'FLAPPY_BURN' && { score, ...(survivedMs !== null && { survivedMs }) }),
    };
  };
  const writeOwn = (final: boolean) => {
    if (room && ownRound) writeResult(room.doc, ownRound, toOwnResult(ownRound, final));
  };

  /** Whoever has the room's link can write into it. What this person has done is known here, and nobody else's word counts. */
  function readAllResults(doc: SharedDocument['doc'], round: RoomRound) {
    const results = readResults(doc, round);
    if (ownRound?.startAtMs !== round.startAtMs) return results;
    return [
      ...results.filter(({ id }) => id !== localParticipant.id),
      toOwnResult(ownRound, isCommitted || own.isDown),
    ];
  }

  /** Joins what the document holds with who is there. */
  function refreshRoster() {
    if (!room) return;
    const meta = readMeta(room.doc);
    const round = readRound(room.doc, now());
    const present = [...room.presence.getStates().values()].flatMap((state) => readPresence(state) ?? []);
    const results = round ? readAllResults(room.doc, round) : [];
    const isPublic = roomId === PUBLIC_CHALLENGE_ROOM_ID;
    const starterId = findStarter({ meta, present, selfId: localParticipant.id, isPublic });
    store.setMeta({ ...meta, starterId });
    store.setRows(toRows({ meta, round, present, results, declined: readDeclined(room.doc) }));
  }

  /** Takes up a round that has begun, and leaves one that is over. */
  function followRound() {
    if (!room) return;
    const round = readRound(room.doc, now());
    if (ownRound && round?.startAtMs !== ownRound.startAtMs) {
      commitFinal(); // somebody began anew while this phone was asleep
      tellResults();
      ownRound = null;
    }
    const takesPart = round?.players.some(({ id }) => id === localParticipant.id);
    if (round && takesPart && !ownRound) {
      ownRound = round;
      isCommitted = false;
      // Whoever comes back goes on from what they had.
      const stored = readResults(room.doc, round).find(({ id }) => id === localParticipant.id);
      own.count = stored?.count ?? 0;
      own.score = stored?.score ?? 0;
      own.isDown = round.game === 'FLAPPY_BURN' && stored?.final === true;
      own.survivedMs = own.isDown ? (stored?.survivedMs ?? null) : null;
      publish();
    }
    if (round) scheduleStateTick(round.startAtMs, round.endAtMs);
    else if (hadRound) {
      Object.assign(own, { ready: false, count: 0, score: 0, survivedMs: null, isDown: false });
      store.resetRound();
      publish();
    }
    hadRound = round !== null;
  }

  function scheduleStateTick(startAtMs: number, endAtMs: number) {
    clearTimeout(tick);
    const time = now();
    const boundary = time < startAtMs ? startAtMs : time < endAtMs ? endAtMs : null;
    if (boundary === null) return;
    tick = setTimeout(takeTick, Math.max(16, boundary - time + 20));
  }

  function takeTick() {
    const round = room && readRound(room.doc, now());
    if (!room || !round) return;
    if (readRoomMeta(room.doc, now()).state === 'finished') {
      commitFinal();
      markFinished(room.doc, round);
    } else if (!isCommitted && !own.isDown) writeOwn(false); // whoever hasn't passed a pipe yet takes part, too
    publish();
    refreshRoster();
    scheduleStateTick(round.startAtMs, round.endAtMs);
  }

  function commitFinal() {
    if (!room || !ownRound || isCommitted || now() < ownRound.startAtMs) return;
    if (ownRound.game === 'FLAPPY_BURN') {
      const stored = readResults(room.doc, ownRound).find(({ id }) => id === localParticipant.id);
      if (!stored) return;
      own.survivedMs ??= Math.max(0, Math.min(now(), ownRound.endAtMs) - ownRound.startAtMs);
    }
    isCommitted = true;
    endedAtMs = Math.min(now(), ownRound.endAtMs);
    publish();
    writeOwn(true);
    refreshRoster();
  }

  /** Others are still at the round that this person has finished. */
  function isWaitedFor() {
    if (!room || !ownRound || !isCommitted) return false;
    const results = readAllResults(room.doc, ownRound);
    return ownRound.players.some(({ id }) => !results.some((one) => one.id === id && one.final));
  }

  /** Nobody is left to wait for. */
  function endEarly() {
    const round = room && readRound(room.doc, now());
    if (!room || !round || readRoomMeta(room.doc, now()).state !== 'live') return;
    const results = readAllResults(room.doc, round);
    const there = [...room.presence.getStates().values()].map((state) => readPresence(state)?.participant.id);
    const isOver = round.players.every(
      ({ id }) => results.some((one) => one.id === id && one.final) || !there.includes(id),
    );
    if (isOver) markFinished(room.doc, round);
  }

  function takeChange() {
    followRound();
    endEarly();
    refreshRoster();
    tellResults();
  }

  function tellResults() {
    if (!room || !ownRound || !isCommitted) return;
    const finished = { round: ownRound, endedAtMs, results: readAllResults(room.doc, ownRound) };
    const text = JSON.stringify(finished);
    if (text === told) return;
    told = text;
    onResultsUpdated?.(finished);
  }

  function close() {
    clearTimeout(tick);
    room?.close();
    room = null;
  }

  /** Whoever leaves early has the others' last numbers in their workout, too. */
  function followLastLines() {
    room?.presence.setLocalState(null);
    room?.doc.on('update', () => {
      tellResults();
      if (!isWaitedFor()) close();
    });
    tick = setTimeout(close, Math.max(0, (ownRound?.endAtMs ?? 0) - now()) + LAST_LINES_MS);
  }

  function onAwarenessChange() {
    if (!room) return;
    let hasChanged = false;
    const states = room.presence.getStates();
    for (const [client, state] of states) {
      const { alt, ...rest } = state;
      const player = readPresence(state);
      if (!player) continue;
      if (player.participant.id !== localParticipant.id && typeof alt === 'number') {
        store.setGhost(player.participant.id, Math.min(1, Math.max(0, alt)));
      }
      const text = JSON.stringify(rest);
      if (known.get(client) === text) continue;
      known.set(client, text);
      hasChanged = true;
    }
    for (const client of known.keys()) {
      if (states.has(client)) continue;
      known.delete(client);
      hasChanged = true;
    }
    if (hasChanged) refreshRoster();
  }

  function join(document: SharedDocument) {
    room = document;
    const failing = setTimeout(() => {
      if (store.getSnapshot().connection === 'connecting') store.setConnection('failed');
    }, FAILED_AFTER_MS);
    document.onStatus((status) => {
      // Whoever is connected has nothing yet: what the others wrote comes with the first sync.
      if (status !== 'connected') store.setConnection(status);
    });
    document.onSynced(() => {
      clearTimeout(failing);
      if (role === 'creator') openRoom(document.doc, localParticipant.id, game);
      if (isLeftBehind(document, now())) clearRound(document.doc);
      takeBackDecline(document.doc, localParticipant);
      joinedAt = Math.min(joinedAt, document.now());
      store.setConnection('connected');
      publish();
      takeChange();
    });
    document.doc.on('update', takeChange);
    document.presence.on('change', onAwarenessChange);
  }

  const open = async () => {
    const openShared = openDocument ?? (await import('#/lib/collab/openSharedDocument')).openSharedDocument;
    if (!isDisposed) join(openShared({ kind: 'room', id: roomId }));
  };
  open().catch(() => store.setConnection('failed'));

  return {
    now,
    setAble(isAble) {
      if (own.able === isAble) return;
      own.able = isAble;
      publish();
      refreshRoster();
    },
    setReady(isReady) {
      own.ready = isReady;
      publish();
      refreshRoster();
    },
    start() {
      if (!room || readRound(room.doc, now())) return;
      const { rows, meta } = store.getSnapshot();
      const players = rows
        .filter(({ id, ready, connected }) => connected && (ready || id === localParticipant.id))
        .map(({ id, name, color, avatarUri }) => ({ id, name, color, avatarUri }));
      const startAtMs = Math.round(now()) + CHALLENGE_COUNTDOWN_MS;
      beginRound(room.doc, {
        startAtMs,
        endAtMs: startAtMs + roundLengthMs(meta.game),
        game: meta.game,
        seed: meta.game === 'FLAPPY_BURN' ? makeCourseSeed() : null,
        players,
      });
    },
    reportCount(count) {
      if (!ownRound || isCommitted) return;
      own.count = count;
      publish();
      writeOwn(false);
    },
    reportFlight({ altitude, score }) {
      if (!ownRound || isCommitted || own.isDown) return;
      const hasPassed = score !== own.score;
      own.score = score;
      if (hasPassed) writeOwn(false);
      if (!hasPassed && Date.now() - altitudeAt < SHOWN_ALTITUDE_MS) return;
      altitudeAt = Date.now();
      publish(Math.round(altitude * 1000) / 1000);
    },
    reportCrash({ score, survivedMs }) {
      if (!ownRound || isCommitted || own.isDown) return;
      Object.assign(own, { score, survivedMs, isDown: true });
      writeOwn(false);
      commitFinal();
    },
    rematch() {
      if (!room || readRoomMeta(room.doc, now()).state !== 'finished') return;
      store.resetRound();
      clearRound(room.doc);
    },
    commitFinal,
    disconnect() {
      isDisposed = true;
      clearTimeout(tick);
      room?.doc.off('update', takeChange);
      room?.presence.off('change', onAwarenessChange);
      if (isWaitedFor()) followLastLines();
      else close();
    },
  };
}

/** Nobody looks at the last round's results any more. */
const isLeftBehind = ({ doc, presence }: SharedDocument, now: number) =>
  readRoomMeta(doc, now).state === 'finished' && presence.getStates().size <= 1;

interface Sources {
  meta: ChallengeRoomMeta;
  round: RoomRound | null;
  present: PresentPlayer[];
  results: readonly RoomResult[];
  declined: readonly ChallengeParticipant[];
}

/** In a round its players, there or gone; otherwise everybody who is there, and who has declined. */
function toRows({ meta, round, present, results, declined }: Sources): ChallengeParticipantState[] {
  const findPresent = (id: string) => present.find(({ participant }) => participant.id === id);
  const toRow = (participant: ChallengeParticipant): ChallengeParticipantState => {
    const there = findPresent(participant.id);
    const result = results.find(({ id }) => id === participant.id);
    return {
      ...participant,
      ready: there?.ready ?? false,
      count: result?.count ?? 0,
      phase: result?.final ? 'done' : (there?.phase ?? (round ? 'counting' : 'joined')),
      score: result?.score ?? 0,
      survivedMs: result?.survivedMs ?? null,
      isCreator: participant.id === meta.creatorId,
      connected: there !== undefined,
    };
  };
  if (round) return round.players.map(toRow);
  // The same person may be there with two devices.
  const people = new Map(present.map(({ participant }) => [participant.id, participant]));
  const absent = declined.filter(({ id }) => !people.has(id));
  return [
    ...[...people.values()].map(toRow),
    ...absent.map((one) => ({ ...toRow(one), phase: 'declined' as const })),
  ];
}

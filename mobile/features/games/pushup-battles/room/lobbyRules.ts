import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ChallengeParticipantState, ChallengeRoomMeta } from './ChallengeRoom';
import type { PresentPlayer } from './presence';

interface Lobby {
  rows: readonly ChallengeParticipantState[];
  selfId: string;
  starterId: string | null;
  isReady: boolean;
  /** Somebody has asked them to come. */
  isInvited: boolean;
  /** Nobody knows the others here. */
  isPublic: boolean;
}

interface Room {
  meta: Pick<ChallengeRoomMeta, 'state' | 'creatorId' | 'playerIds'>;
  present: readonly PresentPlayer[];
  selfId: string;
  isPublic: boolean;
}

/**
 * Who can begin, or play again: the host, or whoever has been there longest. In the public room it is oneself as soon as one
 * is ready or has played: nobody waits for a stranger whose phone was put away.
 */
export function findStarter({ meta, present, selfId, isPublic }: Room): string | null {
  const able = present.filter((player) => player.able).toSorted((a, b) => a.joinedAt - b.joinedAt);
  const find = (players: readonly PresentPlayer[], id: string | null) =>
    (players.find(({ participant }) => participant.id === id) ?? players[0])?.participant.id ?? null;
  if (!isPublic) return find(able, meta.creatorId);
  if (meta.state === 'lobby')
    return find(
      able.filter(({ ready }) => ready),
      selfId,
    );
  const played = able.filter(({ participant }) => meta.playerIds.includes(participant.id));
  return find(played.length > 0 ? played : able, selfId);
}

const othersOf = ({ rows, selfId }: Pick<Lobby, 'rows' | 'selfId'>) =>
  rows.filter(({ id, connected }) => id !== selfId && connected);

/** Two who are ready can begin, and so can somebody who is alone or among strangers. Whoever isn't ready watches. */
export function mayStart(lobby: Pick<Lobby, 'rows' | 'selfId' | 'isPublic'>): boolean {
  const others = othersOf(lobby);
  return lobby.isPublic || others.length === 0 || others.some(({ ready }) => ready);
}

/** What there is to wait for, if anything. */
export function waitingHint(lobby: Lobby): Phrase | null {
  const { rows, selfId, starterId, isReady, isInvited, isPublic } = lobby;
  const others = othersOf(lobby);
  const starter = others.find(({ id }) => id === starterId);
  if (starterId !== selfId) {
    if (!starter) return null;
    return isReady
      ? phrase('Waiting for {name} to start', { name: starter.name })
      : phrase('Get ready, and {name} can start', { name: starter.name });
  }
  if (others.length === 0) {
    if (isInvited) return phrase('Nobody is waiting here any more. Start alone, or challenge them back.');
    const declined = rows.find(({ phase }) => phase === 'declined');
    return declined
      ? phrase('{name} can’t join. You can start alone.', { name: declined.name })
      : phrase('Nobody else is here yet. Wait for them, or start alone.');
  }
  if (isPublic && !others.some(({ ready }) => ready)) {
    return phrase('Nobody else is ready yet. Wait for them, or start alone.');
  }
  if (mayStart(lobby)) return null;
  const [first] = others;
  return others.length === 1 && first
    ? phrase('Waiting for {name} to get ready', { name: first.name })
    : phrase('Waiting for somebody else to get ready');
}

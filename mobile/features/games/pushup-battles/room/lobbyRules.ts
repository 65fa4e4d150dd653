import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ChallengeParticipantState } from './ChallengeRoom';

interface Lobby {
  rows: readonly ChallengeParticipantState[];
  selfId: string;
  starterId: string | null;
  isReady: boolean;
  /** Somebody has asked them to come. */
  isInvited: boolean;
}

const othersOf = ({ rows, selfId }: Pick<Lobby, 'rows' | 'selfId'>) =>
  rows.filter(({ id, connected }) => id !== selfId && connected);

/** Two who are ready can begin, and so can somebody who is alone. Whoever isn't ready watches. */
export function mayStart(lobby: Pick<Lobby, 'rows' | 'selfId'>): boolean {
  const others = othersOf(lobby);
  return others.length === 0 || others.some(({ ready }) => ready);
}

/** What there is to wait for, if anything. */
export function waitingHint(lobby: Lobby): Phrase | null {
  const { rows, selfId, starterId, isReady, isInvited } = lobby;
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
  if (mayStart(lobby)) return null;
  const [first] = others;
  return others.length === 1 && first
    ? phrase('Waiting for {name} to get ready', { name: first.name })
    : phrase('Waiting for somebody else to get ready');
}

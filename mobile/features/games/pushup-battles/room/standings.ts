import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { ChallengeParticipantState } from './ChallengeRoom';

type Row = ChallengeParticipantState;

const byName = (a: Row, b: Row) => a.name.localeCompare(b.name);

export const sortByCount = (rows: readonly Row[]) =>
  rows.toSorted((a, b) => b.count - a.count || byName(a, b));

export const sortByFlight = (rows: readonly Row[]) =>
  rows.toSorted((a, b) => b.score - a.score || (b.survivedMs ?? 0) - (a.survivedMs ?? 0) || byName(a, b));

/** Who still flies comes first. Oneself stands among those who are down: there is nothing to watch of one's own bird. */
export function sortFlappyLive(rows: readonly Row[], selfId: string) {
  const isDown = ({ id, phase, connected }: Row) => phase === 'done' || !connected || id === selfId;
  return [...rows.filter((row) => !isDown(row)), ...sortByFlight(rows.filter(isDown))];
}

/** Whoever has more than all others. */
export function findLeader(rows: readonly Row[], game: ChallengeGame): string | null {
  const valueOf = ({ score, count }: Row) => (game === 'FLAPPY_BURN' ? score : count);
  const most = Math.max(0, ...rows.map(valueOf));
  const [leader, ...others] = rows.filter((row) => valueOf(row) === most);
  return most > 0 && leader && others.length === 0 ? leader.id : null;
}

import type { PartnerSide, SessionPartner } from './SessionPartner.ts';

export const PLAYER_COLORS = [
  '#EAB308',
  '#3B82F6',
  '#EF4444',
  '#22C55E',
  '#8B5CF6',
  '#EC4899',
  '#14B8A6',
] as const;

/** Of somebody who isn't among the partners yet. */
export const UNKNOWN_PLAYER_COLOR = PLAYER_COLORS[1];

export interface Player {
  id: string;
  joinedAt: number | null;
}

/** Whoever came first stands first, on every phone. */
const inJoinOrder = <One extends Player>(players: readonly One[]): One[] =>
  players.toSorted(
    (a, b) =>
      (a.joinedAt ?? Number.MAX_SAFE_INTEGER) - (b.joinedAt ?? Number.MAX_SAFE_INTEGER) ||
      (a.id < b.id ? -1 : Number(a.id > b.id)),
  );

/** A colour for each player, the same on every phone. */
export const assignPlayerColors = (players: readonly Player[]): Map<string, string> =>
  new Map(
    inJoinOrder(players).map(({ id }, place) => [id, PLAYER_COLORS[place % PLAYER_COLORS.length] as string]),
  );

/** Which way the phone leans to show a partner. */
export function assignPartnerSides(
  partners: readonly (Player & Pick<SessionPartner, 'status'>)[],
): Map<string, PartnerSide> {
  const present = inJoinOrder(partners.filter(({ status }) => status !== 'left'));
  return new Map(
    partners.map(({ id }) => {
      const place = present.findIndex((one) => one.id === id);
      const isAlone = place < 0 || present.length === 1;
      return [id, isAlone ? 'both' : place % 2 === 0 ? 'left' : 'right'];
    }),
  );
}

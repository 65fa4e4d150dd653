import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { MatEntry } from '../../world/GymWorld';

interface Belt {
  label: Phrase;
  color: string;
}

/** From the first to the last. */
export const BELTS: Readonly<Record<string, Belt>> = {
  white: { label: phrase('White belt'), color: '#E5E7EB' },
  blue: { label: phrase('Blue belt'), color: '#2563EB' },
  purple: { label: phrase('Purple belt'), color: '#7C3AED' },
  brown: { label: phrase('Brown belt'), color: '#92400E' },
  black: { label: phrase('Black belt'), color: '#18181B' },
};

export const MOST_STRIPES = 4;

export function beltLabel(belt: string, stripes: number): Phrase {
  const label = BELTS[belt]?.label ?? phrase('White belt');
  if (stripes === 0) return label;
  return stripes === 1
    ? phrase('{belt}, 1 stripe', { belt: label })
    : phrase('{belt}, {count} stripes', { belt: label, count: stripes });
}

export const formatMatHours = (hours: number): Phrase => phrase('{count} h', { count: hours });

/** Whoever was on the mat for longest comes first. */
export const matLeaderboard = (entries: readonly MatEntry[]) =>
  entries.toSorted(
    (one, other) =>
      other.matHoursThisMonth - one.matHoursThisMonth || one.athlete.localeCompare(other.athlete),
  );

/** What comes after a belt with its stripes: one more stripe, or the next belt. */
export function nextRank({ belt, stripes }: Pick<MatEntry, 'belt' | 'stripes'>) {
  if (stripes < MOST_STRIPES) return { belt, stripes: stripes + 1 };
  const belts = Object.keys(BELTS);
  const next = belts[belts.indexOf(belt) + 1];
  return next ? { belt: next, stripes: 0 } : { belt, stripes };
}

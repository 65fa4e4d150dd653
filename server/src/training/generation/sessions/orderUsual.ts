import type { Rated } from './SessionRequest.ts';

/** So many of the nearest are looked at. */
const LOOKED_AT = 60;
/** Of a session for machines, nothing is left for whoever has none. */
const FITTING_SHARE = 0.5;
/** So many of the best are compared. */
const COMPARED = 20;
/** How much more the best of them count. */
const SHARPNESS = 8;
/** How much it counts to be like them. */
const USUAL_SHARE = 2;

/** First those that have much in common with the others: what one coach alone has thought of is right less often. */
export function orderUsual(nearest: readonly Rated[]): Rated[] {
  const fitting = nearest.filter(({ planned, left }) => left.length >= FITTING_SHARE * planned.length);
  const best = (fitting.length > 0 ? fitting : nearest)
    .slice(0, LOOKED_AT)
    .toSorted((one, other) => other.rating - one.rating)
    .slice(0, COMPARED);
  const shares = best.map(({ rating }) => Math.exp(SHARPNESS * rating));
  const all = shares.reduce((sum, one) => sum + one, 0);
  const common = best.map(({ session }) =>
    best.reduce(
      (sum, other, place) => sum + (shares[place] ?? 0) * shareCommon(session.kinds, other.session.kinds),
      0,
    ),
  );
  return best
    .map((one, place) => ({ one, total: one.rating + (USUAL_SHARE * (common[place] ?? 0)) / all }))
    .toSorted((one, other) => other.total - one.total)
    .map(({ one }) => one);
}

const shareCommon = (ones: readonly string[], others: readonly string[]) =>
  (2 * ones.filter((one) => others.includes(one)).length) / (ones.length + others.length);

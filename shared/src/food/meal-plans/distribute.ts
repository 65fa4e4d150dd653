/** Shares a whole number out in proportion to weights, in whole numbers that add up to it. */
export function distribute(weights: readonly number[], total: number): number[] {
  if (total <= 0) return weights.map(() => 0);
  const positive = weights.map((weight) => Math.max(0, weight));
  const sum = positive.reduce((all, weight) => all + weight, 0);
  const exact = positive.map((weight) => (sum > 0 ? (weight / sum) * total : total / weights.length));
  const parts = exact.map(Math.floor);
  const missing = total - parts.reduce((all, part) => all + part, 0);
  // The largest fractions get the points that rounding down left over.
  const byFraction = exact
    .map((part, place) => ({ place, fraction: part - Math.floor(part) }))
    .toSorted((a, b) => b.fraction - a.fraction || a.place - b.place);
  for (const { place } of byFraction.slice(0, missing)) parts[place] = (parts[place] ?? 0) + 1;
  return parts;
}

/** What is known at each point of a way, such as a time or a height, between its points. */
export function valueAtDistance(
  distances: readonly number[],
  values: readonly number[],
  distance: number,
): number {
  const next = distances.findIndex((each) => each >= distance);
  if (next <= 0) return values.at(next) ?? 0;
  const [from, to] = [distances[next - 1] ?? 0, distances[next] ?? 0];
  const [before, after] = [values[next - 1] ?? 0, values[next] ?? 0];
  return before + ((after - before) * (distance - from)) / (to - from);
}

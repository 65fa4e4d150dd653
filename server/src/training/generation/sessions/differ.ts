/** From 0 for the same to 1 for nothing in common. */
export function differ(ones: readonly string[], others: readonly string[]): number {
  const all = new Set([...ones, ...others]).size;
  return all === 0 ? 0 : 1 - ones.filter((one) => others.includes(one)).length / all;
}

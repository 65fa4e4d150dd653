/** Until the next of the ticks that lead up to the end, so that all clocks of a rest change together. */
export function untilTick(endsAtMs: number, tickMs: number): number {
  const left = (endsAtMs - Date.now()) % tickMs;
  return left > 0 ? left : tickMs;
}

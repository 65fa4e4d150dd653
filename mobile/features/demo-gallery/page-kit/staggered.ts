/** The progress of one of several drawings that come one after another. */
export function staggered(progress: number, index: number, count: number): number {
  'worklet';
  const start = (index / Math.max(1, count)) * 0.5;
  return Math.min(1, Math.max(0, (progress - start) / 0.5));
}

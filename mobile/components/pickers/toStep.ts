/** The nearest allowed value: a multiple of the step, counted from the minimum, within the limits. */
export function toStep(
  value: number,
  { min, max, step }: { min: number; max: number; step: number },
): number {
  'worklet';
  const steps = Math.round((value - min) / step);
  const snapped = min + steps * step;
  // Steps such as 0.1 cause rounding errors, which are cut off here.
  return Number(Math.min(max, Math.max(min, snapped)).toFixed(6));
}

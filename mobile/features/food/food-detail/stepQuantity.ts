/** By weight people count in tens, by the piece in halves. */
const stepOf = (unit: string) => (unit === 'g' || unit === 'ml' ? 10 : 0.5);

/** The next round quantity, so that 1.2 becomes 1.5 and not 1.7. Never less than one step. */
export function stepQuantity(quantity: number, unit: string, direction: 1 | -1): number {
  const step = stepOf(unit);
  const steps = quantity / step;
  const next = direction > 0 ? Math.floor(steps + 1e-9) + 1 : Math.ceil(steps - 1e-9) - 1;
  return Math.max(1, next) * step;
}

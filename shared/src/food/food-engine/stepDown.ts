import type { MeasureUnit } from './types.ts';

/** The next smaller amount for a minus button. It never reaches 0. */
export function stepDown(unit: MeasureUnit, amount: number): number {
  const step = stepOf(unit, amount);
  if (step > 1) return Math.max(step, amount - step);
  if (amount > 1) return amount - step;
  if (step === 1 || amount <= step) return Math.max(0.25, amount / 2);
  return amount - step;
}

/** The next larger amount, for a plus button. */
export const stepUp = (unit: MeasureUnit, amount: number) => amount + stepOf(unit, amount);

function stepOf(unit: MeasureUnit, amount: number): number {
  switch (unit) {
    case 'g':
    case 'ml':
      return amount >= 40 ? 10 : 5;
    case 'cup':
      return 0.25;
    case 'tbsp':
    case 'tsp':
    case 'oz':
      return 0.5;
    case 'fl-oz':
      return 2;
    case 'piece':
    case 'serving':
    case 'slice':
      return amount < 1 ? 0.5 : 1;
  }
}

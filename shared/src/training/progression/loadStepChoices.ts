import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import { convertGymLbsToKg, convertKgToGymLbs } from '../../units/pounds.ts';

interface StepChoice {
  value: number;
  label: string;
}

/** The steps to choose from for an exercise, including the current one. */
export function getProgressionIncrements(
  currentKg: number,
  system: MeasurementSystem,
): { label: string; steps: StepChoice[] } {
  const isImperial = system === 'imperial';
  const unit = isImperial ? 'lb' : 'kg';
  const label = `${roundTo(isImperial ? convertKgToGymLbs(currentKg) : currentKg, 2)} ${unit}`;
  const steps = (isImperial ? [2.5, 5, 10] : [0.5, 1, 2, 2.5, 5]).map((step) => {
    const kilograms = isImperial ? convertGymLbsToKg(step) : step;
    // The exact value that is stored, so that it is found again as the chosen one.
    const value = Math.abs(kilograms - currentKg) <= 0.00001 ? currentKg : kilograms;
    return { value, label: `${step} ${unit}` };
  });
  const isListed = steps.some(({ value }) => value === currentKg);
  return { label, steps: isListed ? steps : [{ value: currentKg, label }, ...steps] };
}

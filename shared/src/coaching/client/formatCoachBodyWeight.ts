import { KG_TO_LB } from '../../units/pounds.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';

/** A client's weight in the coach's own unit, to a tenth: "72.4 kg", "160 lb". */
export function formatCoachBodyWeight(kilograms: number, system: MeasurementSystem): string {
  const isImperial = system === 'imperial';
  const value = Math.round((isImperial ? kilograms * KG_TO_LB : kilograms) * 10) / 10;
  return `${value} ${isImperial ? 'lb' : 'kg'}`;
}

import { UNIT_DATA } from './unitData.table.ts';
import type { MeasurementSystem } from './MeasurementSystem.ts';

export const KG_TO_LB = UNIT_DATA.LB.conversionFactor;
export const LB_TO_KG = 1 / KG_TO_LB;

/**
 * Lifted weight in pounds, to a hundredth. Kilograms that were rounded on their way through a record then show
 * the pounds that were typed: 5 lb stored as 2.26796 kg is 5 again, not 4.999996, which is below every plate.
 */
export const convertKgToGymLbs = (kilograms: number) => Math.round(kilograms * KG_TO_LB * 100) / 100;

export const convertGymLbsToKg = (pounds: number) => pounds * LB_TO_KG;

/** Training volume in the unit it is shown in, not rounded. */
export const convertVolumeFromKg = (kilograms: number, system: MeasurementSystem) =>
  system === 'imperial' ? kilograms * KG_TO_LB : kilograms;

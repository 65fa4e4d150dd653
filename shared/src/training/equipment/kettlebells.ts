import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { convertGymLbsToKg } from '../../units/pounds.ts';
import { roundTo } from '../../units/numberText.ts';

/** They are cast in these weights, and nothing can be added to them. */
const METRIC_KG: readonly number[] = [4, 6, 8, 10, 12, 16, 20, 24, 28, 32, 36, 40, 48];
const IMPERIAL_LB: readonly number[] = [10, 15, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 106];
const IMPERIAL_KG = IMPERIAL_LB.map((pounds) => roundTo(convertGymLbsToKg(pounds), 5));

export const kettlebellLoadsKg = (system: MeasurementSystem): number[] => [
  ...(system === 'imperial' ? IMPERIAL_KG : METRIC_KG),
];

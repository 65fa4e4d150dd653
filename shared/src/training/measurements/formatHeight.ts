import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { safeConvert } from './safeConvert.ts';

const INCHES_PER_FOOT = 12;

type HeightOptions = { fallback?: string; style?: 'feet-and-inches' | 'inches' };

/** "180 cm", or 5' 11" in the imperial system. */
export function formatHeight(
  centimetres: number | null | undefined,
  system: MeasurementSystem = 'metric',
  { fallback = '-', style = 'feet-and-inches' }: HeightOptions = {},
): string {
  if (centimetres == null || !Number.isFinite(centimetres)) return fallback;
  if (system === 'metric') return `${Math.round(centimetres)} cm`;
  const inches = Math.round(safeConvert(centimetres, 'cm', 'in'));
  if (style === 'inches' || inches < INCHES_PER_FOOT) return `${inches} in`;
  return `${Math.floor(inches / INCHES_PER_FOOT)}' ${inches % INCHES_PER_FOOT}"`;
}

import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';

export const YARDS_TO_METERS = 0.9144;
const YARDS_PER_METER = 1.09361;
const YARDS_PER_MILE = 1760;

/** Without zeros at the end, such as "22.9 m" and "1.5 km". */
export function formatCourseDistance(meters: number, system: MeasurementSystem): string {
  const length = Number.isFinite(meters) ? Math.max(0, meters) : 0;
  if (system === 'imperial') {
    const yards = length * YARDS_PER_METER;
    return yards < YARDS_PER_MILE ? `${trim(yards, 1)} yd` : `${trim(yards / YARDS_PER_MILE, 2)} mi`;
  }
  return length < 1000 ? `${trim(length, 1)} m` : `${trim(length / 1000, 2)} km`;
}

const trim = (value: number, decimals: number) => String(Number(value.toFixed(decimals)));

import { formatMeasurementValue } from '../../training/measurements/formatMeasurement.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo, wholeText } from '../../units/numberText.ts';
import { convertVolumeFromKg } from '../../units/pounds.ts';

/** The figures on share cards. What is missing is an empty text, so that nothing stands there. */

type Value = number | null | undefined;

export const volumeUnitLabel = (system: MeasurementSystem) => (system === 'imperial' ? 'lbs' : 'kg');

export const convertVolume = (kilograms: Value, system: MeasurementSystem): number =>
  kilograms && kilograms > 0 ? Math.round(convertVolumeFromKg(kilograms, system)) : 0;

/** "12,345" */
export const formatVolumeNumber = (kilograms: Value, system: MeasurementSystem): string =>
  kilograms && kilograms > 0 ? wholeText(convertVolume(kilograms, system)) : '';

/** "12,345 kg" */
export function formatVolumeWithUnit(kilograms: Value, system: MeasurementSystem): string {
  const number = formatVolumeNumber(kilograms, system);
  return number && `${number} ${volumeUnitLabel(system)}`;
}

export const formatWeightWithUnit = (kilograms: Value, system: MeasurementSystem): string =>
  kilograms === null || kilograms === undefined ? '' : formatMeasurementValue(kilograms, 'WEIGHT', system);

/** A record's value: "100 kg", or "12.3 reps" where only its unit is known. */
export function formatAchievementValue(
  value: Value,
  measurementCode: string | null | undefined,
  unit: string | null | undefined,
  system: MeasurementSystem,
): string {
  if (value === null || value === undefined) return '';
  const code = measurementCode ?? (unit?.toLowerCase() === 'kg' ? 'WEIGHT' : null);
  return measured(value, code, system) ?? `${roundTo(value, 1)} ${unit ?? ''}`.trim();
}

/** By how much a record was beaten, without its unit: "+2.5". */
export function formatAchievementDeltaNumber(
  change: number,
  measurementCode: string | null | undefined,
  system: MeasurementSystem,
): string {
  const sign = change > 0 ? '+' : change < 0 ? '-' : '';
  const text = measured(Math.abs(change), measurementCode, system) ?? String(roundTo(Math.abs(change), 1));
  return `${sign}${text.split(' ', 1)[0]}`;
}

function measured(value: number, code: string | null | undefined, system: MeasurementSystem): string | null {
  const text = code ? formatMeasurementValue(value, code, system) : '-';
  return text === '-' ? null : text;
}

import { clamp } from '../../utils/clamp.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { numberText, roundTo, type NumberTextOptions } from '../../units/numberText.ts';
import { safeConvert } from './safeConvert.ts';

type Kilograms = number | null | undefined;

type WeightOptions = Partial<NumberTextOptions> & { fallback?: string };

type DeltaOptions = WeightOptions & {
  includeUnit?: boolean;
  showSign?: boolean;
  /** Writes the amount without a minus. The sign still shows the direction, unless `showSign` is off. */
  absolute?: boolean;
};

const MIN_KG = 25;
const MAX_KG = 500;

const isKnown = (kilograms: Kilograms): kilograms is number => Number.isFinite(kilograms);

export const getBodyWeightUnit = (system: MeasurementSystem) => (system === 'imperial' ? 'lbs' : 'kg');

export const convertBodyWeightFromKg = (kilograms: number, system: MeasurementSystem) =>
  system === 'imperial' ? safeConvert(kilograms, 'kg', 'lb') : kilograms;

/** The number alone, in the system's unit. */
export function formatBodyWeightValue(
  kilograms: Kilograms,
  system: MeasurementSystem = 'metric',
  { fallback = '-', ...digits }: WeightOptions = {},
): string {
  if (!isKnown(kilograms)) return fallback;
  return numberText(convertBodyWeightFromKg(kilograms, system), {
    minimumFractionDigits: 0,
    maximumFractionDigits: 1,
    useGrouping: false,
    ...digits,
  });
}

export function formatBodyWeight(
  kilograms: Kilograms,
  system: MeasurementSystem = 'metric',
  options: WeightOptions = {},
): string {
  if (!isKnown(kilograms)) return options.fallback ?? '-';
  return `${formatBodyWeightValue(kilograms, system, options)} ${getBodyWeightUnit(system)}`;
}

/** A gain or loss: "+1.5 kg", "-0.4 lbs". */
export function formatBodyWeightDelta(
  kilograms: Kilograms,
  system: MeasurementSystem = 'metric',
  {
    fallback = '-',
    includeUnit = true,
    showSign = true,
    absolute = false,
    minimumFractionDigits = 1,
    maximumFractionDigits = 1,
    useGrouping = false,
  }: DeltaOptions = {},
): string {
  if (!isKnown(kilograms)) return fallback;
  const change = convertBodyWeightFromKg(kilograms, system);
  const shown = absolute ? Math.abs(change) : change;
  const number = numberText(shown, { minimumFractionDigits, maximumFractionDigits, useGrouping });
  const unit = includeUnit ? ` ${getBodyWeightUnit(system)}` : '';
  return `${showSign ? signOf(change, shown, maximumFractionDigits) : ''}${number}${unit}`;
}

/** The sign that is missing in the number's own text. A change that rounds to 0 has none. */
function signOf(change: number, shown: number, decimals: number): string {
  if (roundTo(shown, decimals) === 0) return '';
  if (change > 0) return '+';
  return shown > 0 ? '-' : '';
}

/** A typed weight in kilograms; null when the text is no number. Takes a decimal comma. */
export function parseBodyWeightInput({
  input,
  measurementSystem,
}: {
  input: string;
  measurementSystem: MeasurementSystem;
}): number | null {
  const text = input.trim().replace(',', '.');
  if (!/^\d+(\.\d*)?$/.test(text)) return null;
  const weight = Number(text);
  return measurementSystem === 'imperial' ? safeConvert(weight, 'lb', 'kg') : weight;
}

/** The text after a press on plus or minus. `delta` is in the unit shown. */
export function stepBodyWeightInput({
  input,
  delta,
  measurementSystem,
}: {
  input: string;
  delta: number;
  measurementSystem: MeasurementSystem;
}): string {
  const kilograms = parseBodyWeightInput({ input, measurementSystem });
  if (kilograms === null || !Number.isFinite(delta)) return input;
  const { minimum, maximum } = getBodyWeightInputBounds(measurementSystem);
  const stepped = roundTo(convertBodyWeightFromKg(kilograms, measurementSystem) + delta, 1);
  return numberText(clamp(stepped, minimum, maximum), {
    minimumFractionDigits: 0,
    maximumFractionDigits: 1,
    useGrouping: false,
  });
}

/** Whole numbers in the unit shown, each of which `isValidBodyWeightKg` accepts. */
export const getBodyWeightInputBounds = (system: MeasurementSystem) => ({
  minimum: Math.ceil(convertBodyWeightFromKg(MIN_KG, system)),
  maximum: Math.floor(convertBodyWeightFromKg(MAX_KG, system)),
});

export const isValidBodyWeightKg = (kilograms: Kilograms): kilograms is number =>
  isKnown(kilograms) && kilograms >= MIN_KG && kilograms <= MAX_KG;

/** As a share of the last weigh-in. */
const UNLIKELY_CHANGE = 0.25;

/** Whether a weigh-in may be misheard, mistyped or in another unit. Whoever names the unit means it. */
export const isFarFromLast = (kilograms: number, last: Kilograms): boolean =>
  isKnown(last) && Math.abs(kilograms / last - 1) > UNLIKELY_CHANGE;

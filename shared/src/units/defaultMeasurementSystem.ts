import type { MeasurementSystem } from './MeasurementSystem.ts';

/** The regions that measure in feet and pounds. */
export const IMPERIAL_REGIONS: readonly string[] = ['US', 'LR', 'MM'];

/** The language and region that the device is set to, such as "en-GB". */
export function getRuntimeLocale(): string | null {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().locale || null;
  } catch {
    return null;
  }
}

/** The region in a locale such as "zh-Hant-TW" or "en_US". */
export function getRegionCodeFromLocale(locale: string): string | null {
  const [, ...parts] = locale.trim().replaceAll('_', '-').split('-');
  return parts.find((part) => /^([a-z]{2}|\d{3})$/i.test(part))?.toUpperCase() ?? null;
}

/** The units that people of a region are used to. */
export function inferDefaultMeasurementSystem(locale: string | null = getRuntimeLocale()): MeasurementSystem {
  const region = getRegionCodeFromLocale(locale ?? '');
  return region !== null && IMPERIAL_REGIONS.includes(region) ? 'imperial' : 'metric';
}

/** New accounts are metric until they are asked, so only "imperial" counts as somebody's choice. */
export const resolveOnboardingMeasurementSystem = (
  ofAccount: MeasurementSystem | null | undefined,
  locale: string | null = getRuntimeLocale(),
): MeasurementSystem => (ofAccount === 'imperial' ? 'imperial' : inferDefaultMeasurementSystem(locale));

import type { MeasurementCode } from './measurementData.table.ts';

export const BAND_MEASUREMENT_CODES: readonly MeasurementCode[] = [
  'RESISTANCE_BAND',
  'ASSISTED_RESISTANCE_BAND',
];

export const isBandMeasurement = (code: string) =>
  (BAND_MEASUREMENT_CODES as readonly string[]).includes(code);

export const BAND_COLORS = {
  primary: '#FFB80A',
  danger: '#dc2626',
  success: '#16a34a',
  info: '#0ea5e9',
  muted: '#64748b',
} as const;

type BandColor = keyof typeof BAND_COLORS;

const option = <Label extends string>(value: number, label: Label, color: BandColor) => ({
  value,
  label,
  color,
  hexColor: BAND_COLORS[color],
});

/** The levels of a resistance band, lightest first. */
export const BAND_OPTIONS = [
  option(1, 'Extra Light', 'primary'),
  option(2, 'Light', 'danger'),
  option(3, 'Medium', 'success'),
  option(4, 'Heavy', 'info'),
  option(5, 'Extra Heavy', 'muted'),
];

const SHORT_LABELS = ['XL', 'L', 'M', 'H', 'XH'];

/** The levels with labels that fit a phone's set row. */
export const MOBILE_BAND_OPTIONS = BAND_OPTIONS.map((band, index) => ({
  ...band,
  label: SHORT_LABELS[index] ?? band.label,
  fullLabel: band.label,
}));

/** A level scores this less itself, so that a lighter band scores higher. */
export const BAND_INVERSION_BASE = BAND_OPTIONS.length + 1;

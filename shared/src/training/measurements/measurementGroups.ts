import type { MeasurementCode } from './measurementData.table.ts';

/** Records name codes that this version may not know, so any text may be asked for. */
const groupOf = (...codes: MeasurementCode[]): ReadonlySet<string> => new Set(codes);

/** Loads on gym equipment: under the imperial system they are shown in gym pounds. */
export const GYM_WEIGHT_CODES = groupOf('WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT', 'BODYWEIGHT_MINUS_ASSISTANCE');

/** Seconds, always written as clock text. */
export const TIME_CODES = groupOf('DURATION', 'HOLD_DURATION', 'REST', 'TEMPO');

import { GYM_WEIGHT_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';

/** The codes that may be logged for one side and that plates may add up to. */
export const isWeightMeasurementCode = (code: string) => GYM_WEIGHT_CODES.has(code);

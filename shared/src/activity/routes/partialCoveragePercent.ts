import { clamp } from '../../utils/clamp.ts';

/** Somebody who broke off has never covered all of a route. */
export const partialCoveragePercent = (percent: number): number => clamp(Math.floor(percent), 0, 99);

import { clockText } from '../units/formatDuration.ts';

/** When in a session a moment was. */
export const formatMomentOffset = (seconds: number): string => clockText(Math.max(0, Math.round(seconds)));

import { clockText } from './formatDuration.ts';

/** A running timer's whole seconds: "0:45", "12:05", "1:02:03". */
export const formatTimerDisplay = (seconds: number) => clockText(Math.max(0, Math.floor(seconds) || 0));

import type { Phrase } from '../../localization/phrase.ts';
import {
  computeFastingState,
  type FastingState,
  formatCountdown,
} from '../../food/nutrition/fasting/fasting.ts';
import { clamp } from '../../utils/clamp.ts';
import { formatMinuteClock } from '../../utils/clockTime.ts';

const DAY_MINUTES = 1440;

/** Where a moment stands in the hours of eating and fasting. */
export interface EatingWindow {
  phase: FastingState['phase'];
  startMinute: number;
  endMinute: number;
  startLabel: Phrase;
  endLabel: Phrase;
  flipsAtMinute: number;
  flipsAtLabel: Phrase;
  secondsRemaining: number;
  countdown: string;
  /** How much of the phase has passed, from 0 to 1. */
  progress: number;
}

export function buildEatingWindow(startMinute: number, endMinute: number, now: Date): EatingWindow {
  const { phase, secondsRemaining, flipsAtMinute } = computeFastingState(startMinute, endMinute, now);
  const open = lengthOf(startMinute, endMinute);
  const seconds = 60 * (phase === 'eating' ? open : DAY_MINUTES - open);
  return {
    phase,
    startMinute,
    endMinute,
    startLabel: formatMinuteClock(startMinute),
    endLabel: formatMinuteClock(endMinute),
    flipsAtMinute,
    flipsAtLabel: formatMinuteClock(flipsAtMinute),
    secondsRemaining,
    countdown: formatCountdown(secondsRemaining),
    progress: seconds > 0 ? clamp(1 - secondsRemaining / seconds, 0, 1) : 0,
  };
}

/** A window that ends when it starts lasts all day. */
const lengthOf = (startMinute: number, endMinute: number) =>
  (((endMinute - startMinute) % DAY_MINUTES) + DAY_MINUTES) % DAY_MINUTES || DAY_MINUTES;

/** The stretches of a day in which a window is open, as shares of it. One that runs over midnight has two. */
export function openStretches({
  startMinute,
  endMinute,
}: Pick<EatingWindow, 'startMinute' | 'endMinute'>): { from: number; to: number }[] {
  const start = startMinute / DAY_MINUTES;
  const end = start + lengthOf(startMinute, endMinute) / DAY_MINUTES;
  if (end <= 1) return [{ from: start, to: end }];
  return [
    { from: 0, to: end - 1 },
    { from: start, to: 1 },
  ];
}

import { wrapMinute } from '../../../utils/clockTime.ts';
import type { NutritionTarget } from '../NutritionTarget.ts';

const DAY_SECONDS = 86_400;

/** The hours in which a person eats, in minutes after midnight. A window may run over midnight. */
export interface FastingConfig {
  enabled: boolean;
  eatStartMinutes: number;
  eatEndMinutes: number;
}

export interface FastingState {
  phase: 'eating' | 'fasting';
  /** Until the phase ends. From 1 to a whole day. */
  secondsRemaining: number;
  flipsAtMinute: number;
}

/** Null without a window. */
export function readFastingConfig(target: NutritionTarget | null | undefined): FastingConfig | null {
  const { fastingEnabled, fastingEatStartMinutes: start, fastingEatEndMinutes: end } = target ?? {};
  if (typeof start !== 'number' || typeof end !== 'number') return null;
  return {
    enabled: Boolean(fastingEnabled),
    eatStartMinutes: wrapMinute(start),
    eatEndMinutes: wrapMinute(end),
  };
}

/** Whether a person eats or fasts at a moment. A window of no length lasts all day. */
export function computeFastingState(startMinute: number, endMinute: number, now: Date): FastingState {
  const [opens, closes] = [wrapMinute(startMinute), wrapMinute(endMinute)];
  const second = secondOfDay(now);
  const untilOpens = secondsUntil(opens, second);
  const untilCloses = secondsUntil(closes, second);
  const isEating = opens === closes || untilCloses < untilOpens;
  if (!isEating) return { phase: 'fasting', secondsRemaining: untilOpens, flipsAtMinute: opens };
  const secondsRemaining = opens === closes ? DAY_SECONDS : untilCloses;
  return { phase: 'eating', secondsRemaining, flipsAtMinute: closes };
}

const secondsUntil = (minute: number, second: number) =>
  (minute * 60 - second + DAY_SECONDS) % DAY_SECONDS || DAY_SECONDS;

export const secondOfDay = (date: Date) =>
  (date.getHours() * 60 + date.getMinutes()) * 60 + date.getSeconds();

/** "1h 5m", below an hour "5m", below a minute "59s". */
export function formatCountdown(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  const minutes = Math.floor(whole / 60);
  if (minutes >= 60) return `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
  return minutes > 0 ? `${minutes}m` : `${whole}s`;
}

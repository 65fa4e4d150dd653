import { clamp } from '../utils/clamp.ts';
import { runGoalDistance, type RunPlanMode, runPlanMode } from './runPlanCatalog.ts';
import type { RunPlanCheckIn, RunPlanSettings } from './runPlanSettings.ts';

/** How much a week asks for. */
export interface WeekLoad {
  phase: string;
  minutes: number;
  longMinutes: number;
  qualityRuns: number;
  /** Of one quality run. */
  hardMinutes: number;
}

const GROWTH: Readonly<Record<RunPlanMode, number>> = {
  foundation: 1,
  clinical: 1.05,
  return: 1.07,
  base: 1.08,
  race: 1.08,
  endurance: 1.08,
};
const FAST_GROWTH = 1.1;
/** Every fourth week the body catches up. */
const LIGHT_EVERY = 4;
const LIGHT_SHARE = 0.8;
const TAPER_SHARES = [0.55, 0.7, 0.85];
const LEAST_LONG_MINUTES = 25;
/** Of the week's minutes. Longer runs than half of it do more harm than good. */
const LONG_SHARE = 0.36;
const MOST_LONG_SHARE = 0.5;

/** The most that anybody needs for a distance: minutes a week, and of the longest run. */
function ceilingOf(km: number): { weekly: number; long: number } {
  if (km >= 45) return { weekly: 540, long: 240 };
  if (km >= 40) return { weekly: 460, long: 190 };
  if (km >= 20) return { weekly: 360, long: 130 };
  if (km >= 10) return { weekly: 300, long: 95 };
  return { weekly: 240, long: 75 };
}

/** Weeks grow by about a tenth at most, every fourth is lighter, and the last ones before a race taper. */
export function planWeeklyMinutes(settings: RunPlanSettings, reviews: readonly RunPlanCheckIn[]): WeekLoad[] {
  const { weeks, weeklyMinutes, longestMinutes, days, raceDate } = settings;
  const mode = runPlanMode(settings.goal);
  const km = runGoalDistance(settings.goal, settings.distanceKm) ?? 0;
  const ceiling = ceilingOf(km);
  const mostWeekly = Math.max(settings.maxWeeklyMinutes ?? ceiling.weekly, 30);
  const mostLong = settings.maxLongRunMinutes ?? Math.max(ceiling.long, longestMinutes);
  const taper = raceDate ? (km >= 40 ? 3 : km >= 20 ? 2 : 1) : 0;
  const growth = settings.fastTrack ? FAST_GROWTH : GROWTH[mode];

  let build = Math.min(
    mostWeekly,
    Math.max(weeklyMinutes * (mode === 'clinical' ? 0.8 : 1), days.length * 20),
  );
  let long = Math.max(LEAST_LONG_MINUTES, longestMinutes);
  return Array.from({ length: weeks }, (_value, index): WeekLoad => {
    const toRace = weeks - 1 - index;
    const isTaper = toRace < taper;
    const isLight = !isTaper && (index + 1) % LIGHT_EVERY === 0;
    const review = reviews.find(({ week }) => week === index - 1);
    const isHurt = review?.pain ?? false;
    const isTired = isHurt || (review?.easyRpe ?? 0) >= 7;
    if (index > 0 && !isTaper && !isLight && !isTired) {
      build = Math.min(mostWeekly, build * growth);
      long = Math.min(mostLong, long * growth);
    }
    const share = isTaper ? (TAPER_SHARES[toRace] ?? 1) : isLight || isHurt ? LIGHT_SHARE : 1;
    const minutes = build * share;
    const longMinutes = clamp(
      Math.max(long * share, days.length > 1 ? minutes * LONG_SHARE : minutes),
      Math.min(LEAST_LONG_MINUTES, minutes),
      days.length > 1 ? Math.max(LEAST_LONG_MINUTES, minutes * MOST_LONG_SHARE) : minutes,
    );
    return {
      phase: phaseOf(index, weeks, { isTaper, isLight }),
      minutes,
      longMinutes: Math.min(longMinutes, mostLong),
      qualityRuns: isHurt ? 0 : qualityRunsOf(settings, mode, index, isLight || isTaper),
      hardMinutes: clamp(minutes * 0.1, 6, 40),
    };
  });
}

function phaseOf(index: number, weeks: number, { isTaper, isLight }: { isTaper: boolean; isLight: boolean }) {
  if (isTaper) return 'Taper';
  if (isLight) return 'Recovery';
  if (index < weeks / 3) return 'Base';
  return index < (weeks * 2) / 3 ? 'Build' : 'Peak';
}

function qualityRunsOf(
  { experience, days }: RunPlanSettings,
  mode: RunPlanMode,
  index: number,
  isEasier: boolean,
): number {
  if (mode === 'foundation' || mode === 'clinical' || experience === 'new') return 0;
  // Whoever comes back first gets used to running at all.
  if (mode === 'return' || experience === 'returning') return index < 4 ? 0 : 1;
  if (index === 0 || isEasier || days.length < 4 || mode === 'base') return 1;
  return 2;
}

import type { RunPlanCheckIn } from './runPlanSettings.ts';

/** What a week says about those that follow. */
export type WeekVerdict =
  | 'grow'
  /** As much again, since it was hard enough or not all of it was run. */
  | 'repeat'
  /** Less, and easily: something hurt, or most of it was missed. */
  | 'ease';

const HARD_EASY_RPE = 7;

export function judgeWeek(review: RunPlanCheckIn, plannedMinutes: number): WeekVerdict {
  const { completedMinutes, easyRpe, pain } = review;
  if (pain || completedMinutes === 0 || completedMinutes < plannedMinutes * 0.5) return 'ease';
  return (easyRpe ?? 0) >= HARD_EASY_RPE || completedMinutes < plannedMinutes * 0.75 ? 'repeat' : 'grow';
}

import type { RunPlanCheckIn } from './runPlanSettings.ts';

/** What a week says about those that follow. */
export type WeekVerdict =
  | 'grow'
  /** As much again, since it was hard enough or not all of it was run. */
  | 'repeat'
  /** Less, and easily: something hurt, or most of it was missed. */
  | 'ease';

const HARD_EASY_RPE = 7;

/** Whoever `isBack` since that week is used to what they have run in it, not to what they ran before their pause. */
export function judgeWeek(review: RunPlanCheckIn, plannedMinutes: number, isBack: boolean): WeekVerdict {
  const { completedMinutes, easyRpe, pain } = review;
  const leastShare = isBack ? 0.75 : 0.5;
  if (pain || completedMinutes === 0 || completedMinutes < plannedMinutes * leastShare) return 'ease';
  return (easyRpe ?? 0) >= HARD_EASY_RPE || completedMinutes < plannedMinutes * 0.75 ? 'repeat' : 'grow';
}

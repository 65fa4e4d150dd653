export const STEP_XP = { stepsPerXp: 100, bonusEvery: 500, bonusXp: 5, dailyStepCap: 10_000 };

/** Experience points for the steps of one day. */
export function stepXp(steps: number): number {
  const counted = Math.min(STEP_XP.dailyStepCap, Math.max(0, Math.floor(steps)));
  return (
    Math.floor(counted / STEP_XP.stepsPerXp) + Math.floor(counted / STEP_XP.bonusEvery) * STEP_XP.bonusXp
  );
}

/** What a day's steps can earn at most. */
export const STEP_XP_DAILY_MAX = stepXp(STEP_XP.dailyStepCap);

/** Where the next extra points wait, or null once a day's steps earn no more. */
export function nextStepBonus(steps: number): { at: number; stepsAway: number } | null {
  const walked = Math.max(0, Math.floor(steps));
  if (walked >= STEP_XP.dailyStepCap) return null;
  const at = (Math.floor(walked / STEP_XP.bonusEvery) + 1) * STEP_XP.bonusEvery;
  return { at, stepsAway: at - walked };
}

interface StepStop {
  steps: number;
  /** Whether it brings more than one point. */
  bonus: boolean;
  xp: number;
}

/** The points earned between two counts of a day's steps, one by one. */
export function stepStops(from: number, to: number): StepStop[] {
  const { stepsPerXp, bonusEvery, bonusXp, dailyStepCap } = STEP_XP;
  const stops: StepStop[] = [];
  const last = Math.min(Math.floor(to), dailyStepCap);
  const first = (Math.floor(Math.max(0, from) / stepsPerXp) + 1) * stepsPerXp;
  for (let steps = first; steps <= last; steps += stepsPerXp) {
    const bonus = steps % bonusEvery === 0;
    stops.push({ steps, bonus, xp: bonus ? 1 + bonusXp : 1 });
  }
  return stops;
}

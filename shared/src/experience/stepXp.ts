export const STEP_XP = { stepsPerXp: 100, bonusEvery: 500, bonusXp: 5, dailyStepCap: 10_000 };

/** Experience points for the steps of one day. */
export function stepXp(steps: number): number {
  const counted = Math.min(STEP_XP.dailyStepCap, Math.max(0, Math.floor(steps)));
  return (
    Math.floor(counted / STEP_XP.stepsPerXp) + Math.floor(counted / STEP_XP.bonusEvery) * STEP_XP.bonusXp
  );
}

/** Claps that are celebrated: the fifth, and then each fifteenth. */
export const FIRST_CLAP_MILESTONE = 5;
export const CLAP_MILESTONE_STEP = 15;

/** The highest milestone that a rise has passed. */
export function getCrossedClapMilestone(previous: number, next: number): number | undefined {
  if (next <= previous) return undefined;
  const highest = next - (next % CLAP_MILESTONE_STEP);
  if (highest >= CLAP_MILESTONE_STEP && highest > previous) return highest;
  return previous < FIRST_CLAP_MILESTONE && next >= FIRST_CLAP_MILESTONE ? FIRST_CLAP_MILESTONE : undefined;
}

export type ClapTier = 1 | 2 | 3;

export function getClapMilestoneTier(milestone: number): ClapTier {
  if (milestone <= FIRST_CLAP_MILESTONE) return 1;
  return milestone <= CLAP_MILESTONE_STEP ? 2 : 3;
}

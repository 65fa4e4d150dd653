import type { SetOutcome } from '@corvanta/shared/src/training/progression/setOutcome';
import type { ThemeColors } from '#/components/theme/themeTypes';

const COLORS = { hit: 'success', 'in-range': 'warning', below: 'error' } as const satisfies Record<
  SetOutcome,
  keyof ThemeColors
>;

/** The dot on the badge of a set that had a target. */
export const getOutcomeColor = (outcome: SetOutcome | null, colors: ThemeColors) =>
  outcome && colors[COLORS[outcome]];

import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { sportForActivityType, SPORTS } from '@corvanta/shared/src/activity/sports';
import { useMobileTheme } from '#/components/theme/useMobileTheme';

/** The colour in which an activity's way is drawn. */
export function useActivityColor({ activityType }: Pick<FitnessActivity, 'activityType'>): string {
  const { isDark } = useMobileTheme();
  const [deep, bright] = SPORTS[sportForActivityType(activityType)].ramp;
  return isDark ? bright : deep;
}

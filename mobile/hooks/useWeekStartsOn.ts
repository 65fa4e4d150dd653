import type { WeekStart } from '@corvanta/shared/src/utils/weekStartIso';
import { useAuth } from '#/lib/session/useAuth';

/** On which day the person's weeks begin. */
export const useWeekStartsOn = (): WeekStart =>
  useAuth().authData?.userInfo.startWeekOnSunday === true ? 0 : 1;

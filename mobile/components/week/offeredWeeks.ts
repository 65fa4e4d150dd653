import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { type WeekStart, weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';

interface WeekRange {
  today: string;
  weekStart: WeekStart;
  weeksBack: number;
  weeksForward: number;
  disableFuture: boolean;
}

/** The first days of the weeks to choose from, oldest first. */
export function offeredWeeks({
  today,
  weekStart,
  weeksBack,
  weeksForward,
  disableFuture,
}: WeekRange): string[] {
  const current = weekStartIso(today, weekStart);
  const count = weeksBack + 1 + (disableFuture ? 0 : weeksForward);
  return Array.from({ length: count }, (_, index) => addDaysYmd(current, (index - weeksBack) * 7));
}

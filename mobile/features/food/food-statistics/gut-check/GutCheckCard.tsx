import { dropsAfterDays } from '@corvanta/shared/src/drops/dropInsights';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import type { DayTotal } from '@corvanta/shared/src/food/nutrition-stats/dayTotals';
import {
  averageFiberG,
  gutCheckSummary,
  splitByFiber,
} from '@corvanta/shared/src/food/nutrition-stats/gutCheck';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { useDrops } from '#/features/drops/poopData';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { useGutCheckCardEnabled } from './gutCheckSetting';

/** The fiber of these days, and the drops of the days after them. */
const toGroup = (days: readonly DayTotal[], drops: readonly PoopLog[], today: string) => ({
  avgFiberG: averageFiberG(days),
  ...dropsAfterDays(
    drops,
    days.map(({ date }) => date),
    today,
  ),
});

/** What more fiber does. Only people who log their drops can tell. */
export function GutCheckCard({ period }: { period: DiaryPeriod }) {
  const { t } = useLocalization();
  const today = useToday();
  const isEnabled = useGutCheckCardEnabled();
  const logsDrops = useIsWorkspaceEnabled('poop');
  const { data: drops = [] } = useDrops('mine', isEnabled && logsDrops);
  const { high, low } = splitByFiber(period.days, period.targetKcal);
  if (!isEnabled || !logsDrops || low.length === 0) return null;

  return (
    <StatsSection title={t('Gut check')} line={t('It fills in as you log your drops.')}>
      <Text>{t(gutCheckSummary(toGroup(high, drops, today), toGroup(low, drops, today)))}</Text>
    </StatsSection>
  );
}

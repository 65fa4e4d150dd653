import type { WeekBalance } from '@corvanta/shared/src/food/nutrition-stats/energyBalance';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { weekdayDay } from '../periodTexts';
import { OFF_PLAN } from '../useVerdictColor';

interface BalanceBarsProps {
  weeks: readonly WeekBalance[];
  accent: string;
  underIsGood: boolean;
}

/** Half of the height: weeks with more stand above the middle, weeks with less hang below it. */
const REACH = 44;

export function BalanceBars({ weeks, accent, underIsGood }: BalanceBarsProps) {
  const { t, language } = useLocalization();
  const { border } = useThemeColors();
  const most = Math.max(...weeks.map(({ deltaPerDay }) => Math.abs(deltaPerDay ?? 0)), 1);
  return (
    <View style={styles.chart}>
      <View style={[styles.middle, { backgroundColor: border }]} />
      {weeks.map(({ weekStart, deltaPerDay }) => {
        const delta = Math.round(deltaPerDay ?? 0);
        const week = weekdayDay(weekStart, language);
        const count = wholeText(Math.abs(delta));
        const isMore = delta > 0;
        const height = (Math.abs(delta) / most) * REACH;
        return (
          <View
            key={weekStart}

            {...readAs(
              deltaPerDay === null
                ? t('Week from {day}, nothing to count', { day: week })
                : isMore
                  ? t('Week from {day}, {count} calories a day more', { day: week, count })
                  : t('Week from {day}, {count} calories a day less', { day: week, count }),
            )}
            style={styles.slot}
          >
            <View
              style={[
                styles.bar,
                isMore ? { bottom: REACH } : { top: REACH },
                { height, backgroundColor: isMore === underIsGood ? OFF_PLAN.warn : accent },
              ]}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { height: 2 * REACH, flexDirection: 'row', gap: spacing.xs },
  middle: { position: 'absolute', left: 0, right: 0, top: REACH, height: 1 },
  slot: { flex: 1, alignItems: 'center' },
  bar: { position: 'absolute', width: '100%', maxWidth: 32, borderRadius: 5 },
});

import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { DiaryPeriod } from '@corvanta/shared/src/food/nutrition-stats/diaryPeriod';
import { targetAdherence } from '@corvanta/shared/src/food/nutrition-stats/targetAdherence';
import { StyleSheet, View } from 'react-native';
import { ShareBar } from '#/components/stats/ShareBar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { OFF_PLAN } from '../useVerdictColor';

/** How many days lay below, on and above the plan. */
export function AdherenceSplit({ period, accent }: { period: DiaryPeriod; accent: string }) {
  const { t } = useLocalization();
  const { under, onTarget, over, countedDays } = targetAdherence(period.days, period.targetKcal);
  if (countedDays === 0) return null;
  const harmless = colorWithOpacity(accent, 0.38);
  const { underIsGood } = period;
  const segments = [
    { key: 'under', label: t('Under', 'plan'), days: under, color: underIsGood ? harmless : OFF_PLAN.warn },
    { key: 'on', label: t('On target'), days: onTarget, color: accent },
    { key: 'over', label: t('Over', 'plan'), days: over, color: underIsGood ? OFF_PLAN.warn : harmless },
  ];
  return (
    <View style={styles.split}>
      <ShareBar segments={segments.map(({ key, days, color }) => ({ key, share: days, color }))} />
      <View style={styles.columns}>
        {segments.map(({ key, label, days, color }) => (
          <View
            key={key}

            {...readAs(
              days === 1 ? t('{label}, 1 day', { label }) : t('{label}, {days} days', { label, days }),
            )}
            style={styles.column}
          >
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text variant="numberSmall">{days}</Text>
            <Text variant="caption" color="textSecondary" numberOfLines={1} style={styles.label}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  split: { gap: spacing.md },
  columns: { flexDirection: 'row', gap: spacing.sm },
  column: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flexShrink: 1 },
});

import type { NutrientTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The macros of a meal in a line: "32p 40c 12f". They follow a moment after the amount that somebody changes. */
export const MacroPills = ({ totals }: { totals: NutrientTotals }) => (
  <Pills totals={useDeferredValue(totals)} />
);

const Pills = memo(function Pills({ totals }: { totals: NutrientTotals }) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <MacroPill label={t('P', 'protein')} value={totals.proteinG} color={MACRO_COLORS.protein} />
      <MacroPill label={t('C', 'carbs')} value={totals.carbG} color={MACRO_COLORS.carbs} />
      <MacroPill label={t('F', 'fat')} value={totals.fatG} color={MACRO_COLORS.fat} />
    </View>
  );
});

const MacroPill = ({ label, value, color }: { label: string; value: number; color: string }) => (
  <View style={styles.pill}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text variant="labelSmall" color="textSecondary" style={styles.digits}>
      {Math.round(value)}
      {label.toLowerCase()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  digits: { fontVariant: ['tabular-nums'] },
});

import {
  MEAL_PLAN_COST_BANDS,
  MEAL_PLAN_COST_BASIS,
  mealPlanCostBand,
  mealPlanCostLabel,
} from '@corvanta/shared/src/food/meal-plans/costTiers';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What a plan costs. A press explains the dollar signs. */
export function PlanCost({ tier }: { tier: number | null | undefined }) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  if (!mealPlanCostBand(tier)) return null;
  return (
    <>
      <PressableOpacity
        accessibilityHint={t('Explains what plans cost')}
        onPress={() => setOpen(true)}
        style={styles.cost}
      >
        <Icon name="pricetag-outline" size={16} color="textSecondary" />
        <Text color="textSecondary" style={styles.shrink}>
          {t(mealPlanCostLabel(tier))}
        </Text>
        <Icon name="information-circle-outline" size={16} color="textTertiary" />
      </PressableOpacity>
      <BottomSheet visible={isOpen} onClose={() => setOpen(false)} title={t('What plans cost')}>
        <View style={styles.bands}>
          <CostBands tier={tier} />
          <Text variant="bodySmall" color="textSecondary">
            {t(MEAL_PLAN_COST_BASIS)}
          </Text>
        </View>
      </BottomSheet>
    </>
  );
}

function CostBands({ tier }: { tier: number | null | undefined }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const current = mealPlanCostBand(tier);
  return MEAL_PLAN_COST_BANDS.map((band) => {
    const isCurrent = band === current;
    return (
      <View
        key={band.tier}
        accessible
        accessibilityState={{ selected: isCurrent }}
        style={[
          styles.band,
          {
            borderRadius: themeShape.radii.md,
            borderColor: isCurrent ? colors.primary : colors.borderLight,
          },
          isCurrent && { backgroundColor: colors.surface },
        ]}
      >
        <Text variant="label" color={isCurrent ? 'text' : 'textSecondary'}>
          {band.glyphs}
        </Text>
        <Text variant="bodySmall" color="textSecondary" style={styles.grow}>
          {t(band.label)}
        </Text>
        <Text variant="labelSmall" color={isCurrent ? 'text' : 'textTertiary'}>
          {t(band.estimate)}
        </Text>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  cost: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  shrink: { flexShrink: 1 },
  bands: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  band: { flexDirection: 'row', alignItems: 'center', gap: 8, borderWidth: 1, padding: spacing.md },
  grow: { flex: 1 },
});

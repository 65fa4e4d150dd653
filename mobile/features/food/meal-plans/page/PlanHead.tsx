import { planName } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { Image } from '#/components/image/Image';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { usePlanDates } from './usePlanDates';

interface PlanHeadProps {
  plan: MealPlanDocument;
  onOpenSetup: (() => void) | undefined;
  onOpenMenu: () => void;
}

/** Which plan is open, and the ways to change it as a whole. */
export function PlanHead({ plan, onOpenSetup, onOpenMenu }: PlanHeadProps) {
  const { t } = useLocalization();
  const planDates = usePlanDates();
  const cover = plan.coverImage?.fileUrl;
  return (
    <View style={styles.head}>
      <PressableOpacity
        accessibilityHint={t('Opens the set-up of the plan')}
        disabled={!onOpenSetup}
        {...(onOpenSetup && { onPress: onOpenSetup })}
        style={styles.plan}
      >
        {cover ? <Image source={cover} contentFit="cover" style={styles.cover} /> : null}
        <View style={styles.texts}>
          <View style={styles.name}>
            <Text variant="h3" numberOfLines={2} style={styles.shrink}>
              {t(planName(plan.name))}
            </Text>
            {onOpenSetup && <Icon name="chevron-down" size={18} color="textSecondary" />}
          </View>
          <Text variant="bodySmall" color="textSecondary">
            {planDates(plan)}
          </Text>
        </View>
      </PressableOpacity>
      <IconHitboxButton accessibilityLabel={t('More for this plan')} onPress={onOpenMenu} style={styles.more}>
        <Icon name="ellipsis-horizontal" size={22} />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  plan: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  cover: { width: 64, height: 48, borderRadius: 10 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrink: { flexShrink: 1 },
  more: { width: 44, height: 44, marginRight: -spacing.sm },
});

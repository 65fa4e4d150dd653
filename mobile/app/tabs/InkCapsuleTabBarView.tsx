import { StyleSheet, View } from 'react-native';
import { PressTarget } from '#/components/press/PressTarget';
import { TAB_BAR_GLASS_RADIUS, TAB_BAR_PILL_MIN_HEIGHT } from '#/components/tab-bar/tabBarMetrics';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MAIN_DESTINATIONS } from '#/shell/navigation/mainDestinations';
import { inkCapsuleColors } from './inkCapsuleColors';
import type { MainTabBarViewProps } from './mainTabLook';
import { MainDestinationIcon } from './MainDestinationIcon';

/** The main tabs without glass or motion: the open one stands on a capsule of ink. */
export function InkCapsuleTabBarView({
  activeKey,
  workoutInProgress,
  onSelect,
  profileIcon,
}: MainTabBarViewProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const ink = inkCapsuleColors(colors);
  return (
    <View
      role="tablist"
      style={[styles.bar, { backgroundColor: colors.card, borderColor: colors.borderLight }]}
    >
      {MAIN_DESTINATIONS.map((item) => {
        const selected = item.key === activeKey;
        const isLive = item.key === 'WorkoutTab' && workoutInProgress;
        const color = selected ? ink.icon : isLive ? colors.primary : colors.textSecondary;
        return (
          <PressTarget
            key={item.key}
            accessibilityRole="tab"
            accessibilityLabel={isLive ? t('Train, workout in progress') : t(item.label)}
            accessibilityState={{ selected }}
            haptic={selected ? 'none' : 'selection'}
            onPress={onSelect && (() => onSelect(item))}
            style={[styles.tab, selected && { backgroundColor: ink.fill }]}
          >
            {item.key === 'ProfileTab' && profileIcon ? (
              profileIcon
            ) : (
              <MainDestinationIcon item={item} color={color} filled={selected} />
            )}
            {selected && (
              <Text variant="tabLabel" color={ink.label} numberOfLines={1}>
                {t(item.label)}
              </Text>
            )}
          </PressTarget>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: TAB_BAR_PILL_MIN_HEIGHT,
    borderRadius: TAB_BAR_GLASS_RADIUS,
    borderWidth: 1,
    padding: spacing.sm,
    flexDirection: 'row',
  },
  tab: { flex: 1, borderRadius: 28, alignItems: 'center', justifyContent: 'center', gap: 2 },
});

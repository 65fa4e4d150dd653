import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEaseDown } from './useEaseDown';

/** Says that nothing is lost while there is no connection. */
export function ReconnectPill() {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  const entrance = useEaseDown();
  return (
    <View pointerEvents="none" style={[styles.place, { top: top + 52 }]}>
      <Animated.View
        role="status"
        style={[styles.pill, { backgroundColor: colors.card, borderColor: colors.border }, entrance]}
      >
        <ActivityIndicator size="small" color={colors.textSecondary} />
        <Text variant="labelSmall" numberOfLines={1}>
          {t('Reconnecting — your logging still counts')}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderWidth: 1,
    borderRadius: 999,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
  },
});

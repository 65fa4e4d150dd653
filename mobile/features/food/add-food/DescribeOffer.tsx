import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Offers to read a search as a meal, since people type "two eggs and toast" there, too. */
export function DescribeOffer({ text, onPress }: { text: string; onPress: () => void }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="button"
      haptic="light"
      onPress={onPress}
      style={[
        styles.offer,
        {
          backgroundColor: colors.card,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      <AppIconTile gradient={['#6EE7B7', '#059669']} size={44} flat>
        <Icon name="chatbubble-ellipses" size={24} color="#FFFFFF" />
      </AppIconTile>
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {t('“{meal}”', { meal: text.trim() })}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('Add it all at once, as you say it')}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 68,
    padding: spacing.md,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: 2 },
});

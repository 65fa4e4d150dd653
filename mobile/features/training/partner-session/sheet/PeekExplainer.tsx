import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PartnerPeekDemo } from '../ghost/PartnerPeekDemo';

/** Shows how partners' numbers are looked at. Whoever wants no motion holds a partner's picture instead. */
export function PeekExplainer() {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  if (useReducedMotion()) return null;
  return (
    <View
      style={[
        styles.card,
        {
          backgroundColor: colors.surface,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      <PartnerPeekDemo size="sm" showReadout={false} />
      <View style={styles.texts}>
        <Text variant="label">{t('Their sets stay hidden')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t(
            'So their numbers never pull you off your own. Lean your phone either way to peek at what they logged, and level out to hide it again.',
          )}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    borderWidth: 1,
    padding: spacing.md,
  },
  texts: { flex: 1, gap: spacing.xs },
});

import { StyleSheet } from 'react-native';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Leads through a group's sets by time and sound. */
export function PlayGroupButton({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  const { surface, text } = useThemeColors();
  return (
    <ThemedPillButton
      accessibilityRole="button"
      accessibilityLabel={t('Play as a circuit')}
      haptic="selection"
      onPress={onPress}
      contentStyle={styles.content}
      style={[styles.button, { backgroundColor: surface }]}
    >
      <Icon name="play" size={14} color={text} />
      <Text variant="label">{t('Play')}</Text>
    </ThemedPillButton>
  );
}

const styles = StyleSheet.create({
  button: { height: 36, paddingHorizontal: spacing.lg, justifyContent: 'center' },
  content: { gap: spacing.sm },
});

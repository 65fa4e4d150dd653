import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What stands there is from earlier. A press asks again. */
export function RetryNotice({ message, onRetry }: { message?: string; onRetry: () => unknown }) {
  const { t } = useLocalization();
  const text = message ?? t('Couldn’t refresh. Showing what was last loaded');
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('{message}. Tap to try again.', { message: text })}
      onPress={() => void onRetry()}
      style={styles.notice}
    >
      <Icon name="cloud-offline-outline" size={18} color="textSecondary" />
      <Text variant="bodySmall" color="textSecondary" style={styles.text}>
        {t('{message} · tap to retry', { message: text })}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  text: { flex: 1 },
});

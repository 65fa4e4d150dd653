import { Pressable, StyleSheet, Text, View } from 'react-native';
import { typography } from '#/components/type/tokens';
import { useEarlyColors } from './useEarlyColors';

type ErrorFallbackProps = { error: Error; onRetry: () => void };

/** Shown when the app could not start or draw. It uses none of the kit, which may be what failed. */
export function ErrorFallback({ error, onRetry }: ErrorFallbackProps) {
  const colors = useEarlyColors();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <Text style={[styles.title, { color: colors.text }]} accessibilityRole="header">
        Something went wrong
      </Text>
      <Text style={[styles.line, { color: colors.textSecondary }]}>
        Corvanta ran into a problem. Your workouts and your diary are safe on this device.
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={onRetry}
        style={[styles.button, { backgroundColor: colors.primaryButton }]}
      >
        <Text style={[styles.buttonText, { color: colors.onPrimaryButton }]}>Try again</Text>
      </Pressable>
      <Text style={[styles.detail, { color: colors.textTertiary }]} numberOfLines={3} selectable>
        {error.message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12 },
  title: { ...typography.h2, textAlign: 'center' },
  line: { ...typography.bodyLarge, textAlign: 'center', maxWidth: 360 },
  button: { marginTop: 12, borderRadius: 14, minHeight: 48, paddingHorizontal: 28, justifyContent: 'center' },
  buttonText: typography.button,
  detail: { ...typography.caption, marginTop: 12, textAlign: 'center', maxWidth: 360 },
});

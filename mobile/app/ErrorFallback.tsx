import { useLocalization } from '#/lib/localization/useLocalization';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DatabaseInUseError } from '#/platform/database/sqlite';
import { useEarlyColors } from './useEarlyColors';

type ErrorFallbackProps = { error: Error; onRetry: () => void };

/** Shown when the app could not start or draw. It uses neither the kit nor its fonts, which may be what failed. */
export function ErrorFallback({ error, onRetry }: ErrorFallbackProps) {
  const { t } = useLocalization();
  const colors = useEarlyColors();
  const isOpenElsewhere = error instanceof DatabaseInUseError;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <Text style={[styles.title, { color: colors.text }]} accessibilityRole="header">
        {isOpenElsewhere ? t(phraseFromData(error.message)) : t('Something went wrong')}
      </Text>
      <Text style={[styles.line, { color: colors.textSecondary }]}>
        {isOpenElsewhere
          ? t('Close it there, then try again.')
          : t('Corvanta ran into a problem. Try again, or close the app and open it once more.')}
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={onRetry}
        style={[styles.button, { backgroundColor: colors.primaryButton }]}
      >
        <Text style={[styles.buttonText, { color: colors.onPrimaryButton }]}>{t('Try again')}</Text>
      </Pressable>
      {!isOpenElsewhere && (
        <Text style={[styles.detail, { color: colors.textTertiary }]} numberOfLines={3} selectable>
          {error.message}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12 },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '700', textAlign: 'center' },
  line: { fontSize: 16, lineHeight: 22, textAlign: 'center', maxWidth: 360 },
  button: { marginTop: 12, borderRadius: 14, minHeight: 48, paddingHorizontal: 28, justifyContent: 'center' },
  buttonText: { fontSize: 16, fontWeight: '700' },
  detail: { fontSize: 12, lineHeight: 16, marginTop: 12, textAlign: 'center', maxWidth: 360 },
});

import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';

interface CompletedWorkoutBoundaryProps {
  onContinue: () => void;
  children: ReactNode;
}

/** A summary that can't be drawn must not look like a workout that is lost. */
export class CompletedWorkoutBoundary extends Component<
  CompletedWorkoutBoundaryProps,
  { hasError: boolean }
> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reporter.captureException(error, { tags: { screen: 'CompletedWorkout' }, extra: { componentStack } });
  }

  override render() {
    const { children, onContinue } = this.props;
    return this.state.hasError ? <SavedAnyway onContinue={onContinue} /> : children;
  }
}

function SavedAnyway({ onContinue }: { onContinue: () => void }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { backgroundColor: background, paddingTop: top }]}>
      <Icon name="checkmark-circle" size={48} color="primary" />
      <Text variant="h2" align="center">
        {t('Workout saved')}
      </Text>
      <Text color="textSecondary" align="center" style={styles.line}>
        {t('We couldn’t show your workout summary, but your workout was saved.')}
      </Text>
      <Button title={t('Continue')} size="lg" onPress={onContinue} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing['2xl'] },
  line: { maxWidth: 320 },
  button: { marginTop: spacing.lg, minWidth: 200 },
});

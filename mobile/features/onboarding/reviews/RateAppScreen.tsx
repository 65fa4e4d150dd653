import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AuroraShell } from '#/components/aurora/AuroraShell';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ReviewAsk } from './ReviewAsk';

/** Asks for a rating over the lights. */
export function RateAppScreen() {
  useDarkThemeLock();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { source } = useRootRouteParams<'RateApp'>();
  return (
    <AuroraShell page="review">
      <ScrollView
        contentContainerStyle={[
          styles.page,
          { paddingTop: top + spacing.lg, paddingBottom: bottom + spacing.lg },
        ]}
      >
        <ReviewAsk source={source} release={null} onClose={() => navigation.goBack()} />
      </ScrollView>
    </AuroraShell>
  );
}

const styles = StyleSheet.create({ page: { ...pageColumn, flexGrow: 1, justifyContent: 'center' } });

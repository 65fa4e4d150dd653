import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { EmptyState } from '#/components/kit/EmptyState';
import { WorkoutListSkeleton } from '#/components/poster/WorkoutListSkeleton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn } from '#/components/type/tokens';
import { useWorkoutSources } from '#/features/training/made-workout/useWorkoutSources';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsAdmin } from '#/lib/session/useIsAdmin';

interface LabScreenProps {
  title: Phrase;
  children: (sources: WorkoutSources) => ReactNode;
}

/** A tool for administrators that works with what the generator works with. */
export function LabScreen({ title, children }: LabScreenProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const isAdmin = useIsAdmin();
  const state = useWorkoutSources();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={t(title)} />
      {!isAdmin && <EmptyState icon="lock-closed-outline" title={t('This is for administrators.')} />}
      {isAdmin && state.at === 'ready' && children(state.sources)}
      {isAdmin && state.at === 'failed' && <ErrorState variant="full" onRetry={state.retry} />}
      {isAdmin && state.at === 'reading' && (
        <View style={pageColumn}>
          <WorkoutListSkeleton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

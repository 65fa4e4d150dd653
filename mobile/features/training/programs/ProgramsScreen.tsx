import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { TileGrid } from '#/components/lists/TileGrid';
import { WorkoutListSkeleton } from '#/components/poster/WorkoutListSkeleton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useGetWorkoutPrograms } from '#/lib/api/hooks/useGetWorkoutPrograms.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FloatingChrome } from '#/shell/chrome/FloatingChrome';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { PlanDoors } from './PlanDoors';
import { ProgramListCard } from './ProgramListCard';

/** Every program that there is, the most followed first. */
export function ProgramsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const scrollY = useSharedValue(0);
  const { data, error, mutate } = useGetWorkoutPrograms();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <FloatingChrome
        title={t('Programs')}
        topInset={top}
        scrollY={scrollY}
        rightElement={
          <ScreenHeaderButton
            icon="add"
            accessibilityLabel={t('Create new program')}
            onPress={() => navigation.navigate('CreateProgram')}
          />
        }
      >
        <WorkspaceScroll wide contentStyle={styles.content}>
          <PlanDoors />
          {!data && !error && <WorkoutListSkeleton />}
          {!data && error && (
            <ErrorState title={t('The programs could not be loaded')} onRetry={() => void mutate()} />
          )}
          <TileGrid leastWidth={300}>
            {(data?.data ?? []).map((program) => (
              <ProgramListCard key={program.workoutProgramId} program={program} />
            ))}
          </TileGrid>
        </WorkspaceScroll>
      </FloatingChrome>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { gap: spacing.md } });

import { MenuSection } from '#/components/rows/MenuSection';
import { useIsAdminOrDev } from '#/features/debug/access/useIsAdminOrDev';
import { WorkoutDndBenchmark } from '#/features/debug/timing/WorkoutDndBenchmark';
import { dndBenchmark } from '#/features/training/workout-views/dndBenchmark';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MenuLink } from '../MenuLink';

/** A repeated run is another one. */
let runs = 0;

export function TrainingMenu() {
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  const isAdmin = useIsAdminOrDev();
  return (
    <MenuSection margin="mx-0">
      <MenuLink
        title="Exercise sync"
        subtitle="What the device holds, what waits to be sent, and a way to begin anew"
        icon="sync"
        onPress={() => navigation.navigate('ExerciseSyncDebug')}
      />
      {isAuthenticated && (
        <MenuLink
          title="Drag-and-drop benchmark"
          subtitle="Folds and unfolds 32 exercises on the workout tab"
          icon="speedometer-outline"
          onPress={() => {
            runs += 1;
            dndBenchmark.fill({ Benchmark: WorkoutDndBenchmark });
            navigation.navigate('MainTabs', {
              screen: 'WorkoutTab',
              params: { debugRunWorkoutDndBenchmark: String(runs) },
            });
          }}
        />
      )}
      <MenuLink
        title="Workout poster cards"
        subtitle="Every layout and every blur"
        icon="image-outline"
        onPress={() => navigation.navigate('WorkoutPosterCardLab')}
      />
      {isAdmin && (
        <MenuLink
          title="Generator lab"
          subtitle="How Virad chooses exercises"
          icon="flask-outline"
          onPress={() => navigation.navigate('OptimDemo')}
        />
      )}
    </MenuSection>
  );
}

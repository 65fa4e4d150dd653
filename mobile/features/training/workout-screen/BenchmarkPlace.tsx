import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { dndBenchmark } from '#/features/training/workout-views/dndBenchmark';
import type { MainTabParams } from '#/shell/navigation/rootStackParams';

/** Runs the benchmark that the hidden menu has asked for, over the tab. A link alone finds nothing to run. */
export function BenchmarkPlace() {
  const navigation = useNavigation<NavigationProp<MainTabParams, 'WorkoutTab'>>();
  const label = useRoute<RouteProp<MainTabParams, 'WorkoutTab'>>().params?.debugRunWorkoutDndBenchmark;
  const { Benchmark } = dndBenchmark.use();
  if (!label || !Benchmark) return null;
  return (
    <Benchmark
      key={label}
      label={label}
      onEnd={() => navigation.setParams({ debugRunWorkoutDndBenchmark: undefined })}
    />
  );
}

import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { TileGrid } from '#/components/lists/TileGrid';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { usePastWorkouts } from './usePastWorkouts';
import { WorkoutHistoryCard } from './WorkoutHistoryCard';

interface RecentWorkoutsProps {
  /** The workout that is being started again. */
  startingId: string | undefined;
  onRepeat: (workout: Workout) => void;
}

const COUNT = 2;

/** The last workouts, to do them again. Before the first one, nothing is shown. */
export function RecentWorkouts({ startingId, onRepeat }: RecentWorkoutsProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { workouts = [] } = usePastWorkouts(COUNT);
  const open = useCallback(
    ({ workoutId }: Workout) => workoutId && navigation.navigate('WorkoutDetail', { workoutId }),
    [navigation],
  );
  if (workouts.length === 0) return null;
  return (
    <>
      <Text variant="h4" style={styles.heading}>
        {t('Do it again')}
      </Text>
      <TileGrid leastWidth={300}>
        {workouts.map((workout) => (
          <WorkoutHistoryCard
            key={workout.workoutId}
            workout={workout}
            onPress={open}
            trailing={
              <Chip
                icon="repeat-outline"
                label={t('Repeat')}
                accessibilityLabel={t('Repeat workout')}
                disabled={startingId === workout.workoutId}
                onPress={() => onRepeat(workout)}
              />
            }
          />
        ))}
      </TileGrid>
    </>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: spacing.md } });

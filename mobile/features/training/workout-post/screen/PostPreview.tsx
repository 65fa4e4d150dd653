import { doneSets } from '@corvanta/shared/src/workout/doneSets';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { workoutStatChips } from '@corvanta/shared/src/workout-summary/workoutStatChips';
import { StyleSheet, View } from 'react-native';
import { WorkoutFaces } from '#/components/poster/WorkoutFaces';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

const FIGURES = ['duration', 'volume', 'distance', 'sets', 'prs'];

/** Which workout is being posted, at a glance. */
export function PostPreview({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const done = doneSets(workout.workoutData);
  const figures = workoutStatChips(workout, measurementSystem, 0).filter(({ key }) => FIGURES.includes(key));
  return (
    <View style={styles.preview}>
      <WorkoutFaces workoutData={done.length > 0 ? done : workout.workoutData} muscleUsage={null} />
      <View style={styles.figures}>
        {figures.map(({ key, label, value, unit, color }) => (
          <View key={key}>
            <Text variant="numberSmall" color={color}>
              {unit ? `${value} ${unit}` : value}
            </Text>
            <Text variant="caption" color="textSecondary">
              {t(label)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { gap: spacing.md },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl, rowGap: spacing.sm },
});

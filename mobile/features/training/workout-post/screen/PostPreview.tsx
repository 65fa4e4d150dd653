import { doneSets } from '@corvanta/shared/src/workout/doneSets';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/workout/workoutDataTypes';
import { workoutStatChips } from '@corvanta/shared/src/workout-summary/workoutStatChips';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { getExerciseThumbLookup } from '@corvanta/shared/src/workout/entryMedia';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

const MOST_PICTURES = 4;
const PICTURE = 48;
const FIGURES = ['duration', 'volume', 'distance', 'sets'];

/** Which workout is being posted, at a glance. */
export function PostPreview({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { measurementSystem } = useAuth();
  const done = doneSets(workout.workoutData);
  const exercises = getCountableWorkoutExercises(done.length > 0 ? done : (workout.workoutData ?? []));
  const figures = workoutStatChips(workout, measurementSystem, 0)
    .filter(({ key }) => FIGURES.includes(key))
    .slice(0, 3);
  return (
    <View style={styles.preview}>
      <View style={styles.pictures}>
        {exercises.slice(0, MOST_PICTURES).map((entry, index) => (
          <View
            key={index}
            style={[styles.picture, index > 0 && styles.next, { backgroundColor: background }]}
          >
            <EntryPicture lookup={getExerciseThumbLookup(entry)} size={PICTURE} />
          </View>
        ))}
      </View>
      <View style={styles.figures}>
        {figures.map(({ key, label, value, unit }) => (
          <View key={key}>
            <Text variant="numberSmall">{unit ? `${value} ${unit}` : value}</Text>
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
  preview: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.lg },
  pictures: { flexDirection: 'row' },
  picture: { padding: 2, borderRadius: 14 },
  /** Each lies a little over the one before. */
  next: { marginLeft: -spacing.xl },
  figures: { flexDirection: 'row', gap: spacing.lg },
});

import { isRecoveryWorkoutData } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { formatSetMeasurements } from '@corvanta/shared/src/training/measurements/measurementFormat';
import { shownMeasurements } from '@corvanta/shared/src/training/measurements/measurementValue';
import { countWorkingSets } from '@corvanta/shared/src/training/workout/sets/countWorkingSets';
import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import { getBestCompletedSet } from '@corvanta/shared/src/training/workout/sets/setScore';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getTrainedEntries } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

const PICTURE = 48;

/** Each exercise with its best set. */
export function ExercisesDone({ done }: { done: readonly WorkoutDataEntry[] }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  return (
    <Card style={styles.card}>
      {getTrainedEntries(done).map((entry, index) => {
        const sets = entry.exerciseData ?? [];
        const working = sets.filter(({ setType }) => setType !== 'warmup');
        const best = getBestCompletedSet(working.length > 0 ? working : sets);
        const count = countWorkingSets(sets);
        return (
          <View key={index} style={styles.row}>
            <EntryPicture lookup={getExerciseThumbLookup(entry)} size={PICTURE} />
            <View style={styles.texts}>
              <Text variant="label" numberOfLines={2}>
                {getExerciseDisplayName(entry, t)}
              </Text>
              {!isRecoveryWorkoutData(entry) && (
                <Text variant="bodySmall" color="textSecondary">
                  {count === 0 && t('Warm-up only')}
                  {count === 1 && t('1 set')}
                  {count > 1 && t('{count} sets', { count })}
                </Text>
              )}
            </View>
            <Text variant="label" align="right" numberOfLines={2} style={styles.best}>
              {formatSetMeasurements(best && shownMeasurements(best), measurementSystem, '', false, true)}
            </Text>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  best: { maxWidth: '42%' },
});

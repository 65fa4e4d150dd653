import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import { getTrainedEntries } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { StartWorkoutButton } from '#/components/poster/StartWorkoutButton';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface UpNextCardProps {
  title: string;
  line: string;
  workoutData: readonly WorkoutDataEntry[] | null | undefined;
  isStarting: boolean;
  onPress: () => void;
  onStart: () => void;
}

const PICTURE = 48;

/** A workout in one line: its first exercise, its name, and the way straight into it. */
export function UpNextCard({ title, line, workoutData, isStarting, onPress, onStart }: UpNextCardProps) {
  const [first] = getTrainedEntries(workoutData ?? []);
  return (
    <Card hasButtons padding="p-3" onPress={onPress} style={styles.card}>
      {first && <EntryPicture lookup={getExerciseThumbLookup(first)} size={PICTURE} />}
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={1}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {line}
        </Text>
      </View>
      <StartWorkoutButton variant="list" isStarting={isStarting} onPress={onStart} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: PICTURE + 2 * spacing.md },
  texts: { flex: 1 },
});

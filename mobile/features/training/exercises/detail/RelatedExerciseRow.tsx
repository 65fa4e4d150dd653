import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { ExercisePicture } from '../list/ExercisePicture';
import { ExerciseTexts } from '../list/ExerciseTexts';

interface RelatedExerciseRowProps {
  exercise: ExerciseListItem;
  onPress: () => void;
}

export const RelatedExerciseRow = ({ exercise, onPress }: RelatedExerciseRowProps) => (
  <Card padding="p-3" onPress={onPress} style={styles.row}>
    <ExercisePicture exercise={exercise} />
    <ExerciseTexts exercise={exercise} />
    <Icon name="chevron-forward" size={18} color="textTertiary" />
  </Card>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md } });

/*
 * Stacks an exercise's name over one line of details: a star for favourites, the recency badge and
 * a short description. The description comes from describeExercise unless the caller passes a text
 * of its own. The badge decides by itself whether it appears, so both dates are handed on
 * unchecked.
 */
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { describeExercise } from './describeExercise';
import { ExerciseRecencyBadge } from './ExerciseRecencyBadge';

interface ExerciseTextsProps {
  exercise: ExerciseListItem;
  /**
   * Counts as false when left out, so no star is drawn.
   */
  isFavorite?: boolean | undefined;
  /** Replaces the line about muscles and equipment. */
  detail?: string | undefined;
}

/** An exercise's name, and below it what tells it from its neighbours. */
export function ExerciseTexts({ exercise, isFavorite = false, detail }: ExerciseTextsProps) {
  const { t } = useLocalization();
  // An empty detail still replaces the description, since just null and undefined fall back to it.
  return (
    <View style={styles.texts}>
      <Text variant="bodyLarge" numberOfLines={2} style={styles.name}>
        {nameExercise(exercise, t)}
      </Text>
      <View style={styles.line}>
        {isFavorite && <Icon name="star" size={13} color="warning" />}
        <ExerciseRecencyBadge createdAt={exercise.createdAt} updatedAt={exercise.updatedAt} />
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1} style={styles.detail}>
          {detail ?? describeExercise(exercise, t)}
        </Text>
      </View>
    </View>
  );
}

/**
 * The detail may shrink, so a long text is cut off at one line and leaves the star and badge their
 * room.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: 'Inter-SemiBold', fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  detail: { flexShrink: 1 },
});

/*
 * Draws the three buttons for an exercise, side by side or stacked. What they do, and whether the
 * exercise is a favourite, comes from one hook. The star can't be pressed while a change is under
 * way, so a second press can't overlap the first.
 */
import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { StyleSheet, View } from 'react-native';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExerciseActions } from './useExerciseActions';

interface ExerciseActionsProps {
  exercise: ExerciseListItem | null;
  stacked?: boolean | undefined;
}

/** Marks the exercise as a favourite, says something about it, and shares it. */
export function ExerciseActions({ exercise, stacked = false }: ExerciseActionsProps) {
  const { t } = useLocalization();
  // The hook runs before the early return, even without an exercise, because React needs the same
  // hooks in each render.
  const { isFavorite, isChanging, toggleFavorite, giveFeedback, share } = useExerciseActions(exercise);
  // Without a code there are no buttons at all.
  if (!exercise?.exerciseCode) return null;
  return (
    <View style={stacked ? styles.column : styles.row}>
      <ScreenHeaderButton
        icon={isFavorite ? 'star' : 'star-outline'}
        color={isFavorite ? 'warning' : 'text'}
        accessibilityLabel={t(isFavorite ? 'Remove from favorites' : 'Add to favorites')}
        disabled={isChanging}
        onPress={toggleFavorite}
      />
      <ScreenHeaderButton
        icon="chatbubble-outline"
        size={22}
        accessibilityLabel={t('Give feedback')}
        onPress={giveFeedback}
      />
      <ScreenHeaderButton icon="share-outline" accessibilityLabel={t('Share exercise')} onPress={share} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { alignItems: 'center' },
});

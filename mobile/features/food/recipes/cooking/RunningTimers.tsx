import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { RunningTimer } from './RecipeTimerButtons';
import { recipeTimers } from './recipeTimers';

/** What a cook waits for, whichever step is in front. */
export function RunningTimers({ recipeId }: { recipeId: string | undefined }) {
  const timers = useExternalStore(recipeTimers).filter((timer) => timer.recipeId === recipeId);
  if (timers.length === 0) return null;
  return (
    <View style={styles.row}>
      {timers.map((timer) => (
        <View key={timer.key} style={styles.timer}>
          <RunningTimer timer={timer} />
          <Text variant="caption" color="textSecondary">
            {timer.label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  timer: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});

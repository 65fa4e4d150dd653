/*
 * Shows the current workout suggestions as a row of chips. A press hands the suggestion's prompt
 * to onPick as it stands, while the label goes through t for display.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useWorkoutSuggestions } from './useWorkoutSuggestions';

/** A few descriptions to begin with. */
export function WorkoutSuggestions({ onPick }: { onPick: (prompt: string) => void }) {
  const { t } = useLocalization();
  // The list can be replaced while the row is on screen, which is why the chips are keyed by id
  // and not by position.
  const suggestions = useWorkoutSuggestions();
  return (
    <View style={styles.row}>
      <ChipScroll>
        {suggestions.map(({ id, label, prompt }) => (
          <Chip key={id} label={t(label)} onPress={() => onPick(prompt)} />
        ))}
      </ChipScroll>
    </View>
  );
}

// The row scrolls to the edges of the page.
const styles = StyleSheet.create({ row: { marginHorizontal: -spacing.lg } });

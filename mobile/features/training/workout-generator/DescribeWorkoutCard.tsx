import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipRow } from '#/components/inputs/ChipRow';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useWorkoutSuggestions } from './useWorkoutSuggestions';

/** Leads to a workout in one's own words, with a few to begin with. */
export function DescribeWorkoutCard() {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const navigation = useRootStackNavigation();
  const suggestions = useWorkoutSuggestions();
  return (
    <View>
      <PressableOpacity
        accessibilityRole="button"
        onPress={() => navigation.navigate('DescribeWorkout')}
        style={[
          styles.field,
          { backgroundColor: colors.card, borderColor: colors.border, borderRadius: themeShape.radii.md },
        ]}
      >
        <Icon name="sparkles" size={20} color="primary" />
        <Text variant="bodyLarge" color="textSecondary">
          {t('Describe your workout')}
        </Text>
      </PressableOpacity>
      <View style={styles.suggestions}>
        <ChipRow>
          {suggestions.map(({ id, label, prompt }) => (
            <Chip
              key={id}
              label={t(label)}
              onPress={() => navigation.navigate('DescribeWorkout', { prompt })}
            />
          ))}
        </ChipRow>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
  },
  // The row scrolls to the edges of the page.
  suggestions: { marginHorizontal: -spacing.lg },
});

import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { WorkoutSuggestions } from './WorkoutSuggestions';

/** Leads to a workout in one's own words, with a few to begin with. */
export function DescribeWorkoutCard() {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const navigation = useRootStackNavigation();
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
        <Text variant="bodyLarge" color="textSecondary" style={styles.text}>
          {t('Describe your workout')}
        </Text>
      </PressableOpacity>
      <WorkoutSuggestions onPick={(prompt) => navigation.navigate('DescribeWorkout', { prompt })} />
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
  text: { flexShrink: 1 },
});

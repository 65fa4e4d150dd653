import type { ExerciseInstruction } from '@corvanta/shared/src/exercises/Exercise';
import { StyleSheet, View } from 'react-native';
import { StepNumberBadge } from '#/components/rich-text/StepNumberBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The steps of an exercise, in the person's language if they exist in it. */
export function HowToSteps({ instructions }: { instructions: readonly ExerciseInstruction[] }) {
  const { language } = useLocalization();
  const colors = useThemeColors();
  const { steps = [] } =
    instructions.find(({ localeCode }) => localeCode === language) ?? instructions[0] ?? {};
  return (
    <View style={styles.steps}>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <StepNumberBadge label={String(index + 1)} colors={colors} />
          <Text variant="bodyLarge" style={styles.text}>
            {step}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: spacing.md },
  step: { flexDirection: 'row', gap: spacing.md },
  text: { flex: 1 },
});

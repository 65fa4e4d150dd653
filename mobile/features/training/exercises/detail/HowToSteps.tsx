import type { ExerciseInstruction } from '@corvanta/shared/src/training/exercises/Exercise';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepNumberBadge } from '#/components/rich-text/StepNumberBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface HowToStepsProps {
  exerciseCode: string;
  instructions: readonly ExerciseInstruction[];
}

/** The steps of an exercise, in the person's language if they exist in it. */
export function HowToSteps({ exerciseCode, instructions }: HowToStepsProps) {
  const { language } = useLocalization();
  const colors = useThemeColors();
  const spanish = useSpanishSteps(exerciseCode, language === 'es-MX');
  const written = instructions.find(({ localeCode }) => localeCode === language) ?? instructions[0];
  const steps = spanish ?? written?.steps ?? [];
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

/** Empty while they are fetched, and null where there are none. */
function useSpanishSteps(exerciseCode: string, isWanted: boolean): readonly string[] | null {
  const [all, setAll] = useState<Readonly<Record<string, readonly string[]>> | null>();
  useEffect(() => {
    if (!isWanted) return;
    import('@corvanta/shared/src/localization/spanish/exerciseSteps.table').then(
      ({ EXERCISE_STEPS }) => setAll(EXERCISE_STEPS),
      () => setAll(null), // without a connection the English ones are there
    );
  }, [isWanted]);
  if (!isWanted) return null;
  return all === undefined ? [] : (all?.[exerciseCode] ?? null);
}

const styles = StyleSheet.create({
  steps: { gap: spacing.md },
  step: { flexDirection: 'row', gap: spacing.md },
  text: { flex: 1 },
});

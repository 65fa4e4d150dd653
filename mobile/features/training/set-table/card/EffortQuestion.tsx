/*
 * Shows a row of effort choices on the card whose exercise is being asked about, and nothing on
 * the others. The question lives in a shared store and the answer goes out through
 * answerEffortQuestion, so the component keeps no state of its own. It goes away when the store no
 * longer holds a question for this entry.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { effortQuestionStore } from '#/features/training/active-workout/activeWorkoutStore';
import { answerEffortQuestion } from '#/features/training/active-workout/workoutActions';
import type { EffortScale } from '#/components/amount-keyboard/EffortScaleToggle';
import { getRpeOptionForValue, getRpeRangeLabel, RPE_OPTIONS } from '#/components/amount-keyboard/rpeScale';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Asks once an exercise how hard its last set was. One tap answers. */
export function EffortQuestion({ entryKey, effortScale }: { entryKey: string; effortScale: EffortScale }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  // A question for another card is turned into null here, so a card that isn't asked sees no
  // change when one arrives elsewhere.
  const question = useStorePart(effortQuestionStore, (asked) =>
    asked?.entryKey === entryKey ? asked : null,
  );
  // Has to stay below the hooks, which must run in the same order at every render.
  if (!question) return null;
  // The option that matches the planned effort gets a coloured border. It is found below by
  // identity, so this must be the very object that stands in RPE_OPTIONS and not a copy.
  const target = getRpeOptionForValue(question.targetRpe);
  return (
    <Animated.View
      entering={FadeInDown.duration(220)}
      style={[styles.question, { backgroundColor: colors.surface, borderRadius: themeShape.radii.lg }]}
    >
      <View style={styles.title}>
        <Text variant="label" style={styles.text}>
          {t('How hard was that set?')}
        </Text>
        <IconHitboxButton accessibilityLabel={t('Skip')} onPress={() => answerEffortQuestion(null)}>
          <Icon name="close" size={20} color="textTertiary" />
        </IconHitboxButton>
      </View>
      <View style={styles.options}>
        {RPE_OPTIONS.map((option) => (
          <PressableScale
            key={option.value}
            accessibilityRole="button"
            accessibilityLabel={t(option.label)}
            haptic="success"
            onPress={() => answerEffortQuestion(option.value)}
            style={[
              styles.option,
              {
                backgroundColor: colors.card,
                borderRadius: themeShape.radii.md,
                borderColor: option === target ? colors.primaryButton : 'transparent',
              },
            ]}
          >
            <Text variant="number">{option.emoji}</Text>
            <Text variant="caption" color="textSecondary" maxFontSizeMultiplier={1.2}>
              {effortScale === 'RPE' ? getRpeRangeLabel(option.label.source) : t(REPS_LEFT[option.value])}
            </Text>
          </PressableScale>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * Wording for the scale that counts repetitions in reserve, keyed by the value of the RPE option.
 * Only the caption differs between the scales: a tap on "0-1 left" still answers 9, and one on
 * "2-3 left" answers 7. An option added to RPE_OPTIONS needs a key here too.
 */
const REPS_LEFT = { 3: '6+ left', 5: '4-5 left', 7: '2-3 left', 9: '0-1 left' } as const;

/**
 * The border of an option is 2 wide even when transparent, so marking the target doesn't shift the
 * row.
 */
const styles = StyleSheet.create({
  question: { gap: spacing.md, padding: spacing.md, marginTop: spacing.sm },
  title: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
  options: { flexDirection: 'row', gap: spacing.sm },
  option: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: spacing.sm, borderWidth: 2 },
});

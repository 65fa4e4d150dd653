/*
 * Draws one row of the example plan in one of two states, picked by isReady. Until the day is
 * ready, Bone placeholders hold the places of the texts; afterwards the title, focus, exercise
 * count and usage dots replace them. ProofWallDemo counts the finished steps and passes the result
 * in, so the row keeps no progress of its own.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Bone } from '#/components/kit/Bone';
import { MuscleUsageDots } from '#/components/stats/MuscleUsageDots';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { type PLAN_DAYS, PROOF_ACCENT } from './proof.table';

interface PlanDayProps {
  day: (typeof PLAN_DAYS)[number];
  index: number;
  isReady: boolean;
}

/** A day of the plan: its shape first, then what it has become. */
export function PlanDay({ day: { day, title, focus, exercises, relative }, index, isReady }: PlanDayProps) {
  const reducedMotion = useReducedMotion();
  // With reduced motion this is false, and spreading false adds no props, so the texts appear at
  // once.
  const appear = !reducedMotion && { entering: FadeIn.duration(320) };
  // Staggers the placeholders by row and within a row: index 2 gives 240, 300 and 360.
  const delay = 120 * index;
  return (
    <View style={styles.row}>
      <Text variant="label" color={isReady ? 'textSecondary' : 'textTertiary'} style={styles.day}>
        {day}
      </Text>
      {isReady ? (
        <>
          <Animated.View {...appear} style={styles.grow}>
            <Text variant="label">{title}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {focus}
            </Text>
          </Animated.View>
          <Animated.View {...appear} style={styles.end}>
            <Text variant="caption" color="textSecondary">
              {exercises} exercises
            </Text>
            <MuscleUsageDots relative={relative} accentColor={PROOF_ACCENT} />
          </Animated.View>
        </>
      ) : (
        <>
          <View style={styles.grow}>
            <Bone width="42%" delay={delay} />
            <Bone width="78%" height={11} delay={delay + 60} />
          </View>
          <Bone width={54} height={11} delay={delay + 120} />
        </>
      )}
    </View>
  );
}

/**
 * Both states use the same day width and grow column, so the columns stay aligned across rows.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  day: { width: 32 },
  grow: { flex: 1, gap: spacing.xs },
  end: { alignItems: 'flex-end', gap: 6 },
});

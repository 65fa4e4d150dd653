import { ATWATER, type MacroPlan } from '@corvanta/shared/src/food/nutrition-target/macroPlan';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface MacroBarProps {
  plan: MacroPlan;
  height: number;
  /** Its parts glide to their new widths. */
  glides?: boolean | undefined;
}

const GLIDE = { duration: 320, easing: Easing.out(Easing.cubic) };

/** How much of a plan's energy comes from each macro. */
export function MacroBar({ plan, height, glides = false }: MacroBarProps) {
  const moves = !useReducedMotion() && glides;
  const parts = [
    { key: 'protein', kcal: plan.proteinG * ATWATER.protein },
    { key: 'carbs', kcal: plan.carbG * ATWATER.carb },
    { key: 'fat', kcal: plan.fatG * ATWATER.fat },
  ] as const;
  return (
    <View aria-hidden style={styles.bar}>
      {parts.map(({ key, kcal }) => (
        <Part key={key} share={Math.max(1, kcal)} color={MACRO_COLORS[key]} height={height} moves={moves} />
      ))}
    </View>
  );
}

interface PartProps {
  share: number;
  color: string;
  height: number;
  moves: boolean;
}

function Part({ share, color, height, moves }: PartProps) {
  const shown = useDerivedValue(() => (moves ? withTiming(share, GLIDE) : share), [moves, share]);
  const wide = useAnimatedStyle(() => ({ flexGrow: shown.value }));
  return (
    <Animated.View
      style={[styles.part, { height, borderRadius: height / 2, backgroundColor: color }, wide]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 2, alignSelf: 'stretch' },
  part: { flexBasis: 0 },
});

import { bmiCategory } from '@corvanta/shared/src/food/nutrition-target/bmiCategory';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { BMI_BANDS, BMI_CATEGORY_STYLES, BMI_SCALE_MIN } from './bmiScale.table';
import { useOnboardingMotion } from './onboardingMotion';

interface BmiScaleProps {
  current: number;
  /** The body mass index at the weight that the person wants to reach. */
  goal?: number | null | undefined;
}

const SCALE_WIDTH = 25;
const MOVE = { mass: 1, damping: 12, stiffness: 90 };

const placeOf = (bmi: number, width: number) => clamp((bmi - BMI_SCALE_MIN) / SCALE_WIDTH, 0, 1) * width;

/** Where a body mass index lies. It is for adults alone. */
export function BmiScale({ current, goal = null }: BmiScaleProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const [width, setWidth] = useState(0);
  const now = BMI_CATEGORY_STYLES[bmiCategory(current)];
  const then = goal === null ? null : BMI_CATEGORY_STYLES[bmiCategory(goal)];
  return (
    <View style={styles.scale}>
      <View aria-hidden onLayout={(event) => setWidth(event.nativeEvent.layout.width)} style={styles.track}>
        <View style={styles.bar}>
          {BMI_BANDS.map(({ cat, to }, index) => (
            <View
              key={cat}
              style={{
                flex: to - (BMI_BANDS[index - 1]?.to ?? BMI_SCALE_MIN),
                backgroundColor: BMI_CATEGORY_STYLES[cat].color,
                opacity: 0.85,
              }}
            />
          ))}
        </View>
        {width > 0 && (
          <View
            style={[
              styles.ring,
              {
                left: placeOf(current, width) - 7,
                borderColor: colors.text,
                backgroundColor: colors.background,
              },
            ]}
          />
        )}
        {width > 0 && goal !== null && (
          <GoalDot
            x={placeOf(goal, width)}
            color={then?.color ?? colors.primary}
            ground={colors.background}
          />
        )}
      </View>
      <View style={styles.labels}>
        <Text variant="caption" color="textSecondary">
          {t('Now {bmi} · {category}', { bmi: current.toFixed(1), category: now.label })}
        </Text>
        {goal !== null && then && (
          <Text variant="caption" color={then.color} style={styles.goal}>
            {t('Goal {bmi} · {category}', { bmi: goal.toFixed(1), category: then.label })}
          </Text>
        )}
      </View>
    </View>
  );
}

function GoalDot({ x, color, ground }: { x: number; color: string; ground: string }) {
  const { reducedMotion } = useOnboardingMotion();
  const place = useSharedValue(x);
  const isPlaced = useRef(false);
  useEffect(() => {
    place.set(isPlaced.current && !reducedMotion ? withSpring(x, MOVE) : x);
    isPlaced.current = true;
    return () => cancelAnimation(place);
  }, [place, reducedMotion, x]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: place.value }] }));
  return <Animated.View style={[styles.dot, { borderColor: ground, backgroundColor: color }, moving]} />;
}

const styles = StyleSheet.create({
  scale: { gap: spacing.xs },
  track: { height: 22, justifyContent: 'center' },
  bar: { height: 8, flexDirection: 'row', borderRadius: 4, overflow: 'hidden' },
  ring: { position: 'absolute', width: 14, height: 14, borderRadius: 7, borderWidth: 2.5 },
  dot: { position: 'absolute', left: -9, width: 18, height: 18, borderRadius: 9, borderWidth: 3 },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  goal: { fontWeight: '800' },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLoop } from '#/hooks/useLoop';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { TapRing } from './TapRing';

/** Whoever wants less motion sees the middle: the sentence is said, and the set is logged. */
const LOOP = { duration: 7400, easing: Easing.linear, rest: 0.5 };

const SAID = '“100 for 8”';
const SETS = [
  { number: 1, weight: '100 kg', reps: '8' },
  { number: 2, weight: '100 kg', reps: '8' },
];

/** A set that is logged by a sentence, over and over. */
export function SheetStage() {
  const loop = useLoop(LOOP);
  const { ink } = usePageAccent();
  const { surface, success } = useThemeColors();
  return (
    <Card
      {...readAs(`You say ${SAID}, and the second set of your bench press is logged: 100 kg, 8 repetitions.`)}
      style={styles.stage}
    >
      <Text variant="h4">Barbell Bench Press</Text>
      {SETS.map(({ number, weight, reps }) => (
        <View key={number} style={[styles.set, { backgroundColor: surface }]}>
          <Text variant="label" color="textSecondary" style={styles.cell}>
            {number}
          </Text>
          <Shown loop={loop} from={number === 1 ? -1 : 0.4} style={styles.values}>
            <Text variant="numberSmall" style={styles.cell}>
              {weight}
            </Text>
            <Text variant="numberSmall" style={styles.cell}>
              {reps}
            </Text>
            <Icon name="checkmark-circle" size={22} color={success} />
          </Shown>
        </View>
      ))}
      <View style={styles.voice}>
        <View style={styles.mic}>
          <TapRing loop={loop} from={0.04} to={0.2} />
          <Icon name="mic" size={26} color={ink} />
        </View>
        <Shown loop={loop} from={0.2}>
          <Text variant="h4" color={ink}>
            {SAID}
          </Text>
        </Shown>
      </View>
    </Card>
  );
}

interface ShownProps {
  loop: SharedValue<number>;
  /** From when in the loop on, until shortly before its end. */
  from: number;
  style?: object;
  children: ReactNode;
}

function Shown({ loop, from, style, children }: ShownProps) {
  const shown = useAnimatedStyle(() => ({
    opacity: from < 0 ? 1 : interpolate(loop.value, [from, from + 0.05, 0.92, 0.98], [0, 1, 1, 0], 'clamp'),
  }));
  return <Animated.View style={[style, shown]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  stage: { gap: spacing.sm },
  set: { minHeight: 44, flexDirection: 'row', alignItems: 'center', borderRadius: 10, paddingHorizontal: 12 },
  values: { flex: 5, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1 },
  voice: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mic: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});

import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useThemeColors } from '../theme/useMobileTheme';

export interface DayRingValue {
  /** From 0 to 1. */
  progress: number;
  color: string;
}

const SIDE = 30;
const RADIUS = 13.5;
const LENGTH = 2 * Math.PI * RADIUS;
const CIRCLE = { cx: SIDE / 2, cy: SIDE / 2, r: RADIUS, strokeWidth: 3, fill: 'none' } as const;

/** How far a day has come, as a ring that begins at the top. */
export function DayRing({ progress, color }: DayRingValue) {
  const { border } = useThemeColors();
  const done = clamp(progress, 0, 1);
  return (
    <View style={styles.ring}>
      <Svg width={SIDE} height={SIDE}>
        <Circle {...CIRCLE} stroke={border} />
        {done > 0 && (
          <Circle
            {...CIRCLE}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={[LENGTH, LENGTH]}
            strokeDashoffset={LENGTH * (1 - done)}
          />
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', pointerEvents: 'none', transform: [{ rotate: '-90deg' }] },
});

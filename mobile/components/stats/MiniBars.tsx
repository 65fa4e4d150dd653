import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { type MiniBar, type MiniBarSegment, miniBarValue } from './miniBarValue';
import { useGrowth } from './useGrowth';

interface MiniBarsProps {
  bars: readonly MiniBar[];
  height?: number | undefined;
}

const WIDTH = 20;
const DOT = 5;

/** A few days side by side. Planned days are only outlined, and missed ones faded. */
export function MiniBars({ bars, height = 72 }: MiniBarsProps) {
  const rise = useGrowth(bars.map(({ key }) => key).join(' '));
  const most = Math.max(...bars.map(miniBarValue), Number.MIN_VALUE);
  return (
    <View style={styles.bars}>
      {bars.map((bar) => (
        <DayBar
          key={bar.key}
          bar={bar}
          rise={rise}
          height={(miniBarValue(bar) / most) * height}
          room={height}
        />
      ))}
    </View>
  );
}

interface DayBarProps {
  bar: MiniBar;
  rise: Readonly<SharedValue<number>>;
  height: number;
  room: number;
}

function DayBar({ bar: { kind, segments = [], dots = [], label }, rise, height, room }: DayBarProps) {
  const { border, surface } = useThemeColors();
  const grown = useAnimatedStyle(() => ({ transform: [{ scaleY: rise.value }] }));
  return (
    <View style={styles.day}>
      <View style={[styles.room, { height: room + DOT + spacing.xs }]}>
        <View style={styles.dots}>
          {dots.map((color, place) => (
            <View key={place} style={[styles.dot, { backgroundColor: color }]} />
          ))}
        </View>
        <Animated.View style={[styles.bar, { height: Math.max(3, height) }, grown]}>
          {kind === 'done' ? (
            <RichBar segments={segments} />
          ) : (
            <View
              style={[
                styles.fill,
                { borderColor: border },
                kind === 'planned' ? styles.outlined : { backgroundColor: surface },
              ]}
            />
          )}
        </Animated.View>
      </View>
      {label !== undefined && (
        <Text variant="caption" color="textTertiary">
          {label}
        </Text>
      )}
    </View>
  );
}

/** What a bar is made of, each as high as its share. */
const RichBar = ({ segments }: { segments: readonly MiniBarSegment[] }) => (
  <View style={styles.fill}>
    {segments.map(
      ({ key, value, color }) =>
        value > 0 && <View key={key} style={{ flexGrow: value, flexBasis: 0, backgroundColor: color }} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { alignItems: 'center', gap: spacing.xs },
  room: { justifyContent: 'flex-end', alignItems: 'center', gap: spacing.xs },
  dots: { flexDirection: 'row', gap: 2 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  bar: { width: WIDTH, transformOrigin: 'bottom' },
  fill: { flex: 1, borderRadius: 5, overflow: 'hidden' },
  outlined: { borderWidth: 1, borderStyle: 'dashed' },
});

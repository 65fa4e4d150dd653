import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { LinearTransition, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useScrubGesture } from '#/hooks/useScrubGesture';
import { haptics } from '#/lib/haptics/haptics';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { LineSample } from './StatBarsLegend';
import { thinBarLabels } from './thinBarLabels';
import { useGrowth } from './useGrowth';

export interface StatBar {
  key: string;
  /** Null when there is nothing to show. */
  value: number | null;
  /** The accent, unless it says something else. */
  color?: string | undefined;
  /** Drawn subdued: it says little. */
  muted?: boolean | undefined;
  accessibilityLabel: string;
  /** Stands below the bar where there is room. */
  label?: string | null | undefined;
}

export interface StatLine {
  key: string;
  value: number;
  dotted?: boolean | undefined;
}

interface StatBarsProps {
  bars: readonly StatBar[];
  /** Values to compare the bars with. */
  lines?: readonly StatLine[] | undefined;
  /** The one under the finger or tapped last, or -1. */
  selected: number;
  onSelect: (index: number) => void;
}

const HEIGHT = 140;
/** A time without anything is still a time. */
const EMPTY = 3;
const LABEL_WIDTH = 48;
const LEAST_LABEL_WIDTH = 37;
const MANY_BARS = 30;

/** Values over time as bars. A finger that moves over them picks one after the other, and a tap one that stays. */
export function StatBars({ bars, lines = [], selected, onSelect }: StatBarsProps) {
  const { primaryButton, border } = useThemeColors();
  const [width, setWidth] = useState(1);
  const growth = useGrowth(`${bars.length} ${bars[0]?.key}`);
  const values = [...bars, ...lines].map(({ value }) => value ?? 0);
  const most = Math.max(...values, Number.MIN_VALUE);
  const isHeld = useRef(false);
  const indexAt = (x: number) => clamp(Math.floor((x / width) * bars.length), 0, bars.length - 1);
  const pick = (index: number) => {
    if (index !== selected) haptics.selection();
    onSelect(index);
  };
  const gesture = useScrubGesture(
    (x) => {
      isHeld.current = true;
      pick(indexAt(x));
    },
    () => {
      // A tap also ends a drag that never began.
      if (isHeld.current) onSelect(-1);
      isHeld.current = false;
    },
    (x) => pick(indexAt(x) === selected ? -1 : indexAt(x)),
  );
  const gap = bars.length > MANY_BARS ? 2 : spacing.xs;
  return (
    <View style={styles.chart}>
      <GestureDetector gesture={gesture}>
        <View
          onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
          style={[styles.bars, { gap }]}
        >
          {bars.map(({ key, value, color = primaryButton, muted, accessibilityLabel }, index) => {
            const isQuiet = muted || (selected >= 0 && selected !== index);
            const shape =
              value === null
                ? { height: EMPTY, backgroundColor: border }
                : {
                    height: Math.max(EMPTY * 2, (value / most) * HEIGHT),
                    backgroundColor: isQuiet ? colorWithOpacity(color, 0.35) : color,
                  };
            return (
              <View key={key} accessible {...drawingOf(accessibilityLabel)} style={styles.slot}>
                <GrowingBar growth={growth} start={index / bars.length} style={shape} />
              </View>
            );
          })}
          {lines.map(({ key, value, dotted }) => (
            <View key={key} aria-hidden style={[styles.line, { bottom: (value / most) * HEIGHT }]}>
              <LineSample width={width} dotted={dotted} />
            </View>
          ))}
        </View>
      </GestureDetector>
      <BarLabels bars={bars} width={width} />
    </View>
  );
}

function BarLabels({ bars, width }: { bars: readonly StatBar[]; width: number }) {
  const labels = thinBarLabels(
    bars.map(({ label = null }) => label),
    Math.floor(width / LEAST_LABEL_WIDTH),
  );
  if (labels.every((label) => label === null)) return null;
  return (
    <View aria-hidden style={styles.labels}>
      {labels.map(
        (label, index) =>
          label !== null && (
            <Text
              key={bars[index]?.key}
              variant="tabLabel"
              color="textTertiary"
              align="center"
              numberOfLines={1}
              style={[styles.label, { left: `${((index + 0.5) / bars.length) * 100}%` }]}
            >
              {label}
            </Text>
          ),
      )}
    </View>
  );
}

/** How much of the growth passes before the last bar begins. */
const STAGGER = 0.5;
/** By how much a bar is wider at the start of its growth. */
const EARLY_WIDTH = 0.4;

interface GrowingBarProps {
  growth: SharedValue<number>;
  /** From 0 to 1: which of the bars it is. */
  start: number;
  style: { height: number; backgroundColor: string };
}

function GrowingBar({ growth, start, style }: GrowingBarProps) {
  const growing = useAnimatedStyle(() => {
    const grown = Math.min(1, Math.max(0, (growth.value - start * STAGGER) / (1 - STAGGER)));
    return { transform: [{ scaleX: 1 + EARLY_WIDTH * (1 - grown) }, { scaleY: grown }] };
  });
  return (
    <Animated.View style={[styles.growing, growing]}>
      <Animated.View layout={LinearTransition} style={[styles.bar, style]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // The highest bar doesn't touch what stands above it.
  chart: { paddingTop: spacing.md },
  bars: { height: HEIGHT, flexDirection: 'row' },
  slot: { flex: 1, height: '100%', justifyContent: 'flex-end' },
  growing: { alignItems: 'center', transformOrigin: 'bottom' },
  bar: { width: '100%', maxWidth: 32, borderRadius: 5 },
  line: { position: 'absolute', left: 0, right: 0 },
  labels: { height: 14, marginTop: spacing.sm },
  label: { position: 'absolute', width: LABEL_WIDTH, marginLeft: -LABEL_WIDTH / 2 },
});

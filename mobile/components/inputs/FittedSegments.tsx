import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Segment } from './Segment';
import type { SegmentedControlProps } from './segmentTypes';
import { useSegmentIndicator } from './useSegmentIndicator';

const INSET = 4;

/** Segments of equal width on one track. */
export function FittedSegments({
  items,
  value,
  onChange,
  activeColor,
  disabled = false,
}: Omit<SegmentedControlProps, 'scrollable'>) {
  const { colors, themeShape, isDark } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const index = items.findIndex((item) => item.value === value);
  const segmentWidth = (width - 2 * INSET) / items.length;
  const box = useMemo(
    () => (width > 0 && index >= 0 ? { x: index * segmentWidth, width: segmentWidth } : undefined),
    [index, segmentWidth, width],
  );
  const indicator = useSegmentIndicator(box);
  const radius = themeShape.radii.md;
  return (
    <View
      role="tablist"
      onLayout={onLayout}
      style={[styles.track, { backgroundColor: colors.surface, borderRadius: radius }]}
    >
      <Animated.View
        style={[
          styles.indicator,
          {
            backgroundColor: isDark ? colors.border : colors.card,
            borderRadius: Math.max(0, radius - INSET),
          },
          !isDark && { boxShadow: `0 1px 3px ${colorWithOpacity(colors.shadow, 0.14)}` },
          indicator,
        ]}
      />
      {items.map((item) => (
        <Segment
          key={item.value}
          item={item}
          selected={item.value === value}
          disabled={disabled}
          activeColor={activeColor ?? colors.text}
          onChange={onChange}
          style={styles.segment}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { maxWidth: 480, flexDirection: 'row', padding: INSET },
  indicator: { position: 'absolute', top: INSET, bottom: INSET, left: INSET },
  segment: {
    flex: 1,
    minHeight: 44,
    marginVertical: -INSET,
    paddingVertical: INSET,
  },
});

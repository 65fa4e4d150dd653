import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';
import { Segment } from './Segment';
import { scrollToShow } from './scrollToShow';
import type { SegmentedControlProps } from './segmentTypes';
import { type SegmentBox, useSegmentIndicator } from './useSegmentIndicator';

/** Segments as wide as their labels, in a row that scrolls the selected one into view. */
export function ScrollableSegments({
  items,
  value,
  onChange,
  activeColor,
  disabled = false,
}: Omit<SegmentedControlProps, 'scrollable'>) {
  const { colors, themeShape } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const [viewWidth, setViewWidth] = useState(0);
  const { boxes, report } = useSegmentBoxes();
  const box = boxes.get(value);
  const indicator = useSegmentIndicator(box);

  useEffect(() => {
    if (!box || viewWidth <= 0) return;
    const x = scrollToShow(box, offset.current, viewWidth);
    if (x !== undefined) scrollView.current?.scrollTo({ x, animated: !reducedMotion });
  }, [box, reducedMotion, viewWidth]);

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      keyboardShouldPersistTaps="handled"
      style={styles.view}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.x;
      }}
      onLayout={(event) => setViewWidth(event.nativeEvent.layout.width)}
    >
      <View role="tablist" style={styles.row}>
        <Animated.View
          style={[
            styles.indicator,
            { backgroundColor: colors.surface, borderRadius: themeShape.radii.md },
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
            onLayout={({ nativeEvent: { layout } }) =>
              report(item.value, { x: layout.x, width: layout.width })
            }
            style={styles.segment}
          />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The position of each segment. An unchanged position is not stored again, because that would draw everything again.
 */
function useSegmentBoxes() {
  const [boxes, setBoxes] = useState<ReadonlyMap<string, SegmentBox>>(new Map());
  const report = useCallback(
    (value: string, box: SegmentBox) =>
      setBoxes((current) => {
        const known = current.get(value);
        return known?.x === box.x && known.width === box.width ? current : new Map(current).set(value, box);
      }),
    [],
  );
  return { boxes, report };
}

const styles = StyleSheet.create({
  view: { flexGrow: 0 },
  row: { flexDirection: 'row' },
  indicator: { position: 'absolute', top: 4, bottom: 4, left: 0 },
  segment: { minWidth: 60, paddingHorizontal: spacing.lg },
});

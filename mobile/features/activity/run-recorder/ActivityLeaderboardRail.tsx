import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { type ComponentType, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { spacing } from '#/components/type/tokens';
import { createSlot } from '#/lib/stores/createSlot';

interface RailBodyProps {
  accent: string;
  units: MeasurementSystem;
  liveDistanceM: number;
}

/** What the rail over the map holds. Without it there is no rail. */
export const leaderboardRail = createSlot<{ RailBody?: ComponentType<RailBodyProps> }>({});

interface ActivityLeaderboardRailProps extends RailBodyProps {
  insets: EdgeInsets;
  topOffset?: number;
  maxHeightFraction?: number;
}

const DRAG = 10;

/** How others do, along one side of the map. It can be dragged to the other side, and up and down. */
export function ActivityLeaderboardRail({
  insets,
  topOffset = 112,
  maxHeightFraction = 0.38,
  ...body
}: ActivityLeaderboardRailProps) {
  const { RailBody } = leaderboardRail.use();
  const window = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const maxHeight = window.height * maxHeightFraction;
  const right = window.width - width - spacing.lg;
  const highest = insets.top + topOffset;
  const lowest = Math.max(highest, window.height / 2);
  const x = useSharedValue<number | null>(null);
  const y = useSharedValue<number | null>(null);
  const from = useSharedValue({ x: 0, y: 0 });
  const drag = Gesture.Pan()
    .activeOffsetX([-DRAG, DRAG])
    .activeOffsetY([-DRAG, DRAG])
    .onStart(() => from.set({ x: x.value ?? right, y: y.value ?? highest }))
    .onUpdate(({ translationX, translationY }) => {
      x.set(from.value.x + translationX);
      y.set(Math.min(lowest, Math.max(highest, from.value.y + translationY)));
    })
    .onEnd(({ absoluteX }) => x.set(withSpring(absoluteX > window.width / 2 ? right : spacing.lg)));
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value ?? right }, { translateY: y.value ?? highest }],
  }));
  if (!RailBody) return null;
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.rail, placed]}>
        <View style={{ maxHeight }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <RailBody {...body} />
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ rail: { position: 'absolute', top: 0, left: 0 } });

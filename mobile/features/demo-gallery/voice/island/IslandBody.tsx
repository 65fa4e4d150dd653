/*
 * Animates the island between its round seat and the size of what it says. Each render works out a
 * goal for size and left edge, an effect sends shared values there, and one style turns them into
 * the shape. When a session ends the same path runs back to the seat, and the parent is then told
 * that it may remove the island.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useShake } from '#/components/feedback/useShake';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { IslandContent } from './IslandContent';
import { ISLAND_GROUND, type IslandGeometry, islandLeft, islandRadius, SEAT_SIZE } from './islandGeometry';
import { islandSize } from './islandSize';

const SPRING = { damping: 24, stiffness: 240, mass: 0.9 };
const CALM = { duration: 160 };
const SHAKE = [
  [-5, 60],
  [4, 70],
  [-2, 70],
  [0, 90],
] as const;

interface IslandBodyProps {
  geometry: IslandGeometry;
  /** It is back in its seat. */
  onClosed: () => void;
}

/** Swells out of the seat, follows what it has to say, and shrinks back. */
export function IslandBody({ geometry, onClosed }: IslandBodyProps) {
  const { state } = useVoiceDemo();
  const { card } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const { active, status } = state;
  const target = active ? islandSize(state, geometry.room) : { width: SEAT_SIZE, height: SEAT_SIZE };
  // `islandLeft` keeps within the stage's margins. The way back aims at the seat itself, so that
  // the circle ends exactly over it.
  const goalLeft = active ? islandLeft(geometry, target.width) : geometry.cx - SEAT_SIZE / 2;
  const { width: goalWidth, height: goalHeight } = target;

  // These start at the seat's measures, so the first effect makes the island grow out of it.
  const progress = useSharedValue(0);
  const left = useSharedValue(geometry.cx - SEAT_SIZE / 2);
  const width = useSharedValue(SEAT_SIZE);
  const height = useSharedValue(SEAT_SIZE);
  useEffect(() => {
    const move = (value: SharedValue<number>, goal: number, onEnd?: (isWhole?: boolean) => void) =>
      value.set(reducedMotion ? withTiming(goal, CALM, onEnd) : withSpring(goal, SPRING, onEnd));
    move(progress, active ? 1 : 0);
    move(left, goalLeft);
    move(height, goalHeight);
    // The width alone reports the end. `isWhole` is false when a newer animation takes over, so a
    // session that starts again during the shrinking doesn't remove the island. The callback runs
    // on the UI thread and has to hand `onClosed` back to the RN thread.
    move(width, goalWidth, (isWhole) => {
      'worklet';
      if (isWhole && !active) scheduleOnRN(onClosed);
    });
  }, [active, goalHeight, goalLeft, goalWidth, height, left, onClosed, progress, reducedMotion, width]);

  const { animatedStyle: shaken, shake } = useShake({ ways: SHAKE });
  // Runs when the status changes, so an error that lasts shakes the island once.
  useEffect(() => {
    if (status === 'error') shake();
  }, [shake, status]);

  const { cy } = geometry;
  const shape = useAnimatedStyle(() => {
    // The top hangs on the radius, not on half the height. At a height of 74 the radius is 32, so
    // the island reaches 32 points above the seat's centre and 42 below it.
    const radius = islandRadius(height.value);
    return {
      top: cy - radius,
      left: left.value,
      width: width.value,
      height: height.value,
      borderRadius: radius,
      backgroundColor: interpolateColor(progress.value, [0, 1], [card, ISLAND_GROUND]),
      boxShadow: `0 6px 20px rgba(0, 0, 0, ${0.2 * Math.min(1, Math.max(0, progress.value))})`,
    };
  });
  // The words go as soon as the session ends, and the empty shape shrinks alone.
  return <Animated.View style={[styles.island, shape, shaken]}>{active && <IslandContent />}</Animated.View>;
}

const styles = StyleSheet.create({
  island: { position: 'absolute', overflow: 'hidden', borderWidth: 1, borderColor: '#ffffff1f' },
});

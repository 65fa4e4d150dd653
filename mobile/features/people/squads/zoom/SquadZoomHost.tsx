import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useRailBeside } from '#/components/two-pane/duoContexts';
import type { DuoRail } from '#/components/two-pane/duoTypes';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { takeTileOrigin } from './tileOrigin';
import { groundShare, zoomStyle } from './zoomStyle';

const SPRING = { mass: 1, damping: 30, stiffness: 320, overshootClamping: true };
const TIMING = { duration: 180 };

/** A press on the way back. Whoever goes elsewhere isn't held up. */
const LEADS_BACK = new Set(['GO_BACK', 'POP']);

interface SquadZoomHostProps {
  squadId: string;
  children: ReactNode;
}

/** Lets a squad's page grow out of its tile, and shrink back into it. */
export function SquadZoomHost({ squadId, children }: SquadZoomHostProps) {
  const { background } = useThemeColors();
  const navigation = useNavigation();
  const { width, height } = useWindowDimensions();
  // Beside the rail it stands like every other page.
  const rail = useRailBeside()?.rail;
  const isWide = rail !== undefined;
  const reducedMotion = useReducedMotion();
  const [origin] = useState(() => takeTileOrigin(squadId));
  const [isOpen, setOpen] = useState(true);
  const progress = useSharedValue(isWide ? 1 : 0);

  useEffect(() => {
    if (isWide) progress.set(1);
    else if (isOpen) progress.set(reducedMotion ? withTiming(1, TIMING) : withSpring(1, SPRING));
  }, [isOpen, isWide, progress, reducedMotion]);

  const leave = (action: NavigationAction) => navigation.dispatch(action);
  usePreventRemove(!isWide && isOpen, ({ data: { action } }) => {
    if (!LEADS_BACK.has(action.type)) return leave(action);
    setOpen(false);
    const finish = (hasFinished?: boolean) => {
      'worklet';
      if (hasFinished) scheduleOnRN(leave, action);
    };
    progress.set(reducedMotion ? withTiming(0, TIMING, finish) : withSpring(0, SPRING, finish));
  });

  const pane = useAnimatedStyle(() => {
    const { scale, ...style } = zoomStyle(progress.value, origin, { width, height });
    const from = origin?.color ?? background;
    const backgroundColor = interpolateColor(groundShare(progress.value), [0, 1], [from, background]);
    return { ...style, backgroundColor, transform: [{ scale }] };
  });
  // The page keeps its layout while it grows, and comes out from under the tile's colour.
  const page = useAnimatedStyle(() => ({ opacity: origin ? groundShare(progress.value) : 1 }));
  return (
    <Animated.View
      style={rail ? [styles.wide, overRail(rail), { backgroundColor: background }] : [styles.pane, pane]}
    >
      <Animated.View style={isWide ? styles.wide : [{ width, height }, page]}>{children}</Animated.View>
    </Animated.View>
  );
}

/** The tabs in the rail would show through, and can't be pressed. */
const overRail = ({ side, width }: DuoRail) =>
  side === 'left' ? { marginLeft: -width, paddingLeft: width } : { marginRight: -width, paddingRight: width };

const styles = StyleSheet.create({
  pane: { position: 'absolute', overflow: 'hidden' },
  wide: { flex: 1 },
});

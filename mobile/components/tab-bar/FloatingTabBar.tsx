import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PaneActiveContext } from '../glass/glassContexts';
import { useGlobalCorvantaKeyboardVisible } from '../keyboard/globalKeyboard';
import { layerTouches } from '../press/layerTouches';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useHoldsDockedTop } from '../docked/useDockedRowTop';
import { VoiceMicSeat } from '../docked/VoiceMicSeat';
import { spacing } from '../type/tokens';
import { useDuoLayout } from '../two-pane/duoContexts';
import { useRailCovered, useRailLead, useRailTabsHidden } from '../two-pane/railHolds';
import { useRailTabsExpanded } from '../two-pane/railTabsExpanded';
import { RailTabsBackdrop } from './RailTabsBackdrop';
import {
  TAB_BAR_BOTTOM_MARGIN,
  TAB_BAR_HEIGHT,
  TAB_BAR_HORIZONTAL_MARGIN,
  TAB_BAR_PILL_MIN_HEIGHT,
} from './tabBarMetrics';

/** Places the tab bar over the screens: above the bottom edge, or in the rail where there is one. */
export function FloatingTabBar({ children }: { children: ReactNode }) {
  const { railTabBar } = useDuoLayout();
  const areTabsOpen = useRailTabsExpanded();
  const isPaneActive = use(PaneActiveContext); // other workspaces use the rail for their own tabs
  const mic = <VoiceMicSeat priority="chrome" isShown={isPaneActive} />;
  if (!railTabBar) {
    return (
      <AboveBottomEdge>
        <View style={styles.bar}>{children}</View>
        {mic}
      </AboveBottomEdge>
    );
  }
  return (
    <>
      {areTabsOpen && isPaneActive && <RailTabsBackdrop />}
      <InRail>
        <View style={styles.column}>
          {children}
          {mic}
        </View>
      </InRail>
    </>
  );
}

/** Hides the bar while the app's own keyboard is open. */
function AboveBottomEdge({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const isKeyboardOpen = useGlobalCorvantaKeyboardVisible();
  const hide = useHideValue(isKeyboardOpen);
  useHoldsDockedTop(isKeyboardOpen ? 0 : Math.max(bottom, TAB_BAR_BOTTOM_MARGIN) + TAB_BAR_PILL_MIN_HEIGHT);
  const distance = TAB_BAR_HEIGHT + bottom + 32;
  const motion = useAnimatedStyle(
    () => ({
      opacity: interpolate(hide.value, [0.82, 1], [1, 0], 'clamp'),
      transform: [{ translateY: hide.value * distance }],
    }),
    [distance],
  );
  return (
    <View
      style={[
        styles.bottom,
        isKeyboardOpen ? layerTouches.none : layerTouches.contentOnly,
        { paddingBottom: Math.max(bottom, TAB_BAR_BOTTOM_MARGIN) },
      ]}
    >
      <Animated.View style={[styles.row, motion]}>{children}</Animated.View>
    </View>
  );
}

/** Hides the bar while a screen covers the rail or uses it for itself. */
function InRail({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const { rail, railTop, railTabsLead } = useDuoLayout();
  const lead = useRailLead();
  const isCovered = useRailCovered();
  const isHidden = useRailTabsHidden() || isCovered;
  const hide = useHideValue(isHidden);
  const motion = useAnimatedStyle(() => ({
    opacity: 1 - hide.value,
    transform: [{ scale: Math.max(0.01, 1 - 0.2 * hide.value) }],
  }));
  return (
    <View
      style={[
        styles.rail,
        isHidden ? layerTouches.none : layerTouches.contentOnly,
        {
          [rail.side]: 0,
          width: rail.width,
          top: railTop + (railTabsLead ? lead : 0),
          bottom: Math.max(bottom, TAB_BAR_BOTTOM_MARGIN),
          justifyContent: railTabsLead ? 'flex-start' : 'flex-end',
        },
      ]}
    >
      <Animated.View style={motion}>{children}</Animated.View>
    </View>
  );
}

/** Runs to 1 while something hides the bar, and starts where it belongs. */
function useHideValue(isHidden: boolean) {
  const reducedMotion = useReducedMotion();
  return useDerivedValue(() => {
    const target = isHidden ? 1 : 0;
    return reducedMotion ? target : withTiming(target, { duration: isHidden ? 180 : 240 });
  }, [isHidden, reducedMotion]);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  column: { gap: spacing.sm, alignItems: 'center' },
  bar: { flexShrink: 1, flexGrow: 1, maxWidth: 520 },
  bottom: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: TAB_BAR_HORIZONTAL_MARGIN,
  },
  rail: { position: 'absolute', alignItems: 'center', zIndex: 12 },
});

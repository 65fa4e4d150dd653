import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { GlassPill } from '#/components/tab-bar/GlassPill';
import { RAIL_BAR_WIDTH } from '#/components/tab-bar/tabBarMetrics';
import { layerTouches } from '#/components/press/layerTouches';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { DuoRailContext, useDuoLayout } from '#/components/two-pane/duoContexts';
import { useRailCovered, useRailLead, useRailTabsHidden } from '#/components/two-pane/railHolds';
import { useRailTabsExpanded } from '#/components/two-pane/railTabsExpanded';
import { spacing } from '#/components/type/tokens';
import { useChatSheetOpen } from '../requests/chatToggle';
import { useTabRail } from './useTabRail';

/** A screen's header actions as a capsule in the rail. The scene's own margin keeps it beside the screen. */
export function DuoRailActions({ children }: { children: ReactNode }) {
  const { rail, top } = useTabRail();
  const { railTop } = useDuoLayout();
  const reducedMotion = useReducedMotion();
  const lead = useRailLead();
  const areTabsHidden = useRailTabsHidden();
  const isRailCovered = useRailCovered();
  const areTabsOpen = useRailTabsExpanded();
  // The inbox covers the page that they belong to, and leaves the tabs in reach.
  const isUnderInbox = useChatSheetOpen();
  const isCovered = isRailCovered || areTabsOpen || isUnderInbox;
  const duration = reducedMotion ? 0 : 220;
  const distance = lead - (areTabsHidden ? top - railTop : 0); // hidden tabs leave their place to the actions
  const shift = useDerivedValue(() => withTiming(distance, { duration }), [distance, duration]);
  const cover = useDerivedValue(() => withTiming(isCovered ? 1 : 0, { duration }), [duration, isCovered]);
  const motion = useAnimatedStyle(() => ({
    opacity: 1 - cover.value,
    transform: [{ translateY: shift.value }, { scale: Math.max(0.01, 1 - cover.value) }],
  }));
  if (Children.toArray(children).length === 0) return null;
  return (
    <View
      style={[
        styles.column,
        isCovered ? layerTouches.none : layerTouches.contentOnly,
        { top, width: rail.width, [rail.side]: -rail.width },
      ]}
    >
      <Animated.View style={motion}>
        <DuoRailContext value={true}>
          <GlassPill radius={RAIL_BAR_WIDTH / 2} style={styles.group}>
            {children}
          </GlassPill>
        </DuoRailContext>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', zIndex: 11, alignItems: 'center' },
  group: { width: RAIL_BAR_WIDTH, paddingVertical: spacing.xs, gap: spacing.xs, alignItems: 'center' },
});

import { createElement, memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { PaneActiveContext } from '#/components/glass/glassContexts';
import { covered } from '#/platform/accessibility/covered';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { distanceOnRing } from '#/shell/workspaces/swipeTarget';
import { getWorkspacePane } from './workspacePanes';

interface PaneProps {
  workspaceKey: WorkspaceKey;
  /** Its place on the ring. */
  position: number;
  count: number;
  width: number;
  offset: SharedValue<number>;
  isActive: boolean;
  paused: boolean;
  inSight: boolean;
}

/** One workspace at its place beside the others. Only what a movement may bring into view is laid out. */
export const Pane = memo(function Pane({
  workspaceKey,
  position,
  count,
  width,
  offset,
  isActive,
  paused,
  inSight,
}: PaneProps) {
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateX: distanceOnRing(position, offset.value, count) * width }] }),
    [count, position, width],
  );
  return (
    <Animated.View {...covered(!isActive)} style={[styles.pane, !inSight && styles.away, place]}>
      <PaneActiveContext value={isActive}>
        {createElement(getWorkspacePane(workspaceKey), { paused, inSight })}
      </PaneActiveContext>
    </Animated.View>
  );
});

const styles = StyleSheet.create({ pane: { ...StyleSheet.absoluteFill }, away: { display: 'none' } });

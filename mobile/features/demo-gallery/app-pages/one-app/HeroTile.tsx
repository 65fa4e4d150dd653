/*
 * Draws one workspace tile that sits at its place on an arch and drifts down as the page scrolls.
 * The shared scroll value feeds an animated style on the outer view, and the fade-in runs on a
 * view inside it.
 */
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { usePageOfSection } from '../../page-kit/usePageScroll';
import { arcLift } from './arcLift';
import { WorkspaceTile } from '#/shell/workspaces/WorkspaceTile';

interface HeroTileProps {
  workspace: WorkspaceKey;
  index: number;
  count: number;
  size: number;
}

/** A workspace in an arch of them. The later ones fall behind faster as the page is scrolled. */
export function HeroTile({ workspace, index, count, size }: HeroTileProps) {
  const { scrollY } = usePageOfSection();
  const reducedMotion = useReducedMotion();
  const lift = arcLift(index, count);
  // The scroll share grows with the index: after 100 points, tile 0 has moved down 5 and tile 5
  // has moved 20. Reduced motion drops only that share, so the arch keeps its shape.
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateY: (reducedMotion ? 0 : scrollY.value * (0.05 + index * 0.03)) - lift }],
  }));
  return (
    <Animated.View style={moved}>
      <StaggeredFadeIn index={index} perItemDelay={55} duration={340}>
        <WorkspaceTile workspace={workspace} size={size} />
      </StaggeredFadeIn>
    </Animated.View>
  );
}

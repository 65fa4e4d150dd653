/*
 * Draws one workspace tile in an animated view that follows its index in the shared simulation.
 */
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import type { IconName } from '#/components/type/Icon';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { useFallingStyle } from './useFallingStyle';
import { WorkspaceTile } from '#/shell/workspaces/WorkspaceTile';

interface FallingTileProps {
  index: number;
  sim: SharedValue<number[] | null>;
  workspace: WorkspaceKey;
  icon?: IconName | undefined;
  size: number;
}

/**
 * The simulation props are split off, so the tile receives only its looks. Its size also goes into
 * the animated style, keeping both in step.
 */
export const FallingTile = ({ index, sim, ...tile }: FallingTileProps) => (
  <Animated.View style={[styles.tile, useFallingStyle(sim, index, tile.size)]}>
    <WorkspaceTile {...tile} />
  </Animated.View>
);

const styles = StyleSheet.create({ tile: { position: 'absolute', left: 0, top: 0 } });

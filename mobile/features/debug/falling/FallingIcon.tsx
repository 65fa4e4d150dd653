/*
 * Draws one activity icon inside an animated view whose style follows the entry for its index in
 * the shared simulation.
 */
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { useFallingStyle } from './useFallingStyle';

export const ICON_SIZE = 60;

interface FallingIconProps {
  index: number;
  sim: SharedValue<number[] | null>;
  /** The activity's id in the catalogue. */
  name: string;
  /** On a tile, or alone and glowing. */
  variant: 'appTile' | 'neon';
}

export const FallingIcon = ({ index, sim, name, variant }: FallingIconProps) => (
  <Animated.View style={[styles.icon, useFallingStyle(sim, index, ICON_SIZE)]}>
    <ActivityIcon name={name} size={ICON_SIZE} glyphOnly={variant === 'neon'} glows={variant === 'neon'} />
  </Animated.View>
);

/**
 * Absolute placement keeps the icons from pushing each other aside, and gives them all the same
 * corner to be moved from.
 */
const styles = StyleSheet.create({ icon: { position: 'absolute', left: 0, top: 0 } });

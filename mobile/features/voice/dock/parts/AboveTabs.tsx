import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { dockRoom } from '#/components/docked/dockRoom';
import { layerTouches } from '#/components/press/layerTouches';
import { spacing } from '#/components/type/tokens';
import { CAPSULE_HEIGHT } from './DockCapsule';
import { useDockBottom } from './useDockBottom';

/** Over everything that the screen has at its bottom. Pages can be scrolled clear of it. */
export function AboveTabs({ children }: { children: ReactNode }) {
  const bottom = useDockBottom();
  useEffect(() => dockRoom.hold(CAPSULE_HEIGHT + spacing.md), []);
  return <View style={[styles.place, layerTouches.contentOnly, { bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.lg, right: spacing.lg, alignItems: 'center' },
});

/*
 * Fills a bordered area with falling workspace tiles and offers buttons to drop them again or
 * shake them. useFalling runs the motion and passes back handlers for gesture, layout and buttons,
 * while the tiles follow its shared value by index. When it reports a pop, the screen answers with
 * a light haptic and a ring in the tile's colour at the reported point.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ThemeColors } from '#/components/theme/themeTypes';
import type { IconName } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { DebugButton } from '#/features/debug/kit/DebugButton';
import { haptics } from '#/lib/haptics/haptics';
import { WORKSPACE_KEYS } from '#/shell/workspaces/workspaceKey';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { FallingTile } from './FallingTile';
import { ShockRing } from './ShockRing';
import { useFalling } from './useFalling';

const SIZE = 64;

/** Each workspace twice: with its own glyph, and with one for what is done there. */
const DEEDS: readonly IconName[] = [
  'barbell',
  'restaurant',
  'trophy',
  'walk',
  'people',
  'chatbubble',
  'water',
  'book',
  'fitness',
];
/**
 * The order fixes each tile's index in the simulation. Deeds are matched by position, so there
 * must be at least one for each workspace: without one, a tile has no icon and shares its React
 * key with the plain tile of the same workspace.
 */
const TILES = [
  ...WORKSPACE_KEYS.map((workspace) => ({ workspace, icon: undefined })),
  ...WORKSPACE_KEYS.map((workspace, place) => ({ workspace, icon: DEEDS[place] })),
];

/**
 * Only one ring is held at a time, so a new pop replaces the one before.
 */
interface Ring {
  key: number;
  x: number;
  y: number;
  color: string;
}

/** Tiles to throw about. A tapped one bursts, and falls anew. */
export function IntroPhysicsPlayground({ colors }: { colors: Pick<ThemeColors, 'borderLight'> }) {
  const { bottom } = useSafeAreaInsets();
  const [ring, setRing] = useState<Ring | null>(null);
  const { sim, gesture, onLayout, drop, shake } = useFalling({
    count: TILES.length,
    size: SIZE,
    isSquare: true,
    // The index points into TILES, which is why the count above is its length.
    onPop(index, x, y) {
      haptics.light();
      const { accent } = getWorkspaceMeta(TILES[index]?.workspace ?? 'workout');
      // The key grows with each pop, 1 and then 2, so React mounts a new ShockRing even when the
      // same spot is hit twice. With an unchanged key the old one would merely get new props.
      setRing((last) => ({ key: (last?.key ?? 0) + 1, x, y, color: accent }));
    },
  });
  return (
    <View style={styles.fill}>
      <GestureDetector gesture={gesture}>
        <View
          accessible
          accessibilityLabel="Falling tiles of all workspaces"
          onLayout={onLayout}
          style={[styles.ground, { borderColor: colors.borderLight }]}
        >
          {TILES.map((tile, index) => (
            <FallingTile
              key={`${tile.workspace} ${tile.icon}`}
              {...tile}
              index={index}
              sim={sim}
              size={SIZE}
            />
          ))}
          {ring && <ShockRing {...ring} key={ring.key} />}
        </View>
      </GestureDetector>
      <View style={[styles.controls, { paddingBottom: bottom + spacing.lg }]}>
        <View style={styles.control}>
          <DebugButton label="Drop again" icon="refresh" onPress={drop} />
        </View>
        <View style={styles.control}>
          <DebugButton label="Shake" icon="flash" onPress={shake} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { flex: 1, overflow: 'hidden', borderBottomWidth: 1 },
  controls: { flexDirection: 'row', gap: spacing.md, padding: spacing.lg },
  control: { flex: 1 },
});

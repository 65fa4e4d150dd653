import type { TileSize } from '@corvanta/shared/src/people/squads/squadTiles';
import { StyleSheet, View } from 'react-native';
import { themeColor } from '#/components/type/themeColor';
import { useThemeColors } from '#/components/theme/useMobileTheme';

const OUTLINES: Record<TileSize, { width: number; height: number; borderRadius: number }> = {
  icon: { width: 12, height: 12, borderRadius: 4 },
  small: { width: 22, height: 22, borderRadius: 6 },
  medium: { width: 36, height: 18, borderRadius: 5 },
  large: { width: 30, height: 26, borderRadius: 6 },
};

/** The outline of a tile of this size. */
export function SizeGlyph({ size, color }: { size: TileSize; color: string }) {
  const borderColor = themeColor(color, useThemeColors());
  return (
    <View style={styles.box}>
      <View style={[styles.outline, OUTLINES[size], { borderColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 26, justifyContent: 'center', alignItems: 'center' },
  outline: { borderWidth: 1.8 },
});

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableScale } from '../press/PressableScale';
import { useMobileTheme } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';
import { MEDIA_TILE_HEIGHT, MEDIA_TILE_WIDTH } from './mediaTileSize';

interface MediaActionTileProps {
  onPress: () => void;
  accessibilityLabel: string;
  disabled?: boolean | undefined;
  children: ReactNode;
  height?: number | undefined;
}

/** A place in a strip of photos that does something, such as adding one. */
export function MediaActionTile({
  onPress,
  accessibilityLabel,
  disabled = false,
  children,
  height = MEDIA_TILE_HEIGHT,
}: MediaActionTileProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.tile,
        { height, borderRadius: themeShape.radii.md, borderColor: colors.border },
        disabled && styles.faded,
      ]}
    >
      {children}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: MEDIA_TILE_WIDTH,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.sm,
  },
  faded: { opacity: 0.5 },
});

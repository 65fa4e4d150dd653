import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

interface AppIconTileProps {
  gradient: readonly [start: string, end: string];
  size?: number | undefined;
  /** A white glyph of about half the tile's size. */
  children: ReactNode;
  /** Without border and shadow. */
  flat?: boolean | undefined;
}

const START = { x: 0.2, y: 0.1 };
const END = { x: 0.8, y: 0.9 };

/** A glyph on a tile with the proportions of an app's icon. */
export const AppIconTile = ({ gradient, size = 48, children, flat = false }: AppIconTileProps) => (
  <LinearGradient
    colors={gradient}
    start={START}
    end={END}
    style={[styles.tile, { width: size, height: size, borderRadius: size * 0.26 }, !flat && styles.raised]}
  >
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  raised: {
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.2)',
    boxShadow: '0 2px 4px rgba(0,0,0,0.18)',
  },
});

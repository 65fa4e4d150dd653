import { StyleSheet, View } from 'react-native';
import { STUDIO } from './studioColors';

interface StudioGlassProps {
  variant?: 'glass' | 'dock';
  radius?: number;
}

/** The ground below the studio's tools. It covers its parent and lets touches through. */
export const StudioGlass = ({ variant = 'glass', radius = 0 }: StudioGlassProps) => (
  <View style={[styles.ground, styles[variant], { borderRadius: radius }]} />
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderWidth: StyleSheet.hairlineWidth, pointerEvents: 'none' },
  glass: { backgroundColor: STUDIO.glass, borderColor: STUDIO.glassBorder },
  dock: { backgroundColor: STUDIO.dock, borderColor: STUDIO.dockBorder },
});

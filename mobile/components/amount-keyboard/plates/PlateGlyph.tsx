import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { contrastingPlateColor } from './plateColors';
import { PLATES } from './plates';

/** A plate in a colour that shows on the tab, whatever the theme's accent is. */
export function PlateGlyph({ system, isActive }: { system: MeasurementSystem; isActive: boolean }) {
  const { primaryButton, surface } = useThemeColors();
  const borderColor = contrastingPlateColor(PLATES[system], [isActive ? primaryButton : surface]);
  return <View aria-hidden style={[styles.plate, { borderColor }]} />;
}

const styles = StyleSheet.create({
  plate: { width: 14, height: 14, borderRadius: 7, borderWidth: 4.5 },
});

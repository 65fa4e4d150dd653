import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Sweeps } from './Sweeps';

/** The accent with broad strokes of light, stretched behind the sign-in form. */
export function BackgroundPattern({ width, height }: { width: number; height: number }) {
  const { primary } = useThemeColors();
  return (
    <View style={[styles.ground, { backgroundColor: primary }]} aria-hidden>
      <Sweeps width={width} height={height} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});

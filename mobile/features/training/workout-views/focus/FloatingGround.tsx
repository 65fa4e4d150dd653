import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { useThemeColors } from '#/components/theme/useMobileTheme';

/** The floating button and what it fades into. */
const HEIGHT = 100;

/** Lets the page fade out below what floats over its end. */
export function FloatingGround() {
  const { background } = useThemeColors();
  const height = useTabBarFloatOffset(HEIGHT);
  return (
    <LinearGradient
      colors={[colorWithOpacity(background, 0), background]}
      locations={[0, 0.25]}
      style={[styles.ground, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});

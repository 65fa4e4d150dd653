import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { Pressable, StyleSheet } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';

export const SCRIM_OPACITY = 0.45;

interface ScrimProps {
  opacity?: number;
  onPress: () => void;
}

/**
 * Dims the screen behind a panel. A touch on it closes the panel. Screen readers skip it, because the panel has a
 * button for that.
 */
export function Scrim({ opacity = SCRIM_OPACITY, onPress }: ScrimProps) {
  const { overlay } = useThemeColors();
  return (
    <Pressable
      aria-hidden
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: colorWithOpacity(overlay, opacity) }]}
    />
  );
}

import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useThemeColors } from '../theme/useMobileTheme';

export const SCRIM_OPACITY = 0.45;

const isOwn = () => true;

interface ScrimProps {
  opacity?: number;
  onPress: () => void;
}

/**
 * Dims the screen behind a panel. A touch on it closes the panel. Screen readers skip it, because the panel has a
 * button for that. It is no press target: a panel gives the focus to the first thing that can have it.
 */
export function Scrim({ opacity = SCRIM_OPACITY, onPress }: ScrimProps) {
  const { overlay } = useThemeColors();
  // Who presses a button twice would close at once what it has opened.
  const isJustNew = useIsJustNew('open');
  return (
    <View
      aria-hidden
      onStartShouldSetResponder={isOwn}
      onResponderRelease={isJustNew ? undefined : onPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: colorWithOpacity(overlay, opacity) }]}
    />
  );
}

import { View } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';

const GAP = 4;

/** Marks the selected one of several cards. `radius` is the card's own. */
export function SelectionRing({ radius }: { radius: number }) {
  const { text } = useThemeColors();
  return (
    <View
      aria-hidden
      style={{
        position: 'absolute',
        top: -GAP,
        right: -GAP,
        bottom: -GAP,
        left: -GAP,
        borderWidth: 2,
        borderColor: text,
        borderRadius: radius + GAP,
        borderCurve: 'continuous',
        pointerEvents: 'none',
      }}
    />
  );
}

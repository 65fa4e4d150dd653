import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { utilityStyle } from '../type/utilityStyle';

interface SeparatorProps {
  /** The margin at each side. */
  mx?: number | undefined;
  color?: string | undefined;
  className?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

export function Separator({ mx = 0, color, className, style }: SeparatorProps) {
  const { borderLight } = useThemeColors();
  return (
    <View
      style={[
        { height: 1, marginHorizontal: mx, backgroundColor: color ?? borderLight },
        utilityStyle(className),
        style,
      ]}
    />
  );
}

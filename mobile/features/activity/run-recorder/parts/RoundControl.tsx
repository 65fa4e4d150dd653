import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';

interface RoundControlProps {
  icon: IconName;
  label: string;
  size: number;
  /** The next step. It is filled with the colour. */
  primary?: boolean;
  color: string;
  onPress: () => void;
}

/** A control that is hit while moving. */
export function RoundControl({ icon, label, size, primary = false, color, onPress }: RoundControlProps) {
  const { surface, text } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic="medium"
      onPress={onPress}
      style={[
        styles.round,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: primary ? color : surface },
      ]}
    >
      <Icon name={icon} size={primary ? 34 : 24} color={primary ? getContrastingTextColor(color) : text} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({ round: { alignItems: 'center', justifyContent: 'center' } });

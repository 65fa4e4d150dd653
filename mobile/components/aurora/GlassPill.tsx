import { StyleSheet } from 'react-native';
import { PressTarget } from '../press/PressTarget';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { withAlpha } from './auroraColors';

interface GlassPillProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  size?: number | undefined;
  showLabel?: boolean | undefined;
}

/** A small control of glass: a round glyph, or a glyph with its label. */
export function GlassPill({ icon, label, onPress, size = 34, showLabel = false }: GlassPillProps) {
  const { colors, isDark } = useMobileTheme();
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        {
          height: size,
          borderRadius: size / 2,
          borderColor: withAlpha(colors.text, isDark ? 0.16 : 0.1),
          backgroundColor: withAlpha(colors.card, pressed ? 0.96 : 0.78),
        },
        showLabel ? { paddingLeft: size * 0.32, paddingRight: size * 0.42 } : { width: size },
      ]}
    >
      <Icon name={icon} size={size / 2} />
      {showLabel && <Text variant="labelSmall">{label}</Text>}
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, borderWidth: 1 },
});

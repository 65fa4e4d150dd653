import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { toFontFamily } from '#/platform/fonts/toFontFamily';

interface AccentButtonProps {
  label: string;
  /** What it is filled with. White has to read on it. */
  accent: string;
  onPress: () => void;
  icon?: IconName | undefined;
  disabled?: boolean;
  /** Lower, in lighter letters and without a haptic, for a page that celebrates by itself. */
  quiet?: boolean;
  accessibilityLabel?: string;
}

const INK = '#FFFFFF';

/** A page's next step in the colour of its subject. */
export function AccentButton({
  label,
  accent,
  onPress,
  icon,
  disabled = false,
  quiet = false,
  accessibilityLabel = label,
}: AccentButtonProps) {
  const { radii } = useThemeShape();
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      disabled={disabled}
      haptic={quiet ? 'none' : 'selection'}
      onPress={onPress}
      style={[
        styles.button,
        quiet ? styles.quiet : styles.full,
        { borderRadius: radii.lg, backgroundColor: accent },
        disabled && styles.disabled,
      ]}
    >
      {icon && <Icon name={icon} size={quiet ? 16 : 17} color={INK} />}
      <Text variant="button" color={INK} style={quiet ? styles.quietLabel : styles.label}>
        {label}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  full: { height: 52 },
  quiet: { paddingVertical: 14 },
  disabled: { opacity: 0.4 },
  label: { fontSize: 15.5, fontWeight: '800', fontFamily: toFontFamily('Inter-ExtraBold') },
  quietLabel: { fontSize: 15 },
});

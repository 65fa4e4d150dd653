import { useSyncExternalStore } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { expectRefusal } from '#/platform/accessibility/wrongFields';
import { heldField } from '../inputs/leaveField';
import { useAfterField } from '../inputs/useAfterField';
import { PressableScale } from '../press/PressableScale';
import type { PressHaptic } from '../press/pressHaptics';
import type { ThemeColors } from '../theme/themeTypes';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { themeLabelFit } from '../type/themeFontStyle';
import { spacing } from '../type/tokens';

export interface ButtonProps {
  title: string;
  onPress?: (() => unknown) | undefined;
  variant?: ButtonVariant | undefined;
  /** "lg" for a page's main action, "sm" for one of several in a list. */
  size?: 'sm' | 'md' | 'lg' | undefined;
  icon?: IconName | undefined;
  loading?: boolean | undefined;
  disabled?: boolean | undefined;
  /** 1 shares a row equally with its siblings. */
  flex?: number | undefined;
  haptic?: PressHaptic | undefined;
  textColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string | undefined;
  accessibilityHint?: string | undefined;
  testID?: string | undefined;
}

export type ButtonVariant = 'primary' | 'secondary' | 'outline' | 'danger';

export function Button({
  title,
  onPress,
  variant = 'primary',
  size = 'md',
  icon,
  loading = false,
  disabled = false,
  flex,
  haptic = 'selection',
  textColor,
  style,
  accessibilityLabel = title,
  ...props
}: ButtonProps) {
  const { colors, themeShape, themeFont } = useMobileTheme();
  // A button that waits keeps its colours: only one that can't be pressed at all looks so.
  const isOff = disabled && !loading;
  const look = isOff ? disabledLook(variant, colors) : LOOKS[variant](colors);
  const ink = textColor && !disabled ? textColor : look.ink;
  // What is still being typed may be all that "Save" waits for.
  const isTyping = useSyncExternalStore(heldField.subscribe, heldField.isHeld, heldField.isHeld);
  const act = useAfterField(isOff ? undefined : onPress);
  const press = () => {
    if (variant === 'primary') expectRefusal();
    act();
  };
  return (
    <PressableScale
      {...props}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled: isOff, busy: loading }}
      disabled={isOff && !isTyping}
      // Switched off, a button that waits would lose the focus, and the keyboard its place. It only stops listening.
      haptic={loading ? 'none' : haptic}
      onPress={loading ? undefined : onPress && press}
      scaleTo={loading ? 1 : 0.98}
      style={[
        styles.button,
        size === 'lg' && styles.large,
        size === 'sm' && styles.small,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: look.fill,
          borderColor: look.line ?? look.fill,
        },
        flex !== undefined && { flex },
        style,
      ]}
    >
      <View style={styles.content}>
        {loading ? (
          <ActivityIndicator aria-hidden size="small" color={ink} />
        ) : (
          icon && <Icon name={icon} size={20} color={ink} />
        )}
        <Text
          variant={size === 'sm' ? 'label' : 'button'}
          color={ink}
          align="center"
          {...themeLabelFit(themeFont)}
          numberOfLines={2}
          style={styles.title}
        >
          {title}
        </Text>
      </View>
    </PressableScale>
  );
}

interface ButtonLook {
  fill: string;
  ink: string;
  line?: string;
}

const LOOKS: Record<ButtonVariant, (colors: ThemeColors) => ButtonLook> = {
  primary: ({ primaryButton, onPrimaryButton }) => ({ fill: primaryButton, ink: onPrimaryButton }),
  secondary: ({ surface, text }) => ({ fill: surface, ink: text }),
  outline: ({ border, text }) => ({ fill: 'transparent', ink: text, line: border }),
  danger: ({ error, onError }) => ({ fill: error, ink: onError }),
};

const disabledLook = (
  variant: ButtonVariant,
  { muted, borderLight, textTertiary }: ThemeColors,
): ButtonLook =>
  variant === 'outline'
    ? { fill: 'transparent', ink: textTertiary, line: borderLight }
    : { fill: muted, ink: textTertiary };

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    // On wide windows a longer one would look like a bar.
    maxWidth: 480,
    borderWidth: 1,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    justifyContent: 'center',
  },
  large: { minHeight: 56 },
  small: { minHeight: 44, paddingHorizontal: 14, paddingVertical: spacing.sm },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  // Slanted display fonts lean beyond their box.
  title: { flexShrink: 1, paddingHorizontal: 2 },
});

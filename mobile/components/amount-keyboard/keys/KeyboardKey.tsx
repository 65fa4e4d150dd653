/*
 * Draws one key of the amount keyboard, and is shared by the number keys and the side keys. The
 * tone picks the fill and the text colour from the theme, the height of the window sets the least
 * height, and the caller's style is laid over both. What is drawn on the key can differ from its
 * label, which is spoken in any case.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import type { PressHaptic } from '#/components/press/pressHaptics';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useIsLowWindow } from '../useIsLowWindow';

interface KeyboardKeyProps {
  label: string;
  /** Drawn in place of the label. */
  icon?: IconName | undefined;
  /**
   * Goes before both icon and label. Content given here must set its own colour, since the tone's
   * colour isn't passed on to it.
   */
  children?: ReactNode;
  tone?: 'key' | 'quiet' | 'primary' | undefined;
  haptic?: PressHaptic | undefined;
  onPress: () => void;
  onLongPress?: (() => void) | undefined;
  /**
   * Comes last in the style list, so it wins over the key's own growth, height and fill.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The props are compared shallowly, so a new onPress function or new children draw the key again.
 */
export const KeyboardKey = memo(function KeyboardKey({
  label,
  icon,
  children,
  tone = 'key',
  haptic = 'light',
  onPress,
  onLongPress,
  style,
}: KeyboardKeyProps) {
  // A further hook, useIsLowWindow, is called inside the style list below, so nothing may return
  // before that.
  const { colors, themeShape, isDark } = useMobileTheme();
  const fills = {
    key: isDark ? colors.surface : colors.card,
    quiet: 'transparent',
    primary: colors.primaryButton,
  };
  const color = tone === 'primary' ? colors.onPrimaryButton : colors.text;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic={haptic}
      scaleTo={0.93}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[
        styles.key,
        {
          minHeight: useIsLowWindow() ? 32 : 46,
          backgroundColor: fills[tone],
          borderRadius: themeShape.radii.md,
        },
        tone === 'key' && !isDark && styles.raised,
        style,
      ]}
    >
      {children ??
        (icon ? (
          <Icon name={icon} size={24} color={color} />
        ) : (
          <Text variant="numberLarge" color={color} maxFontSizeMultiplier={1.15}>
            {label}
          </Text>
        ))}
    </PressableScale>
  );
});

const styles = StyleSheet.create({
  // In browsers "flex" is lost once a key that was wider is drawn without its own growth.
  key: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  raised: { boxShadow: '0 1px 1px #0000001f' },
});

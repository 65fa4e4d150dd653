/*
 * Draws a pill-shaped button with an icon, a one-line label and the aura's moving ring. The ring
 * comes last, so it lies over the button's surface, and it measures the button by itself.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressableScale } from '../press/PressableScale';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { VAVI_ICON_COLOR } from './auraColors';
import { VaviBorder } from './VaviBorder';

/**
 * Half of it, 24, rounds both the button and its ring. A height set through style changes neither
 * radius.
 */
export const CREATE_VAVI_BUTTON_HEIGHT = 48;

interface CreateVaviButtonProps {
  label: string;
  /**
   * Colours the label alone; the icon keeps the aura's own colour.
   */
  onPress: () => void;
  /** The label's colour. */
  color: string;
  surfaceColor: string;
  /**
   * Applied last, so it can override the button's own styles, surfaceColor included.
   */
  style?: StyleProp<ViewStyle>;
}

/** The way into the share-card studio. */
export const CreateVaviButton = ({ label, onPress, color, surfaceColor, style }: CreateVaviButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.button, { backgroundColor: surfaceColor }, style]}
  >
    <Icon name="color-wand" size={20} color={VAVI_ICON_COLOR} />
    <Text variant="button" color={color} numberOfLines={1}>
      {label}
    </Text>
    <VaviBorder radius={CREATE_VAVI_BUTTON_HEIGHT / 2} />
  </PressableScale>
);

const styles = StyleSheet.create({
  button: {
    height: CREATE_VAVI_BUTTON_HEIGHT,
    borderRadius: CREATE_VAVI_BUTTON_HEIGHT / 2,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
});

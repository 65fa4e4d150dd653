/*
 * Draws one row of a list in which several things can be ticked. It holds no state: the caller
 * says whether it is checked and changes that when the row is pressed. The whole row is the
 * checkbox, for touch and for screen readers alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface CheckRowProps {
  label: string;
  checked: boolean;
  onPress: () => void;
  leading?: ReactNode;
}

/** One of several things to tick. */
export function CheckRow({ label, checked, onPress, leading }: CheckRowProps) {
  // The box takes the button's colour for both border and filling when ticked, and the tick takes
  // the colour meant to lie on it.
  const { primaryButton, onPrimaryButton, border } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked }}
      haptic="selection"
      onPress={onPress}
      style={styles.row}
    >
      {leading}
      <Text variant="bodyLarge" style={styles.label}>
        {label}
      </Text>
      <View
        style={[
          styles.box,
          {
            borderColor: checked ? primaryButton : border,
            backgroundColor: checked ? primaryButton : 'transparent',
          },
        ]}
      >
        {checked && <Icon name="checkmark" size={16} color={onPrimaryButton} />}
      </View>
    </PressableOpacity>
  );
}

/**
 * The label takes the free width, which pushes the box to the far edge. A radius of 12 on a box of
 * 24 makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  label: { flex: 1 },
  box: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

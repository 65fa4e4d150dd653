/*
 * Shows a setting as a row with its present value, and its choices underneath while it is open.
 * The row holds no state: the parent decides what is open and gets each press, which is how it can
 * keep one row open at a time.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ControlRowProps {
  icon: IconName;
  label: string;
  value: string;
  /**
   * Also sets the expanded state for screen readers and the direction of the chevron.
   */
  isOpen: boolean;
  /**
   * Called on each press, open or closed, so the caller has to do the toggling.
   */
  onPress: () => void;
  /** Its choices, which show while it is open. */
  children: ReactNode;
}

/** One choice of a made workout, closed to its value. */
export const ControlRow = ({ icon, label, value, isOpen, onPress, children }: ControlRowProps) => (
  <View>
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${value}`}
      accessibilityState={{ expanded: isOpen }}
      haptic="selection"
      onPress={onPress}
      style={styles.row}
    >
      <Icon name={icon} size={20} color="textSecondary" />
      <Text variant="bodyLarge" style={styles.label}>
        {label}
      </Text>
      <Text variant="label" color="textSecondary" numberOfLines={1} style={styles.value}>
        {value}
      </Text>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color="textTertiary" />
    </PressableOpacity>
    {isOpen && <View style={styles.choices}>{children}</View>}
  </View>
);

/**
 * The label grows to push the value to the right edge. The value may shrink and is held to one
 * line, so a long one is cut rather than made to wrap.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  label: { flexGrow: 1 },
  value: { flexShrink: 1 },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.lg,
  },
});

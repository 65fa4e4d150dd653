import { type ReactNode, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '../press/PressableOpacity';
import type { PressHaptic } from '../press/pressHaptics';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { utilityStyle } from '../type/utilityStyle';

export interface ListItemProps {
  title: string;
  subtitle?: string | undefined;
  icon?: IconName | undefined;
  iconColor?: string | undefined;
  /** An element in the icon's place. */
  leading?: ReactNode;
  /** An element at the end, such as a value. */
  right?: ReactNode;
  /** Marks a row that opens something. */
  showChevron?: boolean | undefined;
  onPress?: (() => unknown) | undefined;
  disabled?: boolean | undefined;
  /** Marks the chosen option of several with a tick. */
  selected?: boolean | undefined;
  haptic?: PressHaptic | undefined;
  /** Class names, such as "px-0 py-3". */
  padding?: string | undefined;
  titleColor?: string | undefined;
  accessibilityLabel?: string | undefined;
  accessibilityHint?: string | undefined;
  testID?: string | undefined;
}

/** One row of a list or of a settings group. */
export const ListItem = memo(function ListItem({
  title,
  subtitle,
  icon,
  iconColor = 'textSecondary',
  leading,
  right,
  showChevron = false,
  onPress,
  disabled = false,
  selected,
  haptic = 'selection',
  padding = 'px-4 py-3',
  titleColor = 'text',
  ...props
}: ListItemProps) {
  const rowStyle = [styles.row, utilityStyle(padding)];
  const content = (
    <>
      {leading ??
        (icon && (
          <View style={styles.icon}>
            <Icon name={icon} color={disabled ? 'textTertiary' : iconColor} />
          </View>
        ))}
      <View style={styles.texts}>
        <Text variant="bodyLarge" color={disabled ? 'textTertiary' : titleColor}>
          {title}
        </Text>
        {subtitle ? (
          <Text variant="bodySmall" color={disabled ? 'textTertiary' : 'textSecondary'}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {typeof right === 'string' ? (
        <Text color="textSecondary" align="right" style={styles.value}>
          {right}
        </Text>
      ) : (
        right
      )}
      {selected && <Icon name="checkmark" color="primary" />}
      {showChevron && <Icon name="chevron-forward" size={18} color="textTertiary" />}
    </>
  );
  if (!onPress) {
    return (
      <View {...props} style={rowStyle}>
        {content}
      </View>
    );
  }
  return (
    <PressableOpacity
      {...props}
      disabled={disabled}
      accessibilityState={{ disabled, selected }}
      haptic={haptic}
      onPress={() => void onPress()}
      style={rowStyle}
    >
      {content}
    </PressableOpacity>
  );
});

const styles = StyleSheet.create({
  // Rows stand in cards that would cut off a ring around them.
  row: {
    outlineOffset: -3,
    borderRadius: 8,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
  },
  icon: { width: 32, alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  value: { maxWidth: '50%' },
});
